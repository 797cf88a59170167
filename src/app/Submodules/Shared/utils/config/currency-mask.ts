/** How amounts look while they are typed. A field may replace single settings. */
export const CustomCurrencyMaskConfig = {
  decimal: ',',
  precision: 0,
  prefix: ' ',
  thousands: '.',
};

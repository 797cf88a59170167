/**
 * Until when a transaction counts as today's, with its article and in one piece: "4:00 pm" is "las 4:00 p. m.". Nothing
 * without an hour.
 */
export function closingHour(closingTime: string | null | undefined): string {
  if (!closingTime) return '';
  const article = parseInt(closingTime, 10) === 1 ? 'la' : 'las';
  return `${article} ${closingTime.toLowerCase().replace(/ ?([ap])\.? ?m\.?$/, '\u00a0$1.\u00a0m.')}`;
}

/** The language key of the word behind a number of days. */
export const days = (count: number): string =>
  count === 1
    ? 'liquidityoperation.config.labels.funds.LABEL_DAY'
    : 'liquidityoperation.config.labels.funds.LABEL_DAYS';

/** Until when a transaction counts as today's, with its article: "4:00 pm" is "las 4:00 p. m.", in one piece. Nothing without an hour. */
export function closingHour(closingTime: string | null | undefined): string {
  if (!closingTime) return '';
  const article = parseInt(closingTime, 10) === 1 ? 'la' : 'las';
  return `${article} ${closingTime.toLowerCase().replace(/ ?([ap])\.? ?m\.?$/, '\u00a0$1.\u00a0m.')}`;
}

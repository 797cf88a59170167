/** The names of the funds' families stay as they are. */
const ACRONYMS = ['fic', 'fvp'];
const CONNECTORS = ['de', 'en'];
/** Funds of a series are numbered: "Deuda Privada II". */
const ROMAN = /^x{0,3}(i[xv]|v?i{0,3})$/;
/** A run of letters or digits. */
const WORD = /[\p{L}\p{N}]+/gu;

const capital = (word: string) =>
  ACRONYMS.includes(word) || ROMAN.test(word) ? word.toUpperCase() : word.charAt(0).toUpperCase() + word.slice(1);

/** Every word with a capital initial, the rest in lower case: a "S.A.S." stays one. */
export function titleCase(text: string | null | undefined): string {
  return (text ?? '').toLowerCase().replace(WORD, capital);
}

/** The first letter in upper case, the rest in lower case. */
export const sentenceCase = (text = ''): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Letters from A to Z and white space, as the bank takes them: other letters lose their accents. `kept` ones stay. */
export function plainLetters(text: string, kept = ''): string {
  const plain = (letter: string) =>
    kept.includes(letter) ? letter : letter.normalize('NFD').replace(/[^A-Za-z\s]/g, '');
  return Array.from(text.normalize('NFC'), plain).join('');
}

/** The initials of a name's first two words. */
export function initials(name: string): string {
  const words = name.toUpperCase().match(WORD) ?? [];
  return words
    .slice(0, 2)
    .map((word) => word.charAt(0))
    .join('');
}

/** Every word with a capital initial, except connectors after the first word. */
export function convertCaseWhithConnector(text: string): string {
  return text
    .toLowerCase()
    .split(' ')
    .map((word, index) => (index > 0 && CONNECTORS.includes(word) ? word : capital(word)))
    .join(' ');
}

/** Whether two texts are the same, to the letter. */
export const isEqualsText = (one: string | null | undefined, other: string | null | undefined): boolean =>
  one === other;

/** "Cuenta" with its type. */
export function getTextAccount(type: string): string {
  return `${type === 'Inversión' ? 'Cuenta de' : 'Cuenta'} ${type.toLocaleLowerCase()}`;
}

// Nobody calls what follows.

/** A fund's name as its pages write it: the first and the last letter in upper case, those between in lower case. */
export function capitalize(text: string | undefined): string | undefined {
  if (!text) return text;
  const last = text.length > 1 ? text.slice(-1).toUpperCase() : '';
  return text.charAt(0).toUpperCase() + text.slice(1, -1).toLowerCase() + last;
}

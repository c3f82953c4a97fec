const MARKS = /[\u0300-\u036f]/g;
const QUOTES = /['`´‘’ʼ"“”]/g;

/** Lower case, without accents and quotes, with single blanks: how texts and queries are compared. */
export function normalizeSearchText(text: string): string {
  return text
    .normalize('NFD')
    .replace(MARKS, '')
    .replace(QUOTES, '')
    .replace(/&/g, ' and ')
    .toLowerCase()
    .replace(/\s+/g, ' ')
    .trim();
}

/*
 * Builds the tests and the ordering for column values by their type. Both sides of an equality or
 * size comparison go through comparable, which refuses text that doesn't fit the type. valueTest
 * reads the condition's text once, before a row is seen, and returns a function to put to each
 * row's value.
 */
import { isUuid } from '@/common/uuid';

import { type ColumnType } from './feature';
import { Refusal } from './refusal';
import { type Operator, readList } from './table-query';

const NAMES: Record<ColumnType, string> = {
  uuid: 'uuid',
  text: 'text',
  number: 'numeric',
  boolean: 'boolean',
  time: 'timestamp with time zone',
  texts: 'text[]',
  numbers: 'numeric[]',
  json: 'json',
};

function refuse(type: ColumnType, text: string): Refusal {
  return new Refusal(400, '22P02', `invalid input syntax for type ${NAMES[type]}: "${text}"`);
}

/** The value in a form in which values of one type compare. */
function comparable(type: ColumnType, value: unknown): string | number {
  const text = String(value);
  switch (type) {
    case 'uuid':
      if (!isUuid(text)) throw refuse(type, text);
      return text.toLowerCase();
    case 'time': {
      // `2026-03-18T00:00:00Z` and `2026-03-17T19:00:00-05:00` give the same number, so they're
      // equal though their texts differ.
      const instant = Date.parse(text);
      if (Number.isNaN(instant)) throw refuse(type, text);
      return instant;
    }
    case 'number':
      // Number('') is 0, so blank text is refused on its own.
      if (text.trim() === '' || Number.isNaN(Number(text))) throw refuse(type, text);
      return Number(text);
    case 'boolean':
      if (!/^(true|false)$/.test(text)) throw refuse(type, text);
      // As text 'false' sorts before 'true', as in SQL.
      return text;
    default:
      return text;
  }
}

/** Orders two values that are there. */
export function compareValues(type: ColumnType, a: unknown, b: unknown): number {
  const [first, second] = [comparable(type, a), comparable(type, b)];
  return first < second ? -1 : first > second ? 1 : 0;
}

function matcher(pattern: string, flags: string): RegExp {
  // `*cask_1.5%` becomes `^.*cask.1\.5.*$`: other signs are escaped so that they stand for
  // themselves, and the `s` flag lets a wildcard cross line breaks.
  const source = pattern.replace(/[*%]|_|[^\w\s]/g, (letter) =>
    letter === '*' || letter === '%' ? '.*' : letter === '_' ? '.' : `\\${letter}`,
  );
  return new RegExp(`^${source}$`, `s${flags}`);
}

/**
 * The test that a condition puts to a column's values. It is never true for an absent value, and
 * nor is its opposite, but for `is`: hence three answers.
 */
export function valueTest(
  type: ColumnType,
  operator: Operator,
  text: string,
): (value: unknown) => boolean | null {
  if (operator === 'is') {
    if (!/^(null|true|false)$/.test(text)) throw refuse('boolean', text);
    // `== null` covers undefined as well, so a column the row doesn't hold passes `is.null`; under
    // `is.true` it gives false.
    return (value) => (text === 'null' ? value == null : value === (text === 'true'));
  }
  const whenThere = (test: (value: unknown) => boolean) => (value: unknown) =>
    value == null ? null : test(value);
  if (operator === 'like' || operator === 'ilike') {
    const pattern = matcher(text, operator === 'ilike' ? 'i' : '');
    return whenThere((value) => pattern.test(String(value)));
  }
  if (operator === 'ov' || operator === 'cs') {
    if (type !== 'texts' && type !== 'numbers') {
      throw new Refusal(404, '42883', `operator does not exist: ${NAMES[type]} && unknown`);
    }
    const wanted = readList(text, '{}');
    return whenThere((value) => {
      // Held numbers become text, since readList gives text: `{1,2}` matches [1, 2]. An empty `{}`
      // is never true for `ov`, and is true for `cs` with each list that is there.
      const held = (value as unknown[]).map(String);
      const isHeld = (entry: string) => held.includes(entry);
      return operator === 'ov' ? wanted.some(isHeld) : wanted.every(isHeld);
    });
  }
  if (operator === 'in') {
    const wanted = new Set(readList(text, '()').map((entry) => comparable(type, entry)));
    return whenThere((value) => wanted.has(comparable(type, value)));
  }
  // Read out here, a malformed value is refused even when the table has no rows.
  const wanted = comparable(type, text);
  return whenThere((value) => {
    const held = comparable(type, value);
    switch (operator) {
      case 'eq':
        return held === wanted;
      case 'neq':
        return held !== wanted;
      case 'gt':
        return held > wanted;
      case 'gte':
        return held >= wanted;
      case 'lt':
        return held < wanted;
      case 'lte':
        return held <= wanted;
    }
  });
}

/*
 * Checks decodeUsPlaces on small handmade rows against a list of two zones, then the whole table
 * that allUsPlaces reads. The helpers build a state row with one place row below it, so a case can
 * change a field and keep the rest valid.
 */
import { allUsPlaces, decodeUsPlaces } from '@/discovery/places/us-places';

/**
 * Index 0 is null, a valid entry for an unknown zone; an index outside these two gives undefined,
 * which is refused.
 */
const read = (text: string) => decodeUsPlaces(text, [null, 'America/Chicago']);
/** A row in Alabama with some of its fields changed. */
const row = ({ kind = 'c', zone = '1', longitude = '0000', number = '0007', name = 'Pell' } = {}) =>
  `#AL01\n${kind}${zone}6dwm${longitude}${number}${name}`;

describe('reading the packed table', () => {
  it('reads a row, whatever ends its line', () => {
    // Latitude 6dwm is 297,958 in base 36, hence 29.7958; longitude 0000 is the origin at 60° W.
    const place = {
      id: '0100007',
      name: 'Pell',
      kind: 'city',
      state: 'AL',
      latitude: 29.7958,
      longitude: -60,
      timeZone: 'America/Chicago',
    };
    expect(read(`\n${row()}\n\n`)).toEqual([place]);
    expect(read(row().replace('\n', '\r\n') + '\r')).toEqual([place]);
    expect(read(row({ zone: '0', name: 'Ca~00f1on X' }))).toMatchObject([
      { name: 'Cañon X', timeZone: null },
    ]);
  });

  // Codes run westward: ppxc is 1,200,000 and lands on -180 exactly, and one more, ppxd, crosses
  // the date line to 179.9999.
  it.each([
    ['ppxc', -180],
    ['ppxd', 179.9999],
    ['zzzz', 132.0385],
  ])('the longitude %s is %d', (longitude, degrees) => {
    expect(read(row({ longitude }))).toMatchObject([{ longitude: degrees }]);
  });

  it.each([
    ['#A1', '#A1'],
    ['#al01', '#al01'],
    ['#AL01 ', '#AL01 '],
  ])('refuses the state row %p', (text, line) => {
    expect(() => read(text)).toThrow(new Error(`Unreadable state row: ${line}`));
  });

  // Cutting six characters removes the state row and its line break. The slash comes just before
  // the digit 0, so its zone index is -1, and escapes take lowercase hex digits only.
  it.each([
    ['before any state', row().slice(6)],
    ['without a name', row({ name: '' })],
    ['of an unknown kind', row({ kind: 'x' })],
    ['with a zone past the list', row({ zone: '2' })],
    ['with a zone below zero', row({ zone: '/' })],
    ['with a capital digit', row({ number: '000A' })],
    ['with a broken escape', row({ name: 'Ca~00F1on' })],
  ])('refuses a place %s', (_, text) => {
    expect(() => read(text)).toThrow(`Unreadable place row: ${text.split('\n').at(-1)}`);
  });
});

describe('the places of the country', () => {
  it('are all there, each with its own id and a zone', () => {
    const places = allUsPlaces();
    expect(places).toHaveLength(32_187);
    // A Set drops repeats, so an equal size means that no id occurs twice.
    expect(new Set(places.map(({ id }) => id)).size).toBe(32_187);
    expect(new Set(places.map(({ state }) => state)).size).toBe(52);
    expect(places.filter(({ timeZone }) => timeZone === null)).toEqual([]);
    expect(allUsPlaces()).toBe(places);
  });

  it.each([
    ['Pensacola, FL', 'Chicago'],
    ['Port St. Joe, FL', 'New_York'],
    ['Gary, IN', 'Chicago'],
    ['South Bend, IN', 'New_York'],
    ['Columbia, KY', 'Chicago'],
    ['Chattanooga, TN', 'New_York'],
    ['Williston, ND', 'Chicago'],
    ['Dickinson, ND', 'Denver'],
    ['Plentywood, MT', 'Denver'],
    ['El Paso, TX', 'Denver'],
    ['Ontario, OR', 'Denver'],
    ['Kellogg, ID', 'Los_Angeles'],
    ['Window Rock, AZ', 'Denver'],
    ['Second Mesa, AZ', 'Phoenix'],
    ['Colorado City, AZ', 'Phoenix'],
    ['Adak, AK', 'Adak'],
  ])('%s keeps the time of %s', (label, zone) => {
    const found = allUsPlaces().filter(({ name, state }) => `${name}, ${state}` === label);
    // A list of one also proves that the label matches a single place.
    expect(found.map(({ timeZone }) => timeZone)).toEqual([`America/${zone}`]);
  });
});

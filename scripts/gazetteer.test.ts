/*
 * Feeds the two gazetteer parsers small sections in the form of the real file. The number of
 * digits in an id tells them apart: seven for a place, five for a county, ten for a part of one.
 */
import { parseCountyParts, parseGazetteer } from './gazetteer';

/**
 * The centroid is in radians, latitude first: 0.5300234 × 180 / π gives 30.3681, and -1.5549541
 * gives -89.0923.
 */
const section = (id: string, description: string) =>
  `[fips${id}]\ncentroid = (0.5300234, -1.5549541)\ndescription = ${description}\nstation = ('kgpt', 0.0002)\n`;

describe('parseGazetteer', () => {
  it.each([
    ['Gulfport city, MS', 'Gulfport', 'city'],
    ['Carson City, NV', 'Carson City', 'city'],
    ['Indianapolis city (balance), IN', 'Indianapolis', 'city'],
    ['Nashville-Davidson metropolitan government (balance), TN', 'Nashville-Davidson', 'city'],
    ['Lynchburg, Moore County metropolitan government, TN', 'Lynchburg, Moore County', 'city'],
    ['Juneau city and borough, AK', 'Juneau', 'city'],
    ['Magna metro township, UT', 'Magna', 'township'],
    ['Adjuntas zona urbana, PR', 'Adjuntas', 'community'],
    ['Kiln CDP, MS', 'Kiln', 'community'],
  ])('%s', (description, name, kind) => {
    // The ending that sets the kind is cut from the name, yet "Carson City" stays whole because
    // the patterns match a small "city".
    expect(parseGazetteer(section('2829700', description))).toEqual([
      {
        id: '2829700',
        name,
        kind,
        state: description.slice(-2),
        latitude: 30.3681,
        longitude: -89.0923,
      },
    ]);
  });

  it('leaves out counties and their parts', () => {
    expect(
      parseGazetteer(section('28047', 'Harrison County, MS') + section('2804790001', 'Beat 1, MS')),
    ).toEqual([]);
  });
});

it('tells the county of its parts', () => {
  const text =
    section('28047', 'Harrison County, MS') +
    section('2804790001', 'Beat 1, MS') +
    section('2829700', 'Gulfport city, MS');
  // The part's id 2804790001 begins with 28047, which leads to Harrison; the seven-digit Gulfport
  // is passed over.
  expect(parseCountyParts(text)).toEqual([
    { state: 'MS', county: 'Harrison', latitude: 30.3681, longitude: -89.0923 },
  ]);
});

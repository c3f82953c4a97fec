/*
 * Checks that notes made from errors, view events and plain strings lose their secrets and stay
 * short.
 */
import { photoFailureNote } from '@/beacon/photo/photo-failure-note';
import { BeaconError } from '@/data/beacons/beacon-error';

// Some rows depend on the order of the masks. In 'Authorization: Bearer secret' the bearer mask
// first leaves 'Bearer [hidden]', which the key mask then takes whole, scheme included.
it.each<[unknown, string]>([
  [new BeaconError('unavailable', 'network'), 'BeaconError: unavailable: network'],
  [{ nativeEvent: { error: 'No HTTPS://a.example/x?token=s\n today' } }, 'No [address] today'],
  ['sent bearer secret', 'sent Bearer [hidden]'],
  ['eyJa.b-c.d_e expired', '[token] expired'],
  ['API_KEY = secret here', 'API_KEY=[hidden] here'],
  ['{"access_token":"two secrets","ok":1}', '{"access_token=[hidden],"ok":1}'],
  ['{\\"token\\":\\"secret\\"} left', '{\\"token=[hidden] left'],
  ['Authorization: Basic secret left', 'Authorization=[hidden] left'],
  ['Authorization: Bearer secret', 'Authorization=[hidden]'],
  ['0B7E6F0A-1c2d-4e3f-8a4b-5c6d7e8f9a0b gone', '[id] gone'],
  ['x'.repeat(161), `${'x'.repeat(160)}…`],
  [' \n', 'no detail given'],
  [null, 'no detail given'],
])('words %p without its secrets', (failure, note) => {
  expect(photoFailureNote(failure)).toBe(note);
});

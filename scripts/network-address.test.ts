/*
 * Checks which address networkAddress picks for a phone from made-up network interfaces, and when
 * it refuses.
 */
import { networkAddress } from './network-address';

const at = (address: string) => [
  { family: 'IPv6', address: 'fe80::1' },
  { family: 'IPv4', address },
];
/**
 * None of these will do unasked: lo is in no private range, docker0 is in one but has a
 * container's name, and eth0 is public.
 */
const outside = { lo: at('127.0.0.1'), docker0: at('172.17.0.1'), eth0: at('203.0.113.7') };
const atHome = { ...outside, wlan0: at('192.168.1.20') };

test.each([
  [undefined, '192.168.1.20'],
  ['127.0.0.1', '127.0.0.1'],
])('with %s chosen, a phone is sent to %s', (chosen, address) => {
  expect(networkAddress(chosen, atHome)).toBe(address);
});

test('opens no public address unasked, and takes none of another machine', () => {
  expect(() => networkAddress(undefined, outside)).toThrow('no private network');
  expect(() => networkAddress('192.168.1.21', atHome)).toThrow('no address of this machine');
});

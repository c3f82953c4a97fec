/*
 * Tests which service addresses are accepted and how they are tidied: spaces and trailing slashes
 * go, the case of the scheme stays, and plain http needs permission.
 */
import { readBusinessConnectionsConfig } from '@/data/business/connections-config';

test.each([
  [' HTTPS://saltmere.example/app// ', false, 'HTTPS://saltmere.example/app'],
  ['http://127.0.0.1:9000', true, 'http://127.0.0.1:9000'],
  ['http://saltmere.example', false, undefined],
  ['https://me@saltmere.example', false, undefined],
  ['https://saltmere.example?to=1', false, undefined],
  [undefined, true, undefined],
])('reads %p (http allowed: %p)', (url, allowHttp, baseUrl) => {
  const config = readBusinessConnectionsConfig({ BUSINESS_CONNECTIONS_URL: url }, allowHttp);
  expect(config?.baseUrl).toBe(baseUrl);
});

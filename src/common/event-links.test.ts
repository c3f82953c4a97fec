/*
 * Checks which texts pass for a link to an event, and that its id comes back in lower case.
 */
import { eventIdOfLink, eventUrl } from '@/common/event-links';

const ID = '0f8fad5b-d9cb-469f-a165-70867728950e';
const WEB = eventUrl(ID);

it.each([
  WEB.replace(ID, ID.toUpperCase()),
  WEB.replace('https://saltmere.example', 'HTTPS://SALTMERE.Example:443'),
  `${WEB}/?from=mail#top`,
  `zoruderudavidu://EVENT/${ID}`,
  `dezevovavidaru-dev:///event/${ID}/`,
])('%s is an event link', (link) => expect(eventIdOfLink(link)).toBe(ID));

// Each one departs from a good link in a single respect, such as the scheme, the port, the host or
// the end. The %j in the title makes a trailing space or newline visible.
it.each([
  WEB.replace('https', 'http'),
  WEB.replace('.example', '.example:8443'),
  WEB.replace('saltmere', 'www.saltmere'),
  WEB.replace('.example', '.example.org'),
  WEB.replace('event', 'EVENT'),
  `${WEB}/more`,
  `${WEB}//`,
  `${WEB} `,
  `${WEB}\n`,
  WEB.slice(0, -1),
  WEB.replace('0f8f', '0g8f'),
  `zoruderudavidu:///EVENT/${ID}`,
  `zoruderudavidu-vaduvodu://event/${ID}`,
])('%j is none', (link) => expect(eventIdOfLink(link)).toBeNull());

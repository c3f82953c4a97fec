/*
 * Checks which links count as a return from Facebook, which result they carry and which app path
 * they lead to, then the reading of schemes and the building of paths.
 */
import {
  businessConnectionsAppPathOfLink,
  businessDetailAppPath,
  connectResultOfLink,
  returnSchemeOf,
} from '@/business-connections/connect-links';

// The scheme may be in any case. The first result counts even when it can't be decoded, so the
// good one after the broken escape is not used. A plus is read as a space, which makes "error+x"
// an unknown word. A link without a known result still leads to the screen, just without the
// query.
it.each([
  ['zoruderudavidu://business/facebook/done?result=choose', 'choose'],
  ['ZoruderuDavidu:///business/facebook/done/?result=choose#_=_', 'choose'],
  ['dezevovavidaru-dev://business/facebook/done?x=1&result=expired&result=choose', 'expired'],
  ['/business/facebook/done', null],
  ['business/facebook/done?result=', null],
  ['business/facebook/done?result=maybe', null],
  ['business/facebook/done?result=error+x', null],
  ['business/facebook/done?result=%E0%A4%A&result=choose', null],
  ['business/facebook/done?results=choose', null],
])('%s comes back from Facebook with %s', (link, result) => {
  expect(connectResultOfLink(link)).toBe(result);
  expect(businessConnectionsAppPathOfLink(link)).toBe(
    `/account/business-connections${result ? `?result=${result}` : ''}`,
  );
});

// An unlisted scheme, a second leading slash without a scheme, a further path part or a capital in
// the path is enough to fail.
it.each([
  'https://saltmere.example/business/facebook/done?result=choose',
  'zoruderudavidu-dev://business/facebook/done',
  '//business/facebook/done',
  'business/facebook/done/more',
  'Business/facebook/done',
])('%s does not', (link) => expect(businessConnectionsAppPathOfLink(link)).toBeNull());

// Here the scheme alone is read, whatever follows it, and it comes back in lower case.
it('knows the schemes that lead back here', () => {
  expect(
    [
      'Dezevovavidaru-Dev://x',
      'zoruderudavidu://x',
      'zoruderudavidu-dev://x',
      'https://x',
      'x',
    ].map(returnSchemeOf),
  ).toEqual(['dezevovavidaru-dev', 'zoruderudavidu', null, null, null]);
});

// Left as it is, the slash in "c/d" would make two parts of the path.
it('keeps an id in one part of the path', () => {
  expect(businessDetailAppPath('a b', 'c/d')).toBe(
    '/account/business-connections/a%20b/detail/c%2Fd',
  );
});

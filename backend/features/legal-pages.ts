/*
 * Serves the terms, privacy and account deletion pages as routes that build their HTML when asked.
 * The terms page is written out in full because it reads the current version from the request; the
 * other two have fixed text and share a helper. The same closing note ends each of them.
 */
import { type Feature, type Route } from '../feature';
import { page, pageAnswer } from '../page';
import { currentTermsVersion } from './terms';

const LOCAL =
  '<p><em>This is the local backend’s page: the real one is on the product’s web site.</em></p>';

/**
 * Returns a route that ignores its request. The parts are joined into the page as HTML, so text
 * given here must already be escaped.
 */
const plain =
  (title: string, ...parts: string[]): Route =>
  () =>
    pageAnswer(page(title, [...parts, LOCAL]));

export const legalPages: Feature = {
  routes: {
    'GET /terms': (request) =>
      pageAnswer(
        page('Terms of Use', [
          `<p>Version ${currentTermsVersion(request)}</p>`,
          '<h2>What you post</h2><p>Post only events that are real and open to others. You keep what is yours; Saltmere may show it.</p>',
          '<h2>How we treat each other</h2><p>No harassment, no adverts in disguise, nobody’s private details. Posts that break this are taken down.</p>',
          '<h2>No promises about the weather</h2><p>Listings come from many places and can be wrong. Check with the organizer before you drive an hour.</p>',
          LOCAL,
        ]),
      ),
    'GET /privacy': plain(
      'Privacy',
      '<p>Saltmere works without an account. With one, it keeps your e-mail address, what you saved and what you posted.</p>',
      '<p>Your position stays on your phone, but for a point rounded to about half a mile that finds events near you.</p>',
    ),
    'GET /delete-account': plain(
      'Delete your account',
      '<p>Write to us from the address that you sign in with. Within 30 days your account is gone, and with it all that you saved and posted.</p>',
    ),
  },
};

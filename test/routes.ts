/*
 * Lists the app's pages by file name, without the extension, and what each shows once it is open.
 * `routeVisits` turns an entry into two visits, with `shows` for both or `visitor` and `member`
 * apart, and signs in as Della unless `as` names another. Without a `path` the key gives it, less
 * its leading group and a final `index`: `(feed)/index` opens `/` and `account/index` opens
 * `/account`. A key with a parameter in brackets therefore needs a `path`. A test compares the
 * keys with the files on disk, so a page added, renamed or removed needs the same change here.
 */
import { ids } from '../backend/ids';
import { OWNERS } from '../backend/program/businesses';
import { MEMBERS } from '../backend/program/people';
import { type RouteEntry, TODAY } from './route-visits';

/**
 * Built in two steps: the email gives the member's id, and the text `member` followed by that id
 * gives the ref. Both pages that end in `member/[ref]` use it, one in the Feed and one under the
 * account, so they open the same profile.
 */
const ROSALIND = ids.ref(`member ${ids.member(MEMBERS.rosalind.email)}`);
/**
 * The entries for connected pages sign in with this address, and the connection id below is made
 * from it as well. The two have to stay the same member: were an entry to sign in as somebody
 * else, its path would name a connection that is not theirs. The visitor's visit opens the same
 * path without signing in.
 */
const PAGE_OWNER = 'owen.ladner@saltmere.example';
/**
 * The connection id is made from the owner's id and the key `live-oak-social`. The detail entry
 * appends `/detail/` and an item id made from that same key, so the key has to change in both
 * places or the item would no longer belong to the connection. It begins with a slash because a
 * given `path` is opened as it stands.
 */
const OWNED_PAGE = `/account/business-connections/${ids.connection(ids.member(PAGE_OWNER), 'live-oak-social')}`;
/**
 * Has no slash in front, as it is set into longer paths: `/account/${TIDEWRACK}/edit` becomes
 * `/account/business/`, the id, then `/edit`. The entries that use it sign in as Nadia. The public
 * page in the Feed takes the name `tidewrack-brewing` in its path instead of this id.
 */
const TIDEWRACK = `business/${ids.business('tidewrack-brewing')}`;

/**
 * Every file of `src/app/` that is a page, with the test id that shows once it has loaded. The
 * phones' tests and the accessibility journey open each one, as a visitor and as a member.
 */
// prettier-ignore
export const ROUTES: Record<string, RouteEntry> = {
  '(feed)/index': { shows: /^event-card-/ },
  '(feed)/+not-found': { path: '/no/such/page', shows: 'nothing-here' },
  '(feed)/dev-preview': { shows: null },
  '(feed)/kit': { shows: 'kit-page' },
  '(feed)/search': { shows: 'search-destinations' },
  '(feed)/tonight': { shows: /^tonight-entry-/ },
  '(feed)/weekend': { shows: /^weekend-card-/ },
  '(feed)/tide-watch': { shows: /^tide-watch-entry-/ },
  '(feed)/forecast': { shows: /^event-card-[0-9a-f]/ },
  '(feed)/member/[ref]': { path: `/member/${ROSALIND}`, visitor: 'member-profile-sign-in', member: 'liked-events' },
  '(feed)/event/[id]': { path: `/event/${ids.event('harbor-lights-walk', TODAY)}`, shows: 'community-comments' },
  '(feed)/vaduvodu': { shows: 'vaduvodu-empty' },
  '(feed)/vaduvodu/[token]': { path: `/vaduvodu/${ids.token('changed')}`, shows: 'public-vaduvodu-events' },
  '(feed)/movies': { shows: 'movies-landing-screenings' },
  '(feed)/movies/local': { shows: 'movies-tonight' },
  '(feed)/movies/film/[id]': { path: '/movies/film/9001', shows: 'film-cast' },
  '(feed)/movies/theater/[id]': { path: '/movies/theater/little-anchor-playhouse?film=9001&filmTitle=The+Last+Keeper', shows: 'movies-theater-day-strip' },
  '(feed)/performer/[key]': { path: '/performer/channel-marker-choir', shows: /^performer-appearance-/ },
  '(feed)/business/[ref]': { path: '/business/tidewrack-brewing', shows: /^event-engagement-/ },
  '(feed)/explore': { shows: /^explore-place-/ },
  '(feed)/venue/[id]': { path: `/venue/${ids.venue('lantern-and-line')}`, shows: /^venue-event-/ },

  'map': { shows: /^map-pin-/ },

  'beacon/index': { visitor: 'beacon-signed-out', member: 'my-beacons' },
  'beacon/business/start': { shows: 'business-start-manual' },
  'beacon/business/setup': { shows: 'business-name' },
  'beacon/business/choose': { as: OWNERS.owen.email, visitor: 'business-choose-sign-in', member: `business-choose-${ids.business('live-oak-social')}` },
  'beacon/business/[id]/event': { path: `/beacon/${TIDEWRACK}/event`, as: OWNERS.nadia.email, visitor: 'event-sign-in', member: 'event-title' },
  'beacon/details': { shows: 'community-title' },
  'beacon/posted': { path: `/beacon/posted?path=community&outcome=live&title=Open+Mic&date=${TODAY}&place=The+Pier`, shows: 'contribution-posted' },

  'auth/callback': { visitor: 'account-continue-email', member: 'account-signed-in' },
  'account/index': { visitor: 'account-continue-email', member: 'account-signed-in' },
  'account/notifications': { visitor: 'notifications-signed-out', member: 'notifications-list' },
  'business/facebook/done': { path: '/business/facebook/done?result=expired', visitor: 'business-connections-signed-out', member: 'business-connections-notice' },
  'account/business-connections/index': { as: PAGE_OWNER, visitor: 'business-connections-signed-out', member: /^business-connection-reconnect-/ },
  'account/business-connections/[connectionId]/index': { as: PAGE_OWNER, path: OWNED_PAGE, visitor: 'business-imports-signed-out', member: 'business-page-hub' },
  'account/business-connections/[connectionId]/detail/[itemId]': { as: PAGE_OWNER, path: `${OWNED_PAGE}/detail/${ids.importItem('live-oak-social', 'soon')}`, visitor: 'business-imports-signed-out', member: 'business-detail-form' },
  'account/business-connections/event/[id]': { as: PAGE_OWNER, path: async (row) => `/account/business-connections/event/${(await row('facebook_items', { status: 'published' })).event_id}`, visitor: 'business-imports-signed-out', member: 'business-event-preview' },
  'account/business/facebook': { as: PAGE_OWNER, visitor: 'business-facebook-retry', member: /^business-facebook-open-/ },
  'account/business/index': { as: OWNERS.owen.email, visitor: 'business-list-problem', member: 'business-list-add' },
  'account/business/start': { shows: 'business-start-manual' },
  'account/business/setup': { shows: 'business-name' },
  'account/business/[id]/index': { path: `/account/${TIDEWRACK}`, as: OWNERS.nadia.email, visitor: 'business-dashboard-problem', member: 'business-upcoming' },
  'account/business/[id]/edit': { path: `/account/${TIDEWRACK}/edit`, as: OWNERS.nadia.email, visitor: 'edit-problem', member: 'edit-name' },
  'account/business/[id]/event': { path: `/account/${TIDEWRACK}/event`, as: OWNERS.nadia.email, visitor: 'event-sign-in', member: 'event-title' },
  'account/friends': { visitor: 'friends-signed-out', member: 'friend-rosalind' },
  'account/member/[ref]': { path: `/account/member/${ROSALIND}`, visitor: 'member-profile-sign-in', member: 'liked-events' },
  'account/profile': { visitor: 'my-profile-signed-out', member: 'liked-events-empty' },
  'account/profile-edit': { visitor: 'edit-profile-signed-out', member: 'profile-editor' },
  'account/vaduvodus': { visitor: 'my-vaduvodus-signed-out', member: /^my-vaduvodu-interest-/ },
  'account/vaduvodu/[id]': { path: `/account/vaduvodu/${ids.vaduvodu('active')}`, visitor: 'my-vaduvodu-error', member: 'vaduvodu-plan-comments' },
  'account/shared-vaduvodus': { visitor: 'shared-vaduvodus-signed-out', member: 'shared-vaduvodus-list' },
  'account/shared-vaduvodu/[id]': { path: `/account/shared-vaduvodu/${ids.vaduvodu('received')}`, visitor: 'shared-vaduvodu-error', member: 'vaduvodu-plan-invite' },
  'account/going': { visitor: 'going-events-signed-out', member: /^going-row-/ },
  'account/my-beacons': { visitor: 'my-beacons-signed-out', member: /^my-beacon-where-/ },
  'account/saved': { visitor: 'saved-events-signed-out', member: 'saved-notices' },
};

/**
 * Holds the sentences that members read for the reasons a business action can fail. Both functions
 * below work on this one map: `reasonText` looks a sentence up, and `isBackendsWord` uses the keys
 * as the list of known words. Adding an entry therefore changes both results.
 */
const SENTENCES = new Map([
  ['network', "Couldn't reach Saltmere. Check your connection and try again."],
  ['bad-answer', 'Something went wrong on our end. Try again in a moment.'],
  ['sign-in-required', 'Sign in to manage your business.'],
  ['not-found', 'That isn’t available anymore. It may have been removed.'],
  ['fields-invalid', 'Something in those details doesn’t look right. Check them and try again.'],
  ['venue-unknown', 'Choose a place from the list, or add a new one.'],
  ['image-invalid', 'That photo couldn’t be used. Try another one.'],
  ['logoUrl-invalid', 'That photo couldn’t be used. Try another one.'],
  ['coverUrl-invalid', 'That photo couldn’t be used. Try another one.'],
  ['business-has-page', 'This business already has a Facebook Page connected.'],
  ['name-required', 'Add your business’s name.'],
  ['title-required', 'Give the event a name.'],
  ['date-invalid', 'Choose a date from today forward.'],
  ['start-required', 'Add a start time, or choose No set time.'],
  ['place-required', 'Choose where this event happens.'],
  ['city-not-covered', 'Saltmere doesn’t list events in that city yet. Choose a nearby city.'],
  ['website-invalid', 'That website address doesn’t look right.'],
  ['ticketUrl-invalid', 'That ticket link doesn’t look right.'],
  ['reconnect-required', 'Reconnect your Facebook Page first.'],
  [
    'page-has-business',
    'This Facebook Page already has a business page on Saltmere. Ask the person who set it up, or contact Saltmere.',
  ],
  [
    'details-not-kept',
    'This phone couldn’t keep the event’s details, so it wasn’t postponed. Free up some space and try again.',
  ],
  ['removed', 'This event was removed, so it can’t be edited.'],
]);

/** A reason may be any message of the backend, and is never shown as it is. */
export function reasonText(reason: string): string {
  // The match is exact, so an unlisted message, an empty string or another spelling gets the
  // general sentence.
  return SENTENCES.get(reason) ?? 'Something went wrong. Try again.';
}

/** Whether the backend itself refused, in a word that the app knows. */
export function isBackendsWord(reason: string): boolean {
  // 'network' and 'bad-answer' have sentences too, so being in the map is not enough and they are
  // ruled out by name. 'not-found' gives true, while 'network' and an unlisted message give false.
  return SENTENCES.has(reason) && reason !== 'network' && reason !== 'bad-answer';
}

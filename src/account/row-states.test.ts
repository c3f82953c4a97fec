/*
 * Pins the wording, the order and the attention flag of both state lines, and null where there is
 * nothing to say.
 */
import { beaconRowState, businessRowState } from '@/account/row-states';
import { dashboardEvent, sampleDashboard } from '@test/fake-business';

// In the first row 'reading' and 'new-word' add up to 2 being read, and '1 submitted' is left out
// because it would be the fourth part.
test.each([
  [
    ['needs-info', 'needs-info', 'ready', 'reading', 'new-word', 'confirmed', 'live'],
    { text: '2 need a detail · 1 ready to confirm · 2 being read', attention: true },
  ],
  [['needs-info'], { text: '1 needs a detail', attention: true }],
  [['confirmed'], { text: '1 submitted', attention: false }],
  [['live', 'unusable'], null],
])('words the Beacons %j', (statuses, state) => {
  expect(beaconRowState(statuses.map((status) => ({ status })))).toEqual(state);
});

/**
 * Paused from the start, so the row that sets needsReconnect also shows that the pause then goes
 * unmentioned.
 */
const PAGE = {
  connectionId: 'c',
  pageName: 'Shed',
  needsReconnect: false,
  paused: true,
  importsOn: true,
};
const DRAFT = { id: 'd', clientKey: 'k', fields: {} };

// The last row expects null because a cancelled event is mentioned only if it starts at or after
// the date passed in.
test.each([
  [
    { facebook: { ...PAGE, needsReconnect: true }, drafts: [DRAFT, DRAFT] },
    { text: 'Facebook needs reconnecting · 2 drafts', attention: true },
  ],
  [
    { facebook: PAGE, events: [dashboardEvent()] },
    { text: 'Facebook imports paused · 1 on Saltmere', attention: false },
  ],
  [{ events: [dashboardEvent({ when: 'cancelled' })] }, null],
])('a business has its line (%#)', (changes, state) => {
  expect(businessRowState([sampleDashboard(changes)], new Date('2026-03-11'))).toEqual(state);
});

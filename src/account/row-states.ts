/*
 * Sums up Beacons and business dashboards as one short line for an account row. Both exported
 * functions list their parts in order of importance, with null for a part that has nothing to say,
 * and rowState joins the first three that remain. The attention flag is worked out from the
 * counts, not from the text.
 */
import { type AccountRowState } from '@/account/AccountRow';
import { type BeaconLifecycleStage, lifecycleOf } from '@/beacon/lifecycle';
import { type MyBeacon } from '@/data/beacons/beacon-repository';
import { type BusinessDashboard } from '@/data/business/business-records';

export const ROW_STATE_MOST_PARTS = 3;

/** Each takes a request: with more, the row has no state line. */
export const ROW_STATE_MOST_BUSINESSES = 5;

/**
 * Zero gives null, so rowState drops the part instead of showing a count of nothing.
 */
const counted = (count: number, words: string) => (count > 0 ? `${count} ${words}` : null);

const lackingDetail = (count: number) =>
  counted(count, count === 1 ? 'needs a detail' : 'need a detail');

function rowState(parts: (string | null)[], attention: boolean): AccountRowState | null {
  const text = parts.filter(Boolean).slice(0, ROW_STATE_MOST_PARTS).join(' · ');
  // With no part left the row gets no state at all, whatever the attention flag says.
  return text ? { text, attention } : null;
}

/** What waits for the member comes first. */
export function beaconRowState(
  beacons: readonly Pick<MyBeacon, 'status'>[],
): AccountRowState | null {
  // Stages named together share one count, so 'received' and 'reading' appear as a single number.
  const count = (...stages: BeaconLifecycleStage[]) =>
    beacons.filter(({ status }) => stages.includes(lifecycleOf(status))).length;
  return rowState(
    [
      lackingDetail(count('needs-info')),
      counted(count('ready'), 'ready to confirm'),
      counted(count('received', 'reading'), 'being read'),
      counted(count('submitted'), 'submitted'),
    ],
    count('needs-info', 'ready') > 0,
  );
}

export function businessRowState(
  dashboards: readonly BusinessDashboard[],
  now: Date,
): AccountRowState | null {
  const lacking = dashboards.flatMap(({ attention }) => attention).length;
  const drafts = dashboards.flatMap((dashboard) => dashboard.drafts).length;
  const reconnect = dashboards.some(({ facebook }) => facebook?.needsReconnect);
  // A page that needs reconnecting is not reported as paused too. With several businesses both
  // parts can still appear, each from a different page.
  const paused = dashboards.some(({ facebook }) => facebook?.paused && !facebook.needsReconnect);
  const events = dashboards.flatMap((dashboard) => dashboard.events);
  // A start equal to now still counts. A past or unreadable start does not.
  const stillAhead = (state: 'cancelled' | 'postponed') =>
    counted(
      events.filter(({ when, startsAt }) => when === state && Date.parse(startsAt) >= now.getTime())
        .length,
      state,
    );
  // The order decides what gets cut: with 1 detail lacking, a page to reconnect and 2 drafts, the
  // three places are taken and a cancelled event goes unmentioned.
  return rowState(
    [
      lackingDetail(lacking),
      reconnect ? 'Facebook needs reconnecting' : null,
      counted(drafts, drafts === 1 ? 'draft' : 'drafts'),
      stillAhead('cancelled'),
      stillAhead('postponed'),
      paused ? 'Facebook imports paused' : null,
      counted(events.filter(({ when }) => when === 'upcoming').length, 'on Saltmere'),
    ],
    lacking > 0 || reconnect,
  );
}

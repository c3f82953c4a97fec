/*
 * Gives tests of the vaduvodu pages their sample data, mock operations whose answers can be held
 * back, and a way to render a page. The page stands in a discovery session and a draft provider,
 * with the clock held at noon on March 6, and the sample dates are set around that time.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ReactElement, type ReactNode } from 'react';

import { TermsContext, type TermsContextValue } from '@/auth/terms/terms-context';
import { createFixtureEventRepository } from '@/data/events/fixture-event-repository';
import { type MyVaduvodu, type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';
import { DiscoverySessionProvider } from '@/discovery/DiscoverySession';
import { type StoredVaduvoduDraft } from '@/vaduvodu/draft/draft-store';
import { VaduvoduDraftProvider } from '@/vaduvodu/draft/VaduvoduDraftProvider';

import { render } from './render';
import { at, eventAt, SAMPLE_ORIGIN, settle, venueAt } from './sample-session';
import { touchable } from './touchable';

export const VADUVODU_ID = '0a1b2c3d-0000-4000-8000-00000000000f';

/** It is noon on March 6: "over" was the day before, and "a" to "d" are on the days after. */
const EVENTS = Object.entries({ over: 5, a: 7, b: 8, c: 9, d: 10 }).map(([id, day]) =>
  eventAt(venueAt('The Pier'), id, { startTime: at('19:00', day), endTime: at('21:00', day) }),
);

/**
 * Created the day before the held clock and expiring ten days after it, so it is active. The
 * expiry has -05:00 because daylight time has begun by then.
 */
export function sampleVaduvodu(changes: Partial<MyVaduvodu> = {}): MyVaduvodu {
  return {
    id: VADUVODU_ID,
    title: 'Friday',
    createdAt: at('12:00', 5),
    updatedAt: null,
    editable: true,
    showSender: false,
    senderName: null,
    expiresAt: '2026-03-16T00:00:00-05:00',
    status: 'active',
    revokedAt: null,
    eventIds: ['a', 'b'],
    ...changes,
  };
}

/**
 * The count of 2 matches the events "a" and "b" above but is a fixed number: a test that wants
 * another has to pass it.
 */
export function sampleSummary(changes: Partial<VaduvoduSummary> = {}): VaduvoduSummary {
  const { id, title, createdAt, expiresAt, status } = sampleVaduvodu();
  const span = { firstStartsAt: null, lastEndsAt: null };
  return {
    id,
    title,
    createdAt,
    expiresAt,
    status,
    ...span,
    eventCount: 2,
    previewTitles: [],
    ...changes,
  };
}

/** An operation of a repository that gives this outcome, until it is told otherwise. */
export const answering = (outcome: string, data: object = {}) =>
  jest.fn(async (..._asked: unknown[]): Promise<any> => ({ outcome, ...data }));

/** Holds back the operation's next answer; the function that is returned gives it. */
export function holdBack(operation: ReturnType<typeof answering>) {
  // Set only once the operation has been called, so the page must have asked before the test gives
  // the answer. Later calls answer as before.
  let give: (answer: object) => void;
  operation.mockImplementationOnce(() => new Promise((resolve) => (give = resolve)));
  return (outcome: string, data: object = {}) => act(async () => give({ outcome, ...data }));
}

/**
 * Waits until the button takes touch, then lets the promises that the press started run on.
 */
export async function press(testID: string) {
  fireEvent.press(await touchable(screen.getByTestId(testID)));
  await settle();
}

/** Renders a page for the member "ann", among a few events, the Terms' gate and a phone's draft. */
export async function renderVaduvoduPage(
  page: ReactElement,
  draft: StoredVaduvoduDraft | null = null,
) {
  const repository = createFixtureEventRepository(EVENTS);
  // The gate answers that the Terms are accepted, so an action behind it goes ahead.
  const terms = { ensureAccepted: jest.fn(() => true), requireAcceptance: jest.fn() };
  // Saving is recorded but does not change what `load` gives.
  const store = { load: async () => draft, save: jest.fn(async (_: StoredVaduvoduDraft) => {}) };
  const originStore = { load: async () => null, save: async () => {} };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <TermsContext value={terms as unknown as TermsContextValue}>
      <DiscoverySessionProvider
        initialOrigin={SAMPLE_ORIGIN}
        originStore={originStore}
        reference={Date.parse(at('12:00'))}
        repository={repository}
      >
        <VaduvoduDraftProvider store={store}>{children}</VaduvoduDraftProvider>
      </DiscoverySessionProvider>
    </TermsContext>
  );
  const view = render(page, { member: 'ann', now: at('12:00'), wrapper });
  // The draft is loaded asynchronously, so it is not there at the first render.
  await settle();
  // The last draft saved or, if the page has saved none, the one it began with.
  return { ...view, terms, storedDraft: () => store.save.mock.lastCall?.[0] ?? draft };
}

/*
 * Stands in for the business repository in screen tests. The sample builders make a plain
 * dashboard and its events, and `fakeBusinesses` wraps such values in successful results, one mock
 * for each operation. It installs the same object that it returns, so a test can change an answer
 * or look at the calls.
 */
import { type BusinessDashboard, type DashboardEvent } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { setPreviewBusinessRepository } from '@/data/business/preview-repository';

/**
 * `as const` keeps `ok` the literal true, so that checking it tells a value from a refusal.
 */
export const ok = <Value>(value: Value) => ({ ok: true, value }) as const;
export const refused = (reason: string) => ({ ok: false, reason }) as const;

export function dashboardEvent(changes: Partial<DashboardEvent> = {}): DashboardEvent {
  return {
    ...{
      eventId: 'quiz',
      title: 'Quiz',
      localDate: '2026-03-07',
      venueName: 'The Shed',
      when: 'upcoming',
    },
    ...{ going: 0, likes: 0, saves: 0, comments: 0, fromFacebook: false },
    ...{ startTimeKnown: true, startsAt: '2026-03-08T01:00:00+00:00' },
    ...changes,
  };
}

export function sampleDashboard(changes: Partial<BusinessDashboard> = {}): BusinessDashboard {
  return {
    business: {
      ...{ id: 'shed', slug: 'the-shed', name: 'The Shed', category: 'shop', hours: null },
      ...{
        description: null,
        phone: null,
        website: null,
        street: null,
        city: null,
        logoUrl: null,
        coverUrl: null,
      },
      usualPlace: { venueId: 'v', name: 'The Shed', address: null, city: null, state: null },
    },
    facebook: null,
    attention: [],
    drafts: [],
    events: [],
    ...changes,
  };
}

type Operation = keyof BusinessRepository;

/** Every business screen gets this repository from now on. It agrees to everything. */
export function fakeBusinesses(dashboard = sampleDashboard()) {
  // `satisfies` rejects a name that the repository does not have, but does not report an operation
  // that is left out.
  const answers = {
    mine: [dashboard.business],
    dashboard,
    create: { id: 'shed' },
    update: null,
    page: null,
    searchPlaces: [],
    saveDraft: null,
    deleteDraft: null,
    publish: { status: 'published', eventId: 'new' },
    updateEvent: { eventId: 'new' },
    setEventStatus: null,
  } satisfies Partial<Record<Operation, unknown>>;
  // Each call wraps the same stored value again, so a test that alters the dashboard object alters
  // later answers too.
  const repository = Object.fromEntries(
    Object.entries(answers).map(([name, value]) => [name, jest.fn(async () => ok(value))]),
  ) as Record<Operation, jest.Mock>;
  // The setting outlives this call: a later `fakeBusinesses()` puts its own repository in place.
  setPreviewBusinessRepository(repository);
  return repository;
}

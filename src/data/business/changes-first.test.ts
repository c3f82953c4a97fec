/*
 * Tests which reads wait for which changes, across the business and the Facebook Page repositories
 * together. The first table pairs a change with a read that has to come after it. The second lets
 * a change hang for good and expects reads of other subjects to finish all the same. Remembered
 * changes outlive a single repository, so the second test clears them at its end.
 */
import { forgetChanges } from '@/common/changes-under-way';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import { type AccessTokenGetter, type HttpClient } from '@/data/backend/backend-request';
import { createBusinessRepository } from '@/data/business/business-repository';
import { createBusinessConnectionsRepository } from '@/data/business/connections-repository';
import { itReadsAfterChanges } from '@test/changes-first';
import { FAKE_CONFIG } from '@test/fake-backend';

/**
 * Merges both repositories over one token getter and one HTTP client, so that a change made
 * through one can be checked against a read through the other.
 */
const create = (config: SupabaseConfig, token: AccessTokenGetter, http: HttpClient) => ({
  ...createBusinessRepository(config, token, http),
  ...createBusinessConnectionsRepository({ baseUrl: config.url }, token, http),
});

type Repository = ReturnType<typeof create>;

// Each row holds the end of the changing request's address, the change, and the read that depends
// on it.
itReadsAfterChanges(create, [
  ['business_create', (to) => to.create({}, 'key', null), (to) => to.mine()],
  ['business_create', (to) => to.create({}, 'key', 'c1'), (to) => to.forConnection('c1')],
  ['business_create', (to) => to.create({}, 'key', 'c1'), (to) => to.imports('c1')],
  ['business_update', (to) => to.update('shed', { name: 'Barn' }), (to) => to.mine()],
  ['business_update', (to) => to.update('shed', {}), (to) => to.page('the-shed')],
  [
    'business_link_connection',
    (to) => to.linkConnection('shed', 'c1'),
    (to) => to.dashboard('shed'),
  ],
  [
    'business_event_set_status',
    (to) => to.setEventStatus('shed', 'quiz', 'cancelled', null),
    (to) => to.dashboard('shed'),
  ],
  ['business_draft_delete', (to) => to.deleteDraft('shed', 'd1'), (to) => to.dashboard('shed')],
  ['disconnect', (to) => to.disconnect('c1'), (to) => to.connections()],
  ['disconnect', (to) => to.disconnect('c1'), (to) => to.imports('c1')],
  ['imports', (to) => to.setImportsEnabled('c1', false), (to) => to.dashboard('shed')],
  ['remove', (to) => to.removeItem('i1'), (to) => to.imports('c1')],
  ['remove', (to) => to.removeItem('i1'), (to) => to.dashboard('shed')],
]);

// A new logo isn't part of the list of businesses, and "barn" is another dashboard than "shed". A
// draft shows on the dashboard alone, so its deletion mustn't delay the public page.
test.each<[string, (to: Repository) => unknown, (to: Repository) => unknown[]]>([
  [
    'business_update',
    (to) => to.update('shed', { logoUrl: 'new' }),
    (to) => [to.mine(), to.dashboard('barn'), to.connections(), to.imports('c1')],
  ],
  [
    'business_draft_delete',
    (to) => to.deleteDraft('shed', 'd1'),
    (to) => [to.mine(), to.page('the-shed'), to.connections()],
  ],
])(
  'a change that hangs holds up nothing else: %s',
  async (hanging, change, readings) => {
    // Only the named request hangs. The others get an empty list, which needn't fit, since the
    // test asks only whether the reads settle.
    const to = create(
      FAKE_CONFIG,
      async () => 'ann',
      async (url) => (url.endsWith(hanging) ? new Promise(() => {}) : Response.json([])),
    );
    // Not awaited, because this promise never settles.
    void change(to);
    await Promise.all(readings(to));
    // Without this, the hanging update of the first row would still hold up the public page that
    // the second row reads.
    forgetChanges();
  },
  // Whoever waits for it would go on after ten seconds.
  5000,
);

import { forgetChanges } from '@/common/changes-under-way';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import { type AccessTokenGetter, type HttpClient } from '@/data/backend/backend-request';
import { createBusinessRepository } from '@/data/business/business-repository';
import { createBusinessConnectionsRepository } from '@/data/business/connections-repository';
import { itReadsAfterChanges } from '@test/changes-first';
import { FAKE_CONFIG } from '@test/fake-backend';
import { sampleDashboard } from '@test/fake-business';
import { sampleItem, sampleOverview } from '@test/fake-pages';

const create = (config: SupabaseConfig, token: AccessTokenGetter, http: HttpClient) => ({
  ...createBusinessRepository(config, token, http),
  ...createBusinessConnectionsRepository({ baseUrl: config.url }, token, http),
});

/** The business “shed” has the Page “c1”, which has the announcement “i1”. */
beforeAll(async () => {
  const told = (body: unknown) =>
    create(
      FAKE_CONFIG,
      async () => 'ann',
      async () => Response.json(body),
    );
  const { business } = sampleDashboard();
  await told(sampleDashboard()).dashboard('shed');
  await told(business).forConnection('c1');
  await told(sampleOverview({ items: [sampleItem()] })).imports('c1');
});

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
  ['disconnect', (to) => to.disconnect('c1'), (to) => to.connections()],
  ['disconnect', (to) => to.disconnect('c1'), (to) => to.connections('c1')],
  ['disconnect', (to) => to.disconnect('c1'), (to) => to.imports('c1')],
  ['imports', (to) => to.setImportsEnabled('c1', false), (to) => to.dashboard('shed')],
  ['remove', (to) => to.removeItem('i1'), (to) => to.imports('c1')],
  ['remove', (to) => to.removeItem('i1'), (to) => to.dashboard('shed')],
]);

test('a change that hangs holds up nothing else', async () => {
  const to = create(
    FAKE_CONFIG,
    async () => 'ann',
    async (url) => (/disconnect|update/.test(url) ? new Promise(() => {}) : Response.json([])),
  );
  void to.disconnect('c1');
  void to.update('shed', { logoUrl: 'new' });
  await Promise.all([to.mine(), to.dashboard('barn'), to.connections('c2'), to.imports('c2')]);
  forgetChanges();
});

import { businessPagesOpen, businessRelease } from '@/data/business/business-release';
import {
  fetchContributionCapabilities,
  NO_CONTRIBUTION_CAPABILITIES,
} from '@/data/community/contribution-capabilities';
import { FAKE_CONFIG as config, type FakeAnswer, fakeBackend } from '@test/fake-backend';

test('opens only what the backend calls true', async () => {
  const { http, asked } = fakeBackend({ body: { typedBeacon: 'true', vaduvoduKinds: true } });
  expect(await fetchContributionCapabilities({ http, config })).toEqual({
    typedBeacon: false,
    vaduvoduKinds: true,
    vaduvoduInterest: false,
  });
  expect(asked[0]!.url).toBe(`${config.url}/rest/v1/rpc/contribution_capabilities`);
});

test.each<FakeAnswer>([
  { body: null },
  { status: 500, body: { typedBeacon: true } },
  { text: '<html>' },
  { lost: true },
])('closes everything on %j', async (answer) => {
  const { http } = fakeBackend(answer);
  expect(await fetchContributionCapabilities({ http, config })).toEqual(
    NO_CONTRIBUTION_CAPABILITIES,
  );
});

test('sends a token only for the flags of one member', async () => {
  const { http, asked } = fakeBackend({ body: { pages: true } });
  expect(await businessPagesOpen({ http, config })).toBe(true);
  expect(await businessRelease({ http, config, getAccessToken: async () => 'token' })).toEqual({
    pages: true,
    facebook: false,
  });
  expect(asked.map(({ init }) => new Headers(init.headers).get('Authorization'))).toEqual([
    null,
    'Bearer token',
  ]);
});

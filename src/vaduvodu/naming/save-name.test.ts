/*
 * Checks saveVaduvoduName against a mocked repository, for the events it sends along and for the
 * reason it gives on each refusal.
 */
import { saveVaduvoduName } from '@/vaduvodu/naming/save-name';

/**
 * The defaults describe a Vaduvodu that can be named; each case changes just what it is about.
 */
function setUp(changes: object, outcome = 'edited') {
  const vaduvodu = { id: 'v', editable: true, status: 'active', eventIds: ['own'], ...changes };
  return {
    getMyVaduvodu: jest.fn().mockResolvedValue({ outcome: 'found', vaduvodu }),
    editVaduvodu: jest.fn().mockResolvedValue({ outcome }),
  };
}

// The ids from the link stand in only when the Vaduvodu lists none of its own.
it.each([
  [['own'], ['own']],
  [[], ['sent']],
])('sends the name of one that lists %j with %j', async (own, eventIds) => {
  const repository = setUp({ eventIds: own });
  expect(await saveVaduvoduName(repository, 'v', 'Ours', ['sent'])).toEqual({ outcome: 'named' });
  expect(repository.editVaduvodu).toHaveBeenCalledWith('v', { title: 'Ours', eventIds });
});

// The first four are refused because of what was read, even though the edit would answer 'edited'.
// The other three get their reason from the edit's answer.
it.each([
  [{ id: 'other' }, 'edited', 'failed'],
  [{ revokedAt: 'then' }, 'edited', 'gone'],
  [{ editable: false }, 'edited', 'not-available'],
  [{ eventIds: [], status: 'expired' }, 'edited', 'gone'],
  [{}, 'revoked', 'gone'],
  [{}, 'event-unavailable', 'failed'],
  [{}, 'terms-required', 'terms-required'],
])('refuses %j answered "%s" as "%s"', async (changes, outcome, problem) => {
  expect(await saveVaduvoduName(setUp(changes, outcome), 'v', null, ['sent'])).toEqual({
    outcome: 'refused',
    problem,
    termsRequired: problem === 'terms-required',
  });
});

/*
 * Checks three parts of a posted event's page: the contributor's link, the report sheet and the
 * sheet that hides the poster. The deferred backend leaves each call waiting under a label such as
 * "report e", made of a short word and the event id, so a test decides when and how it ends. That
 * lets the tests place a lost answer, a refusal or a closed sheet between a press and its result.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { CommunityBeaconProvenance } from '@/community/provenance/CommunityBeaconProvenance';
import { CommunityBeaconReport } from '@/community/provenance/CommunityBeaconReport';
import { HideBeaconMember } from '@/community/provenance/HideBeaconMember';
import { type CommunityRepository } from '@/data/community/community-repository';
import { type BeaconHidingRepository } from '@/data/community/hiding-repository';
import { ReportError, type ReportRepository } from '@/data/community/report-repository';
import { deferredRepository } from '@test/deferred-repositories';
import { render } from '@test/render';
import { press } from '@test/touchable';

test.each([
  [true, ' HTTPS://WWW.Porch.example:8080/a ', true],
  [true, 'javascript:alert(1)', false],
  [true, 'https://bank.example@porch.example', false],
  [false, 'https://porch.example', false],
])('typed %s, the link %j is offered: %s', (typed, link, offered) => {
  render(<CommunityBeaconProvenance contributorLink={link} typed={typed} />);
  expect(screen.queryByHintText('Opens porch.example') !== null).toBe(offered);
});

test.each([
  ['was there before', false, /already reported/],
  ['arrived, though its answer was lost', true, /^Thanks/],
])('a refused report keeps its choices, and the next one %s', async (_, isLost, says) => {
  const backend = deferredRepository<ReportRepository>('ann', { report: 'report' });
  const create = () => backend.repository;
  render(<CommunityBeaconReport createRepository={create} eventId="e" />, { member: 'ann' });
  await press('community-report', 'report-target-member', 'report-reason-privacy', 'report-send');
  await backend.fail('report e', new ReportError('not-reportable'));
  expect(screen.getByTestId('report-problem')).toHaveTextContent(/taken down/);
  // Target and reason are not pressed again, so this send only works if the refusal left both
  // choices in place.
  await press('report-send');
  // A plain failure leaves the outcome unknown, and the report goes out again without a press. If
  // that second try hears "already-reported", the first one must have arrived, so the member is
  // thanked.
  if (isLost) await backend.fail('report e');
  await backend.answer('report e', 'already-reported');
  expect(screen.getByTestId('report-done')).toHaveTextContent(says);
});

describe('hiding a poster', () => {
  async function open(iPosted = false) {
    const backend = deferredRepository<
      BeaconHidingRepository & Pick<CommunityRepository, 'readSignals'>
    >('ann', {
      hideMember: 'hide',
      showMember: 'show',
      listHidden: 'list',
      readSignals: 'signals',
    });
    const create = () => backend.repository as BeaconHidingRepository & CommunityRepository;
    const told = { onChanged: jest.fn(), onHidden: jest.fn() };
    render(
      <HideBeaconMember
        {...told}
        createCommunityRepository={create}
        createRepository={create}
        eventId="e"
      />,
      { member: 'ann' },
    );
    await backend.answer('signals e', [{ eventId: 'e', iPosted }]);
    return { backend, ...told };
  }

  test('is not offered to the poster', async () => {
    await open(true);
    expect(screen.queryByTestId('community-hide-member')).toBeNull();
  });

  test('takes a press of its own, as does Undo', async () => {
    const { backend } = await open();
    // Presses at once, with no wait after a step has changed. The same button sends nothing when
    // tapped this way, and works through press.
    const tap = (id: string) => fireEvent.press(screen.getByTestId(id));
    await press('community-hide-member');
    tap('hide-member-confirm-button');
    expect(backend.waiting()).toEqual([]);
    await press('hide-member-confirm-button');
    await backend.answer('hide e', 'hidden');
    tap('hide-member-undo');
    expect(backend.waiting()).toEqual([]);
  });

  test('reaches the lists when the sheet was closed before the answer', async () => {
    const { backend, onChanged } = await open();
    // The sheet is closed while "hide e" is still waiting, so onChanged can only come from work
    // that outlives the sheet.
    await press('community-hide-member', 'hide-member-confirm-button', 'hide-member-close');
    await backend.answer('hide e', 'hidden');
    expect(onChanged).toHaveBeenCalledTimes(1);
  });

  // An undo that succeeds leaves nobody hidden, so finishing stays on the page. One that fails
  // leaves the poster hidden, so closing has to call onHidden once.
  test.each([
    ['answer', 'hide-member-finish', 0],
    ['fail', 'hide-member-close', 1],
  ] as const)(
    'after an undo that ends in %s, %s leaves the page %d times',
    async (end, close, left) => {
      const { backend, onHidden } = await open();
      await press('community-hide-member', 'hide-member-confirm-button');
      await backend.answer('hide e', 'hidden');
      await press('hide-member-undo');
      await backend[end]('show e');
      // Sent once more, in case only the answer was lost.
      if (end === 'fail') await backend.fail('show e');
      await press(close);
      expect(onHidden).toHaveBeenCalledTimes(left);
    },
  );
});

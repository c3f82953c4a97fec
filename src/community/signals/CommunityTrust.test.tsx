/*
 * Checks what the trust block shows when a camera, a report or a reading fails. The tests end each
 * backend call by hand, as "signals e" for a reading and "report e" for a Not Happening report.
 * The order matters: a report can be followed by a new reading, and what stays on screen depends
 * on how both ended.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { use } from 'react';

import { TermsContext } from '@/auth/terms/terms-context';
import { CommunityTrust } from '@/community/signals/CommunityTrust';
import { BeaconError } from '@/data/beacons/beacon-error';
import { type CommunityRepository } from '@/data/community/community-repository';
import { deferredRepository } from '@test/deferred-repositories';
import { render } from '@test/render';

/**
 * Renders the block for a signed-in member and answers its first reading, so each test starts with
 * the signals on show.
 */
async function open() {
  const backend = deferredRepository<Pick<CommunityRepository, 'readSignals' | 'setNotHappening'>>(
    'ann',
    { readSignals: 'signals', setNotHappening: 'report' },
  );
  const create = () => backend.repository as CommunityRepository;
  // Stands in for both the camera and the library, and refuses each time.
  const denied = async () => ({ kind: 'denied', canAskAgain: false }) as const;
  const requireAcceptance = jest.fn();
  // Defined once for each open, so a rerender updates the same mounted block and does not start a
  // new one.
  function Page({ token = 0 }) {
    return (
      <TermsContext value={{ ...use(TermsContext), requireAcceptance }}>
        <CommunityTrust
          createRepository={create}
          eventId="e"
          picker={{ takePhoto: denied, choosePhoto: denied }}
          reloadToken={token}
        />
      </TermsContext>
    );
  }
  const view = render(<Page />, { member: 'ann' });
  const signals = { eventId: 'e', postedBy: null, spotted: 0, notHappening: 0, mySighting: 'none' };
  await backend.answer('signals e', [signals]);
  let returns = 0;
  // Passes 1, then 2 and so on. Each new token causes another reading, as a return to the page
  // would.
  const comeBack = () => view.rerender(<Page token={(returns += 1)} />);
  return { backend, signals, requireAcceptance, comeBack };
}

test('a refused camera is explained, and spotting is offered again', async () => {
  await open();
  fireEvent.press(screen.getByTestId('community-spot'));
  fireEvent.press(screen.getByTestId('community-spot-camera'));
  expect(await screen.findByTestId('community-spot-problem')).toHaveTextContent(/needs the camera/);
  expect(screen.getByTestId('community-spot')).toBeOnTheScreen();
});

test('Not Happening, refused for the Terms, opens them', async () => {
  const { backend, requireAcceptance } = await open();
  fireEvent.press(screen.getByTestId('community-not-happening-toggle'));
  // This refusal is a definite one, so the test has no further reading to answer before the note
  // and the Terms appear.
  await backend.fail('report e', new BeaconError('terms-required'));
  expect(screen.getByTestId('community-report-problem')).toBeOnTheScreen();
  expect(requireAcceptance).toHaveBeenCalled();
});

// After a plain failure the report may still have arrived, so the signals are read again. When
// that fails too, the last known signals must stay, or the member would lose the button for trying
// again. The second round shows that this holds repeatedly.
test('Not Happening stays in sight when neither the report nor a reading gets through', async () => {
  const { backend } = await open();
  const press = () => fireEvent.press(screen.getByTestId('community-not-happening-toggle'));
  press();
  await backend.fail('report e');
  await backend.fail('signals e');
  press();
  expect(screen.getByTestId('community-trust')).toBeOnTheScreen();
  await backend.fail('report e');
  await backend.fail('signals e');
  expect(screen.getByTestId('community-trust')).toBeOnTheScreen();
});

test('nothing looks unreported once the report has arrived, though it can’t be read', async () => {
  const { backend, signals, comeBack } = await open();
  const toggle = () => screen.queryByTestId('community-not-happening-toggle');
  fireEvent.press(toggle()!);
  await backend.answer('report e', undefined);
  // The report has arrived, but the toggle stays busy until a new reading shows its effect.
  expect(toggle()).toBeBusy();
  await backend.fail('signals e');
  // The old signals would still say "Not Happening?" to someone who has just reported, so the
  // block goes until a reading succeeds.
  expect(screen.queryByTestId('community-trust')).toBeNull();

  comeBack();
  await backend.answer('signals e', [{ ...signals, iReportedNotHappening: true }]);
  expect(toggle()).toHaveTextContent('You reported this · Undo');
});

test('coming back shows the name that the member gives now, and keeps it without a connection', async () => {
  const { backend, signals, comeBack } = await open();
  comeBack();
  await backend.answer('signals e', [{ ...signals, postedBy: 'Ann' }]);
  comeBack();
  // A reading that fails with no report before it takes nothing away: the name from the last good
  // one stays.
  await backend.fail('signals e');
  expect(screen.getByTestId('community-posted-by')).toHaveTextContent('Posted by Ann');
});

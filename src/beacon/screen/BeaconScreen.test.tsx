/*
 * Drives the whole screen through its buttons, with a fake repository, a fake picker and a clock
 * that moves only when a test moves it. openTab renders the screen and returns the mocks along
 * with ways to change the member or open a link; press and pass then settle pending work after
 * each step. Tests queue the backend's answers before the press that needs them, and hold a
 * promise open where an answer has to come late. They cover taking photos, overlapping uploads,
 * changes of member, confirming, and links to one Vedude.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';

import { TermsContext, type TermsContextValue } from '@/auth/terms/terms-context';
import { type CameraComponent } from '@/beacon/camera/in-app-camera';
import { BeaconScreen, type BeaconScreenProps } from '@/beacon/screen/BeaconScreen';
import { toOpenRequest } from '@/beacon/screen/open-request';
import { type BeaconPhoto } from '@/common/beacon-photo';
import { BeaconError } from '@/data/beacons/beacon-error';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { onListingChange } from '@/data/events/listing-changes';
import { useHardwareBack } from '@/platform/back-button';
import { type PickOutcome } from '@/platform/photos/photo-picker';
import { fakeBeacons, readFacts, readingOf } from '@test/fake-beacons';
import { type Member, render } from '@test/render';

// Replaced by a bare mock so that pressHardwareBack can read the handler and the active flag the
// screen last passed in.
jest.mock('@/platform/back-button', () => ({ useHardwareBack: jest.fn() }));

// The screen reads again at intervals, so real timers would make these tests wait for seconds or
// minutes.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PHOTO: BeaconPhoto = {
  uri: 'file:a.jpg',
  mimeType: 'image/jpeg',
  captureMode: 'camera',
  width: 3,
  height: 4,
};
/**
 * One day after the time openTab sets, 2026-03-06T18:00:00Z, so this date is still ahead and can
 * be confirmed.
 */
const JAM = { event: 'Jam', date: '2026-03-07', place: 'The Dock' };
const READY = readingOf('ready', { facts: readFacts(JAM) });
const confirmed = { ...JAM, startTime: null, endTime: null };
/**
 * Two rows, entry 0 on March 7 as Act 0 and entry 1 on March 14 as Act 1. The schedule tests look
 * for these titles.
 */
const SERIES = {
  ...confirmed,
  schedule: ['2026-03-07', '2026-03-14'].map((date, entry) => ({
    entry,
    date,
    title: `Act ${entry}`,
    startTime: null,
    endTime: null,
  })),
};

/**
 * Even with 0 ms this lets settled promises run their callbacks, and act applies the state changes
 * that follow.
 */
const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Gives null for an absent part, so it serves for checks that something is not shown. press uses
 * getByTestId instead, which throws when the button is missing.
 */
const part = (name: string) => screen.queryByTestId(`beacon-${name}`);
/**
 * Settles after every press, because the next button often appears only once the previous one has
 * taken effect.
 */
async function press(...names: string[]) {
  for (const name of names) {
    fireEvent.press(screen.getByTestId(`beacon-${name}`));
    await pass();
  }
}

/**
 * Answers as the platform would see it: false when the screen isn't listening, in which case the
 * handler isn't called at all. It reads the latest call of the hook, so it follows the most recent
 * render.
 */
function pressHardwareBack(): boolean {
  const [handler, active] = jest.mocked(useHardwareBack).mock.lastCall!;
  let handled = false;
  act(() => void (handled = active && handler()));
  return handled;
}

interface Given {
  member?: Member;
  reading?: BeaconReading;
  standing?: TermsContextValue['standing'];
  cameraComponent?: CameraComponent | null;
}

/**
 * Offers nothing but its way to the photo library. Passing it gives the screen a camera, so a
 * retake opens the camera stage instead of asking the picker directly.
 */
const LibraryOnlyCamera: CameraComponent = ({ onChooseFromPhotos }) => (
  <Pressable onPress={onChooseFromPhotos} testID="beacon-camera-choose-photo" />
);

/**
 * The reading is set before the render, since the screen may ask for it as soon as it mounts. By
 * default the member is signed in, has accepted the Terms and has no in-app camera.
 */
async function openTab({
  member = 'ann',
  reading,
  standing = 'accepted',
  cameraComponent = null,
}: Given = {}) {
  const beacons = fakeBeacons();
  if (reading) beacons.readBeacon.mockResolvedValue(reading);
  // One mock serves both takePhoto and choosePhoto, so a test sets the next outcome in one place
  // however the photo is asked for.
  const pick = jest.fn(async (): Promise<PickOutcome> => ({ kind: 'photo', photo: PHOTO }));
  const terms = { standing, requireAcceptance: jest.fn() };
  const given = {
    repository: beacons,
    picker: { takePhoto: pick, choosePhoto: pick },
    cameraComponent,
    reduceMotion: true,
    onSignIn: jest.fn(),
    onBackToFeed: jest.fn(),
    onOpenEvent: jest.fn(),
    onReturnToMyBeacons: jest.fn(),
    onRequestOver: jest.fn(),
  };
  // Each rerender passes the same mocks again, so a request changes only openRequest and the
  // mounted screen keeps its state.
  const tab = (more?: Partial<BeaconScreenProps>) => (
    <TermsContext value={terms as unknown as TermsContextValue}>
      <BeaconScreen {...given} {...more} />
    </TermsContext>
  );
  const view = render(tab(), { member, now: '2026-03-06T18:00:00Z' });
  await pass();
  return {
    ...given,
    ...terms,
    beacons,
    pick,
    // Changes the member on the screen that is already mounted, which is how these tests see what
    // is kept from one member to the next.
    async become(next: Member) {
      view.change({ member: next });
      await pass();
    },
    // Goes through toOpenRequest, so the tests give link parameters in their raw form, including
    // lists and empty strings.
    async request(parameters: Parameters<typeof toOpenRequest>[0]) {
      view.rerender(tab({ openRequest: toOpenRequest(parameters) }));
      await pass();
    },
  };
}

describe('taking a photo', () => {
  it('sends a visitor to sign in, and offers none before the Terms are accepted', async () => {
    const { onSignIn } = await openTab({ member: null, standing: 'not-needed' });
    await press('take-photo');
    expect(onSignIn).toHaveBeenCalled();

    await openTab({ standing: 'needed' });
    expect(part('take-photo')).toBeNull();
    expect(part('photo-note')).toBeVisible();
  });

  it.each<[PickOutcome, RegExp]>([
    [{ kind: 'denied', canAskAgain: true }, /allow it next time/],
    [{ kind: 'denied', canAskAgain: false }, /turn it on in Settings.*Open Settings/],
    [{ kind: 'failed' }, /That didn't open/],
  ])('words %j', async (outcome, words) => {
    (await openTab()).pick.mockResolvedValue(outcome);
    await press('take-photo');
    expect(part('intro')).toHaveTextContent(words);
  });

  it('keeps the photo when a retake is cancelled', async () => {
    const { pick } = await openTab();
    await press('take-photo');
    pick.mockResolvedValue({ kind: 'cancelled' });
    await press('retake');
    expect(part('preview')).toBeVisible();
    // The array is evaluated in order. The first Back leaves the preview for the intro and is
    // handled; on the intro the screen no longer listens, so the second returns false.
    expect([pressHardwareBack(), pressHardwareBack()]).toEqual([true, false]);
  });

  it('opens the Terms when the backend asks for them', async () => {
    const { beacons, requireAcceptance } = await openTab();
    // Rejects every time, until the test gives it an answer again. The retry can succeed only
    // after that.
    beacons.createSubmission.mockRejectedValue(new BeaconError('terms-required'));
    await press('take-photo', 'use-photo');
    expect(requireAcceptance).toHaveBeenCalled();
    expect(part('failure')).toHaveTextContent(/^Accept the Saltmere Terms/);
    beacons.createSubmission.mockResolvedValue('a');
    await press('retry');
    expect(part('reading')).toBeVisible();
  });

  it('offers a photo afresh to the member who has signed in again for it', async () => {
    const { beacons, become } = await openTab();
    // Fails once only, after the submission has been created. The second use-photo therefore tests
    // the upload alone.
    beacons.uploadPhoto.mockRejectedValueOnce(new BeaconError('needs-account'));
    await press('take-photo', 'use-photo');
    expect(part('sign-in-again')).toBeVisible();
    await become(null);
    await become('ann');
    await press('use-photo');
    expect(part('reading')).toBeVisible();
    // The submission made before the sign-in ran out is used again, so the second try creates no
    // duplicate.
    expect(beacons.createSubmission).toHaveBeenCalledTimes(1);
  });

  it('keeps the photo when the library gives no other from inside the camera', async () => {
    const { pick } = await openTab({ cameraComponent: LibraryOnlyCamera });
    // The first photo comes straight from the library; the retake then opens the camera stage,
    // where the only button is the one pressed below.
    await press('choose-photo', 'retake');
    pick.mockResolvedValue({ kind: 'unsupported', reason: 'type' });
    await press('camera-choose-photo');
    expect(part('preview')).toHaveTextContent(/can't take that kind of image.*Use Photo/);
  });
});

describe('one photo after another', () => {
  const OTHER = { ...PHOTO, uri: 'file:b.jpg' };

  it('gives another photo a submission of its own after a failed upload', async () => {
    const { beacons, pick } = await openTab();
    beacons.createSubmission.mockResolvedValueOnce('first').mockResolvedValueOnce('second');
    beacons.uploadPhoto.mockRejectedValueOnce(new BeaconError('unavailable'));
    await press('take-photo', 'use-photo', 'start-over');
    pick.mockResolvedValue({ kind: 'photo', photo: OTHER });
    await press('take-photo', 'use-photo');
    // Each photo must go up under its own id. Reusing 'first' for the other photo would mix two
    // flyers in one submission.
    expect(beacons.uploadPhoto.mock.calls).toEqual([
      ['first', PHOTO],
      ['second', OTHER],
    ]);
  });

  // The three cases leave the second photo at different stages when the first upload ends: not yet
  // sent, failed once, or sent on a retry.
  it.each(['preview', 'failed', 'reading'])(
    'sends one while an earlier upload hangs, whose late answer leaves its %s alone',
    async (view) => {
      const { beacons, pick, request } = await openTab();
      beacons.createSubmission.mockResolvedValueOnce('first').mockResolvedValueOnce('second');
      // Filled in when the promise below is created. Calling it later ends the first upload at a
      // moment the test chooses.
      let finishFirst = () => {};
      beacons.uploadPhoto
        .mockReturnValueOnce(new Promise((resolve) => (finishFirst = resolve)))
        .mockRejectedValueOnce(new BeaconError('unavailable'));
      await press('take-photo', 'use-photo');
      // Back doesn't leave a running send, so opening an older Vedude is the way out of it. Back
      // from there then leads to a fresh start.
      await request({ open: 'older', at: '1' });
      pick.mockResolvedValue({ kind: 'photo', photo: OTHER });
      await press('back', 'take-photo');
      if (view !== 'preview') await press('use-photo');
      if (view === 'reading') await press('retry');

      // Forgets the earlier calls, so the count below covers only the list refresh that the late
      // answer causes.
      beacons.listMine.mockClear();
      finishFirst();
      await pass();
      expect(part(view)).toBeVisible();
      expect(beacons.listMine).toHaveBeenCalledTimes(1);
      if (view === 'failed') await press('retry');
      // At the preview only the first photo has a submission. In the other cases there are two,
      // and the retry of the second adds no third.
      expect(beacons.createSubmission).toHaveBeenCalledTimes(view === 'preview' ? 1 : 2);
    },
  );

  it('leaves the camera open when an earlier upload fails, and offers that photo later', async () => {
    const { beacons, pick, request } = await openTab({ cameraComponent: LibraryOnlyCamera });
    beacons.createSubmission.mockResolvedValueOnce('first').mockResolvedValueOnce('second');
    // Takes an unused parameter so that its type matches the reject function assigned to it below.
    let failFirst = (_: Error) => {};
    beacons.uploadPhoto.mockReturnValueOnce(new Promise((_, reject) => (failFirst = reject)));
    await press('choose-photo', 'use-photo');
    await request({ open: 'older', at: '1' });
    // With a camera given, take-photo opens the camera stage, and the first upload fails while it
    // is showing.
    await press('back', 'take-photo');
    failFirst(new BeaconError('unavailable'));
    await pass();
    pick.mockResolvedValue({ kind: 'photo', photo: OTHER });
    // The camera button can be pressed only if the failure left the stage open. After the second
    // photo is sent, Back brings up the failed first one, and retry sends it.
    await press('camera-choose-photo', 'use-photo', 'back', 'retry');
    // The last call repeats the first id and photo, so the retry continues the old submission.
    expect(beacons.uploadPhoto.mock.calls).toEqual([
      ['first', PHOTO],
      ['second', OTHER],
      ['first', PHOTO],
    ]);
    // Neither photo is waiting any more, so Back ends at the intro.
    await press('back');
    expect(part('intro')).toBeVisible();
  });

  it('still offers a photo that failed after a look at an older Vedude', async () => {
    const { beacons, request } = await openTab();
    beacons.uploadPhoto.mockRejectedValueOnce(new BeaconError('unavailable'));
    await press('take-photo', 'use-photo');
    await request({ open: 'older', at: '1' });
    // Back from the older Vedude returns to the failure and not to the intro, or there would be no
    // retry to press.
    await press('back', 'retry');
    expect(part('reading')).toBeVisible();
    await press('back');
    expect(part('intro')).toBeVisible();
  });

  // The second case leaves from the camera stage, where the photo isn't visible but is still held
  // as the one to go back to.
  it.each([
    ['in sight', []],
    ['to be retaken', ['retake']],
  ])('still offers a photo %s after a look at an older Vedude', async (_, last) => {
    const { beacons, request } = await openTab({ cameraComponent: LibraryOnlyCamera });
    await press('choose-photo', ...last);
    await request({ open: 'older', at: '1' });
    expect(part('open')).toBeVisible();
    await press('back', 'use-photo');
    expect(beacons.uploadPhoto).toHaveBeenCalledWith('sent', PHOTO);
    await press('back');
    expect(part('intro')).toBeVisible();
  });
});

describe('two members on one phone', () => {
  it('keeps a photo, and a send that ends late, for the one who began it', async () => {
    const { beacons, become } = await openTab();
    let finishUpload = () => {};
    // Stays pending until finishUpload is called, which happens while the other member is signed
    // in.
    beacons.uploadPhoto.mockReturnValue(new Promise((resolve) => (finishUpload = resolve)));
    await press('take-photo');
    await become('ben');
    // The photo belongs to the first member, so the second starts at the intro.
    expect(part('intro')).toBeVisible();

    await become('ann');
    await press('use-photo');
    // Back is taken by the screen so that the platform doesn't leave it, yet the sending view
    // stays.
    expect(pressHardwareBack()).toBe(true);
    expect(part('sending')).toBeVisible();
    await become('ben');
    finishUpload();
    await pass();
    // The upload that has just ended must not change what the other member sees.
    expect(part('intro')).toBeVisible();

    await become('ann');
    expect(part('evidence-local')).toBeVisible();
    await become(null);
    // Clears the reads made so far. In the minute that follows, a signed-out screen must make
    // none.
    beacons.readBeacon.mockClear();
    await pass(60_000);
    expect(beacons.readBeacon).not.toHaveBeenCalled();
  });

  it('keeps corrections through a sign-in that ran out', async () => {
    const { beacons, become } = await openTab({ reading: READY });
    await press('take-photo', 'use-photo', 'edit');
    fireEvent.changeText(part('field-event')!, 'Porch Jam');
    beacons.confirmBeacon.mockRejectedValueOnce(new BeaconError('needs-account'));
    await press('confirm');
    expect(part('confirm-problem')).toHaveTextContent(/sign-in has run out/);
    // Signing out and in again as the same member keeps the typed name. The last step checks that
    // another member doesn't get to see it.
    await become(null);
    await become('ann');
    await press('confirm');
    expect(part('publishing-details')).toHaveTextContent(/^Porch Jam/);

    await become('ben');
    expect(screen.queryByText('Porch Jam')).toBeNull();
  });
});

describe('confirming', () => {
  // Takes the tab through a confirmation, with reading as what the flyer gave and readBack as what
  // is read afterwards. An Error makes each later read fail until the test sets another answer.
  async function confirmTo(readBack: BeaconReading | Error, reading = READY) {
    const tab = await openTab({ reading });
    await press('take-photo', 'use-photo');
    // Swapped only once the review is showing. Set any earlier, this answer would replace the
    // reading the form is built from.
    if (readBack instanceof Error) tab.beacons.readBeacon.mockRejectedValue(readBack);
    else tab.beacons.readBeacon.mockResolvedValue(readBack);
    const button = part('confirm')!;
    // Both presses happen inside one act on the same element, before the screen can render again.
    // Disabling the button on the next render would be too late to stop the second, yet
    // confirmBeacon may be called only once.
    act(() => [button, button].forEach((twice) => fireEvent.press(twice)));
    await pass();
    expect(tab.beacons.confirmBeacon).toHaveBeenCalledTimes(1);
    return tab;
  }

  it.each<[BeaconReading, string, RegExp]>([
    [readingOf('confirmed'), 'Publishing Your Vedude', /placing it on the map/],
    [readingOf('confirmed', { closerLook: true }), 'Needs a Closer Look', /its photo or its place/],
    [
      readingOf('confirmed', { hold: 'date', dateReason: 'passed' }),
      'Your Vedude',
      /Not live yet.*day had already passed/,
    ],
    [readingOf('live'), 'Publishing Your Vedude', /Your Vedude is live/],
  ])('shows %j', async (readBack, title, words) => {
    await confirmTo(readBack);
    expect(part('heading')).toHaveTextContent(title);
    expect(part('confirmed')).toHaveTextContent(words);
    // Even the live case offers no event to open here, since its reading carries no event id.
    expect(part('view-live-event')).toBeNull();
  });

  it('leads back from a publication that takes long, and from a photo not sent', async () => {
    await confirmTo(readingOf('confirmed'));
    // Ten minutes pass without the publication ending, so the view changes its words and still
    // lets the member go back.
    await pass(600_000);
    expect(part('confirmed')).toHaveTextContent(/still placing it/);
    await press('back');
    expect(part('intro')).toBeVisible();
    await press('take-photo', 'back');
    expect(part('intro')).toBeVisible();
  });

  it('leaves a photo that was chosen meanwhile in sight', async () => {
    const tab = await openTab({ reading: READY });
    // Holds the confirmation open, so that its answer arrives after the member has moved on to
    // another photo.
    let answer = () => {};
    tab.beacons.confirmBeacon.mockReturnValue(
      new Promise((resolve) => (answer = () => resolve('confirmed'))),
    );
    await press('take-photo', 'use-photo', 'confirm');
    await tab.request({ open: 'other', at: '1' });
    await press('back', 'take-photo');
    answer();
    await pass();
    expect(part('preview')).toBeVisible();
  });

  it('shows it on its way still when it is opened again from My Beacons', async () => {
    const tab = await openTab({ reading: READY });
    let answer = () => {};
    tab.beacons.confirmBeacon.mockReturnValue(
      new Promise((resolve) => (answer = () => resolve('confirmed'))),
    );
    await press('take-photo', 'use-photo', 'confirm');
    // Never settles, so the publishing stage shown next can't come from a reading; it has to come
    // from the confirmation still under way.
    tab.beacons.readBeacon.mockReturnValue(new Promise(() => {}));
    await tab.request({ open: 'sent', at: '1' });
    expect(part('publishing-stage')).toBeVisible();
    tab.beacons.readBeacon.mockResolvedValue(readingOf('confirmed'));
    answer();
    await pass();
    expect(part('confirmed')).toBeVisible();
    await press('back');
    // It was last opened by a link, so Back leads to My Beacons and not to the intro.
    expect(tab.onReturnToMyBeacons).toHaveBeenCalledTimes(1);
  });

  it('says that an earlier try stands, whose answer was lost', async () => {
    // The first confirm fails without telling whether it arrived. The second answers that the
    // Vedude was confirmed already, so the later edit isn't what was published.
    const { beacons } = await openTab({ reading: READY });
    beacons.confirmBeacon
      .mockRejectedValueOnce(new BeaconError('unavailable'))
      .mockResolvedValueOnce('already-confirmed');
    await press('take-photo', 'use-photo', 'confirm', 'edit');
    fireEvent.changeText(part('field-event')!, 'Porch Jam');
    beacons.readBeacon.mockResolvedValue(readingOf('live', { confirmed, liveEventId: 'event' }));
    await press('confirm');
    expect(part('confirmed')).toHaveTextContent(/^Your earlier try had already gone through.*Jam/);
  });

  it('lands once an unmatched place is found, and announces the event once', async () => {
    const announced = jest.fn();
    // Listeners outlive the rendered screen, so each test that subscribes also calls stop.
    const stop = onListingChange(announced);
    const { beacons, onOpenEvent } = await confirmTo(readingOf('confirmed', { hold: 'place' }));
    expect(part('confirmed-summary')).toHaveTextContent(/^Not live yet/);
    beacons.readBeacon.mockResolvedValue(readingOf('live', { liveEventId: 'event' }));
    await pass(60_000);
    await press('view-live-event');
    expect(onOpenEvent).toHaveBeenCalledWith('event');
    // Several reads can find the event live during the minute, but the listing may be announced
    // only once.
    expect(announced).toHaveBeenCalledTimes(1);
    stop();
  });

  // The member leaves the confirmed view in three ways, and each time the screen must keep
  // watching the publication until it is live.
  it.each([
    ['leaves by Back', undefined],
    ['opens another', 'other'],
    ['opens it from My Beacons', 'sent'],
  ])('announces the event of a member who %s meanwhile', async (_, opened) => {
    const announced = jest.fn();
    const stop = onListingChange(announced);
    const { beacons, request } = await confirmTo(readingOf('confirmed', { confirmed }));
    if (opened) await request({ open: opened, at: '1' });
    else await press('back');
    expect(announced).not.toHaveBeenCalled();
    // Only 'sent' goes live; any other id reads as null. The single announcement can therefore
    // come only from the Vedude that was confirmed.
    beacons.readBeacon.mockImplementation(async (id) =>
      id === 'sent' ? readingOf('live', { confirmed, liveEventId: 'event' }) : null,
    );
    await pass(60_000);
    stop();
    expect(announced).toHaveBeenCalledTimes(1);
    if (opened === 'sent') expect(part('open')).toHaveTextContent(/Your Vedude is live/);
  });

  it('learns with the publication which dates were listed already', async () => {
    // The first read after confirming carries no linked dates; these come only with the live
    // reading.
    const { beacons } = await confirmTo(readingOf('confirmed', { confirmed: SERIES }));
    const linkedDates = ['2026-03-14'];
    beacons.readBeacon.mockResolvedValue(
      readingOf('live', {
        confirmed: { ...SERIES, linkedDates },
        liveEventId: 'event',
        publishedDates: ['2026-03-07'],
      }),
    );
    // March 7 is among the published dates and so is on the listing now, while March 14 is a
    // linked date and was there already.
    await pass(3000);
    expect(part('schedule-confirmed')).toHaveTextContent(
      /Act 0 · On Salt.*Act 1 · Already on Salt/,
    );
  });

  it('takes the days of a schedule from the flyer when the read-back fails', async () => {
    // Rows read from a flyer also carry dateText and check, which the confirmed rows in SERIES
    // lack.
    const schedule = SERIES.schedule.map((row) => ({ ...row, dateText: row.date, check: null }));
    // With the read-back failing, the confirmed rows are not available, so the days have to come
    // from the schedule on the flyer.
    const { beacons } = await confirmTo(
      new Error('network'),
      readingOf('ready', { facts: readFacts({ ...JAM, schedule }) }),
    );
    beacons.readBeacon.mockResolvedValue(
      readingOf('live', { liveEventId: 'event', publishedDates: ['2026-03-07'] }),
    );
    await pass(3000);
    // Only March 7 is published, so Act 1 on March 14 is shown as not listed yet. Each title is
    // the event's name followed by the row's own.
    expect(part('schedule-confirmed')).toHaveTextContent(
      'Sat, Mar 7 · Jam: Act 0 · On SaltmereSat, Mar 14 · Jam: Act 1 · Not listed yet',
    );
  });
});

it('lists a Vedude anew once it is read', async () => {
  const { beacons } = await openTab();
  // Takes the status from whatever readBeacon answers at that moment, so the list shows the new
  // status only if it is fetched again after the reading.
  beacons.listMine.mockImplementation(async () => {
    const { status } = (await beacons.readBeacon('sent'))!;
    return [{ id: 'sent', captureMode: 'camera', createdAt: '2026-03-06T18:00:00Z', status }];
  });
  await press('take-photo', 'use-photo');
  beacons.readBeacon.mockResolvedValue(READY);
  await pass(4000);
  await press('back');
  expect(part('work-queue')).toHaveTextContent(/Ready to confirm/);
});

describe('a link to one Vedude', () => {
  it('waits for the member, opens once per key, and leads back to My Beacons', async () => {
    const tab = await openTab({
      member: { status: 'restoring' },
      reading: readingOf('live', { confirmed }),
    });
    // The link arrives while the sign-in is still being restored, and has to be kept until the
    // member is known.
    await tab.request({ open: 'a', at: '1', typed: '1' });
    await tab.become('ann');
    expect(part('live-note')).toHaveTextContent(/see it now\.$/);
    expect(part('evidence')).toBeNull();
    // While the Vedude is open the request still counts. It is over only once Back has been
    // pressed.
    expect(tab.onRequestOver).not.toHaveBeenCalled();

    await press('back');
    expect(tab.onReturnToMyBeacons).toHaveBeenCalledTimes(1);
    expect(tab.onRequestOver).toHaveBeenCalledTimes(1);
    // None of these opens anything: the first repeats a key already used, the second gives a list
    // of ids, and the third an empty one.
    for (const parameters of [{ open: 'a', at: '1' }, { open: ['a', 'b'] }, { open: '' }]) {
      await tab.request(parameters);
      expect(part('intro')).toBeVisible();
    }
    // The same id under a new key opens again. Without typed the evidence is shown, which the
    // typed link above left out.
    await tab.request({ open: 'a', at: '2' });
    expect(part('evidence')).toBeVisible();
  });

  it('holds through its confirmation, and ends with the sign-in', async () => {
    const { request, become, onRequestOver } = await openTab({ reading: READY });
    await request({ open: 'a', at: '1' });
    await press('confirm');
    expect(part('publishing-details')).toBeVisible();
    // Confirming moves to another view but must not end the request; signing out does.
    expect(onRequestOver).not.toHaveBeenCalled();
    await become(null);
    expect(onRequestOver).toHaveBeenCalledTimes(1);
  });

  it('reads anew when it is asked for again after giving up', async () => {
    const { beacons, request } = await openTab();
    beacons.readBeacon.mockRejectedValue(new Error('network'));
    await request({ open: 'a', at: '1', typed: '1' });
    // After ten minutes of failed reads the screen stops trying. The request below has the same id
    // with a new key, and that starts the reading afresh.
    await pass(600_000);
    expect(part('typed-loading')).toHaveTextContent(/Try again from My Beacons/);
    beacons.readBeacon.mockResolvedValue(readingOf('confirmed', { confirmed, hold: 'too-far' }));
    await request({ open: 'a', at: '2', typed: '1' });
    expect(part('hold-reason')).toHaveTextContent(/more than 90 days away/);
  });
});

/*
 * Tests that an older photo which uploads slowly does not replace a newer one, for the pictures of
 * a setup, the edit page and the photos of events. The upload of "old" stays open until the test
 * ends it, while "new" is there at once, so a test can let the newer save overtake the older.
 * `keepingBusiness` writes what is saved into one object, and the tests check what that object
 * holds in the end and whether the member was bothered with an alert.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { createEventPublisher } from '@/business/composer/event-publisher';
import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { newSetupDraft } from '@/business/setup/setup-draft';
import { addPictures } from '@/business/setup/setup-pictures';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { type BusinessRepository } from '@/data/business/business-repository';
import { fakeBusinesses, ok, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

jest.mock('@/data/business/business-photos');
// Replaced at the library, so the app's own picking code still runs. Each pick yields the photo
// "new".
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ canceled: false, assets: [{ uri: 'new' }] }),
}));

const OLD = { uri: 'old', mimeType: 'image/jpeg' };
const NEW = { uri: 'new', mimeType: 'image/jpeg' };

/** The old photo goes up until `end` is called; a new one is there at once. */
function uploadOldSlowly() {
  // A promise runs its executor at once, so `end` is set before the function returns; the `!`
  // tells TypeScript so.
  let end!: (url: string | null) => void;
  const old = new Promise<string | null>((resolve) => (end = resolve));
  jest
    .mocked(uploadBusinessPhoto)
    .mockImplementation(async (_id, { uri }) => (uri === 'old' ? old : uri));
  return (url: string | null) => act(async () => end(url));
}

/** What is asked is declined. */
const alert = jest
  .spyOn(Alert, 'alert')
  .mockImplementation((_title, _message, buttons) => buttons![0]!.onPress!());

// Clears the recorded calls only; the spy goes on declining.
beforeEach(() => alert.mockClear());

/** A business that keeps what is saved. */
function keepingBusiness(id: string) {
  // The one object that saves are written into and that the tests look at.
  const business = { ...sampleDashboard().business, id };
  const repository = fakeBusinesses(sampleDashboard({ business }));
  // Answers with a copy, so a page keeps the values it read and does not see a later save through
  // a shared object.
  repository.dashboard.mockImplementation(async () =>
    ok(sampleDashboard({ business: { ...business } })),
  );
  // `Object.assign` changes `business` in place and leaves fields that were not sent as they are.
  repository.update.mockImplementation(async (_id, fields) => ok(Object.assign(business, fields)));
  return { business, repository, businesses: repository as unknown as BusinessRepository };
}

async function press(...testIDs: string[]) {
  for (const id of testIDs) await act(async () => void fireEvent.press(screen.getByTestId(id)));
}

/**
 * Picks and saves on a page of its own. As "new" uploads at once, the Save can go through while an
 * older upload is still open.
 */
async function chooseNewLogo(businessId: string) {
  render(<BusinessEditScreen businessId={businessId} onDone={() => {}} />, { member: 'ann' });
  await screen.findByTestId('edit-logo');
  await press('edit-logo', 'edit-save');
}

/**
 * The logo is the slow photo and the cover the quick one, so a test can see the logo left out
 * while the cover is still added.
 */
const setupOf = (businessId: string, businesses: BusinessRepository) => ({
  repository: businesses,
  businessId,
  draft: { ...newSetupDraft(), name: 'The Shed', logo: OLD, cover: NEW },
  getAccessToken: async () => 'ann',
});

// The setup starts first and hangs on its logo, the edit page then saves "new", and only after
// that does the old upload end. Whether it arrives or fails, the result is true and no alert
// appears: a photo that has been replaced is not worth a question.
test.each([
  ['arrives', 'old'],
  ['fails', null],
])('the logo of a setup that %s after another was saved is left out', async (how, url) => {
  const { business, businesses } = keepingBusiness(how);
  const end = uploadOldSlowly();
  const adding = addPictures(setupOf(how, businesses));
  await chooseNewLogo(how);
  await end(url);
  expect(await adding).toBe(true);
  expect(business).toMatchObject({ logoUrl: 'new', coverUrl: 'new' });
  expect(alert).not.toHaveBeenCalled();
});

test('the logo of a setup waits for a Save that is on its way', async () => {
  const { business, repository, businesses } = keepingBusiness('busy');
  const end = uploadOldSlowly();
  const adding = addPictures(setupOf('busy', businesses));
  // Filled in when the Save calls `update`, which then stays unanswered until `arrive` is called.
  // Only that first `update` hangs; later ones answer at once.
  let arrive = () => {};
  repository.update.mockImplementationOnce(
    (_id, fields) =>
      new Promise((done) => (arrive = () => done(ok(Object.assign(business, fields))))),
  );
  await chooseNewLogo('busy');
  // The old logo is ready while the newer Save is still unanswered, so the setup can't yet know
  // from the business itself that its logo is out of date.
  await end('old');
  await act(async () => arrive());
  await adding;
  expect(business).toMatchObject({ logoUrl: 'new', coverUrl: 'new' });
});

test('after the app has closed, only what the business lacks is offered again', async () => {
  const { business, businesses } = keepingBusiness('shed');
  // With a logo in place only the cover is missing, and the alert names it alone. Once both are
  // there, nothing is asked and the result is true.
  business.logoUrl = 'new';
  await addPictures({ ...setupOf('shed', businesses), wereMissed: true });
  expect(alert.mock.lastCall![0]).toBe('We couldn’t add your cover photo');
  business.coverUrl = 'new';
  alert.mockClear();
  expect(await addPictures({ ...setupOf('shed', businesses), wereMissed: true })).toBe(true);
  expect(alert).not.toHaveBeenCalled();
});

test('a Save whose logo fails after another was saved says nothing, and saves the rest', async () => {
  const { business } = keepingBusiness('two');
  const end = uploadOldSlowly();
  // The picker yields "new" each time, so the first upload is redirected to the slow photo. The
  // inner call does not loop: the one-time implementation is used up by then, and the standing one
  // answers.
  jest
    .mocked(uploadBusinessPhoto)
    .mockImplementationOnce((id, _photo, token) => uploadBusinessPhoto(id, OLD, token));
  const { unmount } = render(<BusinessEditScreen businessId="two" onDone={() => {}} />, {
    member: 'ann',
  });
  fireEvent.changeText(await screen.findByTestId('edit-phone'), '555 0100');
  await press('edit-logo', 'edit-save');
  // The first Save is still waiting for its logo, and goes on in the background after its page has
  // closed.
  unmount();
  await chooseNewLogo('two');
  await end(null);
  // Older and newer are judged field by field: the first Save loses its logo to the second, but
  // its phone number is still saved.
  expect(business).toMatchObject({ logoUrl: 'new', phone: '555 0100' });
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['arrives', 'old'],
  ['fails', null],
])('an event keeps its newer photo when an older one %s late', async (how, url) => {
  const { repository, businesses } = keepingBusiness('shed');
  repository.setEventImage = jest.fn(async () => ok(null));
  // Makes a new publisher on each call, so the test shows that the order holds between two
  // publishers and not just within one.
  const composer = () => createEventPublisher(businesses, { member: 'ann', businessId: 'shed' });
  const end = uploadOldSlowly();
  const older = composer().addPhoto(OLD, how);
  expect(await composer().addPhoto(NEW, how)).toBe(true);
  await end(url);
  expect(await older).toBe(true);
  // The older photo never reaches `setEventImage`, yet its `addPhoto` gives true, as nothing is
  // left to be done for it.
  expect(repository.setEventImage.mock.calls).toEqual([['shed', how, 'new']]);
});

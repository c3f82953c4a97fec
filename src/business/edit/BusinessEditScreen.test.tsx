/*
 * Tests the edit screen through its fields and buttons, with the business data faked and photo
 * uploads under the test's control. Most attention goes to timing: a Save that must wait for a
 * picture, a picture that fails, and a second Save pressed while the first still waits. The rest
 * checks when listings hear of a change and what becomes of opening hours with several labels.
 * Uploads are held open by a promise whose resolver the test calls when it is ready.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { onListingChange } from '@/data/events/listing-changes';
import { fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

jest.mock('@/data/business/business-photos');
// The picker returns one picture at once, so a press on the logo button leads straight to an
// upload.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ canceled: false, assets: [{ uri: 'file:///logo' }] }),
}));

/**
 * Presses Save while the logo is still uploading, checks that nothing was sent, then ends the
 * upload with `url`; null stands for a failed one.
 */
async function saveWhileUploading(url: string | null) {
  const { update } = fakeBusinesses();
  const onDone = jest.fn();
  // Replaced when the promise below is made, as its executor runs at once. Calling it later
  // settles the upload.
  let arrive = () => {};
  jest
    .mocked(uploadBusinessPhoto)
    .mockReturnValue(new Promise((resolve) => (arrive = () => resolve(url))));
  render(<BusinessEditScreen businessId="shed" onDone={onDone} />, { member: 'ann' });
  await screen.findByTestId('edit-name');
  await act(async () => fireEvent.press(screen.getByTestId('edit-logo')));
  fireEvent.changeText(screen.getByTestId('edit-hours'), ' Late ');
  // `void` drops whatever the press returns. Were that the promise of the save, `act` would wait
  // for it, and it can't end before `arrive` is called.
  await act(async () => void fireEvent.press(screen.getByTestId('edit-save')));
  expect(update).not.toHaveBeenCalled();
  await act(async () => arrive());
  return { update, onDone };
}

test('Save waits for a picture that is on its way', async () => {
  const { update, onDone } = await saveWhileUploading('https://pictures.example/logo.jpg');
  // ' Late ' is trimmed and, being a line without labels, filed under 'Hours'. The untouched
  // phone, empty in the form, goes out as null.
  expect(update.mock.lastCall[1]).toMatchObject({
    logoUrl: 'https://pictures.example/logo.jpg',
    hours: { Hours: 'Late' },
    phone: null,
  });
  expect(onDone).toHaveBeenCalled();
});

test('the screen stays to say that this picture failed', async () => {
  const { onDone } = await saveWhileUploading(null);
  expect(screen.getByTestId('edit-problem')).toHaveTextContent(/couldn’t be uploaded/);
  expect(onDone).not.toHaveBeenCalled();
});

test.each([
  ['another field', { description: 'Open late' }, { description: 'Open late', phone: '555 0100' }],
  ['the same field', { phone: '555 0199' }, { description: null, phone: '555 0199' }],
])('a Save that waits for its picture undoes no later one of %s', async (_, later, outcome) => {
  // This one object plays the stored record: each update is written into it, and each reading gets
  // a copy, so an open form can't change along with it.
  const { business } = sampleDashboard();
  const { dashboard, update } = fakeBusinesses();
  dashboard.mockImplementation(async () => ok(sampleDashboard({ business: { ...business } })));
  update.mockImplementation(async (_id, fields) => ok(Object.assign(business, fields)));
  let arrive = () => {};
  jest
    .mocked(uploadBusinessPhoto)
    .mockReturnValue(new Promise((resolve) => (arrive = () => resolve('new-logo'))));

  // Opens the screen, types, presses and leaves, which lets two visits overlap one pending upload.
  async function edit(changes: object, press: string[]) {
    const view = render(<BusinessEditScreen businessId="shed" onDone={() => {}} />, {
      member: 'ann',
    });
    await screen.findByTestId('edit-name');
    for (const [field, text] of Object.entries(changes))
      fireEvent.changeText(screen.getByTestId(`edit-${field}`), text);
    for (const id of press) await act(async () => void fireEvent.press(screen.getByTestId(id)));
    view.unmount();
  }
  // The first visit leaves '555 0100' waiting for its logo. When the second types '555 0199', that
  // must remain at the end; when it types a description instead, both fields must be there.
  await edit({ phone: '555 0100' }, ['edit-logo', 'edit-save']);
  await edit(later, ['edit-save']);
  await act(async () => arrive());
  expect(business).toMatchObject({ logoUrl: 'new-logo', ...outcome });
});

test('cards follow a new name, once it is saved', async () => {
  const { update } = fakeBusinesses();
  const hear = jest.fn();
  const stop = onListingChange(hear);
  render(<BusinessEditScreen businessId="shed" onDone={() => {}} />, { member: 'ann' });
  fireEvent.changeText(await screen.findByTestId('edit-name'), 'The Net Shed');
  const save = () => act(async () => fireEvent.press(screen.getByTestId('edit-save')));
  // Refuses the first Save alone, so the second press gets the fake's usual answer and the one
  // announcement must come from it.
  update.mockResolvedValueOnce(refused('network'));
  await save();
  expect(hear).not.toHaveBeenCalled();
  await save();
  expect(hear).toHaveBeenCalledTimes(1);
  stop();
});

const LABELLED = { 'Mon–Fri': '9–5', Sat: '10–2' };

// Changing the phone leaves both labels in place. A new line replaces them with the single label
// 'Hours', and an emptied line gives null.
test.each([
  ['phone', '555 0100', LABELLED],
  ['hours', 'Daily 9–5', { Hours: 'Daily 9–5' }],
  ['hours', '', null],
])('hours under several labels, after the %s became %j', async (field, text, hours) => {
  const business = { ...sampleDashboard().business, hours: LABELLED };
  const { update } = fakeBusinesses(sampleDashboard({ business }));
  render(<BusinessEditScreen businessId="shed" onDone={() => {}} />, { member: 'ann' });
  fireEvent.changeText(await screen.findByTestId(`edit-${field}`), text);
  await act(async () => fireEvent.press(screen.getByTestId('edit-save')));
  expect(update.mock.lastCall[1].hours).toEqual(hours);
});

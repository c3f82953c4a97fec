/*
 * Covers the My Beacons page and the work queue with the same three Beacons. The page tests drive
 * it through a repository whose answers change between calls: a failure and then a list, or a list
 * that gains a row on reload. The queue is rendered directly, since it takes its list as a prop.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BeaconWorkQueue } from '@/beacon/mine/BeaconWorkQueue';
import { MyBeaconsScreen } from '@/beacon/mine/MyBeaconsScreen';
import { type BeaconRepository, type MyBeacon } from '@/data/beacons/beacon-repository';
import { fakeBeacons } from '@test/fake-beacons';
import { render } from '@test/render';

/**
 * Falls on the evening of March 7 in the time zone of the expected texts, so a row that used the
 * UTC day would show March 8 and fail.
 */
const createdAt = '2026-03-08T01:05:00Z';
/**
 * One Beacon for each kind of row: typed and confirmed, a status word the app does not know, and
 * an unusable photo whose creation time is no date.
 */
const BEACONS: MyBeacon[] = [
  { id: 'typed', captureMode: 'typed', createdAt, status: 'confirmed' },
  { id: 'new', captureMode: 'camera', createdAt, status: 'a-new-word' },
  { id: 'blurred', captureMode: 'library', createdAt: 'never', status: 'unusable' },
];

const row = (id: string) => screen.getByTestId(`my-beacon-${id}`);

test('lists every Vedude after a retry, and opens those that are of use', async () => {
  const onOpen = jest.fn();
  const repository = {
    listMine: jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(BEACONS),
    // Gives the typed row its event, day and place, which the list entry itself does not hold.
    readBeacon: async () => ({
      confirmed: { event: 'Open Mic', date: '2026-03-14', place: 'Pier' },
    }),
    // Stays pending, so no photo arrives while the rows are being checked.
    photoSource: () => new Promise(() => {}),
  } as unknown as BeaconRepository;
  render(
    <MyBeaconsScreen
      onBack={jest.fn()}
      onOpenBeacon={onOpen}
      reloadToken={0}
      repository={repository}
    />,
    { member: 'ana' },
  );
  const retry = await screen.findByTestId('my-beacons-retry');
  // The first listing was rejected; this press makes the second call, which resolves. Awaiting act
  // lets the new rows render before they are read.
  await act(async () => fireEvent.press(retry));

  expect(row('typed')).toHaveTextContent(
    /Open MicSaturday, March 14, 2026 · PierSubmittedAdded Mar 7$/,
  );
  expect(row('new')).toHaveTextContent('Photo takenReceivedSpotted Mar 7, 7:05 PM');
  expect(row('blurred')).toHaveTextContent('Photo chosenCouldn’t use this photo');
  for (const { id } of BEACONS) fireEvent.press(row(id));
  // All three rows are pressed, but the unusable one makes no call. Only the typed one passes a
  // second argument.
  expect(onOpen.mock.calls).toEqual([['typed', { typed: true }], ['new']]);
});

test('asks for a photo once its row is near the view, and never again', async () => {
  const repository = fakeBeacons();
  // Every entry is a copy of the camera Beacon, since typed ones have no photo to ask for.
  const listed = Array.from({ length: 80 }, (_, row) => ({ ...BEACONS[1]!, id: `${row}` }));
  repository.listMine.mockResolvedValue(listed);
  const page = (reloadToken: number) => (
    <MyBeaconsScreen
      onBack={jest.fn()}
      onOpenBeacon={jest.fn()}
      reloadToken={reloadToken}
      repository={repository}
    />
  );
  const { rerender } = render(page(0), { member: 'ana' });
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('my-beacons-history'), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 390, height: 9000 },
        layoutMeasurement: { width: 390, height: 800 },
      },
    });
  // Ids are the row numbers as text, so the calls can be counted as numbers.
  const asked = () => repository.photoSource.mock.calls.map(([id]) => Number(id));
  const photo = (row: number) => screen.queryByTestId(`beacon-thumbnail-image-${row}`);

  await screen.findByTestId('beacon-thumbnail-image-0');
  // The last row is drawn with its thumbnail square, but its image has not been asked for.
  expect(photo(79)).toBeNull();
  expect(screen.getByTestId('beacon-thumbnail-79')).toBeOnTheScreen();
  // (8200 + 1600) / 90 is about 108, past all 80 rows, so every remaining photo is asked for.
  await act(async () => scrollTo(8200));
  expect(photo(79)).toBeOnTheScreen();

  // Back at the top only rows up to 17 count as near. The reload then puts a new row first, which
  // moves each old one down by one place.
  await act(async () => scrollTo(0));
  repository.listMine.mockResolvedValue([{ ...BEACONS[1]!, id: '80' }, ...listed]);
  await act(async () => rerender(page(1)));
  expect(photo(79)).toBeOnTheScreen();
  // 80 old photos and one new make 81 ids. The same number of calls proves that neither scrolling
  // back nor reloading asked for a photo twice.
  expect(new Set(asked()).size).toBe(81);
  expect(asked()).toHaveLength(81);
});

test('the work queue holds only what is on its way, and keeps it through a failure', () => {
  // Failed is set along with a list, so the one unfinished row stays and the failure text does not
  // appear.
  render(<BeaconWorkQueue beacons={BEACONS} failed />);
  expect(screen.getAllByTestId(/^my-beacon-title-/)).toHaveLength(1);
  expect(screen.queryByTestId('my-beacons-failed')).toBeNull();
});

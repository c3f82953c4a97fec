/*
 * Checks which picture the evidence view shows as the stored photo loads, fails or is not wanted.
 * Load and error events are fired by hand, since no real image is decoded in a test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { BeaconEvidencePhoto } from '@/beacon/photo/BeaconEvidencePhoto';
import { fakeBeacons } from '@test/fake-beacons';
import { render } from '@test/render';

const COPY = { uri: 'file:flyer.jpg', aspect: 0.75 };
/**
 * Hidden elements are included because the phone's copy is hidden from screen readers once the
 * stored photo has a source. Without this the query would miss it.
 */
const part = (name: string) =>
  screen.queryByTestId(`beacon-evidence-${name}`, { includeHiddenElements: true });

it('shows the phone’s copy until the stored photo has loaded, and never the one before', async () => {
  const beacons = fakeBeacons();
  const { rerender } = render(
    <BeaconEvidencePhoto localPreview={COPY} repository={beacons} submissionId="a" />,
  );
  // Lets the photo source resolve, so both pictures are now mounted, yet only one may carry the
  // label.
  await act(async () => {});
  expect(part('local')).not.toBeNull();
  expect(screen.getAllByLabelText('The photo you sent')).toHaveLength(1);
  fireEvent(part('image')!, 'load', { nativeEvent: { source: { width: 3, height: 4 } } });
  expect(part('local')).toBeNull();

  beacons.photoSource.mockRejectedValue(new Error('needs-account'));
  // Another Beacon without a copy: the old image must go at once, before the rejected request is
  // known.
  rerender(<BeaconEvidencePhoto repository={beacons} submissionId="b" />);
  expect(part('image')).toBeNull();
  expect(part('loading')).not.toBeNull();
  expect(await screen.findByTestId('beacon-evidence-unavailable')).toBeVisible();
});

it('fetches nothing when told not to, and is empty once the copy fails', () => {
  const beacons = fakeBeacons();
  render(
    <BeaconEvidencePhoto
      loadOriginal={false}
      localPreview={COPY}
      repository={beacons}
      submissionId="a"
    />,
  );
  // With no stored photo to wait for, losing the copy leaves nothing to draw.
  fireEvent(part('local')!, 'error', { nativeEvent: { error: 'gone' } });
  expect(screen.queryByTestId('beacon-evidence')).toBeNull();
  expect(beacons.photoSource).not.toHaveBeenCalled();
});

/*
 * Draws the member's full list of Beacons, or a note in its place while the list is loading, has
 * failed or is empty. The history and the scroll window both come from the caller. The window
 * decides which rows are near enough to the view to ask for their photos; typed Beacons get a
 * plain tile and need no repository.
 */
import { StyleSheet, View } from 'react-native';

import { BeaconRow, type OpenBeacon } from '@/beacon/mine/BeaconRow';
import { BeaconDetailsTile } from '@/beacon/photo/BeaconDetailsTile';
import { BeaconThumbnail } from '@/beacon/photo/BeaconThumbnail';
import { type BeaconHistory } from '@/beacon/useBeaconHistory';
import { type ListWindow } from '@/cards/list/list-layout';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { TextLink } from '@/design/buttons/TextLink';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { Spacing } from '@/design/tokens';

/** With the gap to the next: the photo’s square, the padding around it and the border. */
const LEAST_ROW_HEIGHT = 90;

interface MyBeaconsHistoryProps {
  history: BeaconHistory;
  repository: BeaconRepository;
  onOpen: OpenBeacon;
  /** Rows that are far from it leave their photos for later. */
  window: ListWindow;
}

export function MyBeaconsHistory({ history, repository, onOpen, window }: MyBeaconsHistoryProps) {
  const { beacons, failed, identities, refresh } = history;
  // Counts the rows down to one screen height below the view. Dividing by the least height errs
  // towards too many, never too few, when rows are taller. At offset 0 with a height of 800 it is
  // 1600 / 90, about 17.8, so rows 0 to 17 are near.
  const rowsNear = (window.offset + 2 * window.height) / LEAST_ROW_HEIGHT;

  // A failure takes the whole page only while there is no list. With rows to show, it is not
  // mentioned.
  if (!beacons && failed) {
    return (
      <View>
        <PageNote
          testID="my-beacons-failed"
          text="Your Beacons couldn't load just now. Check your connection and try again."
        />
        <TextLink label="Try again" onPress={refresh} testID="my-beacons-retry" />
      </View>
    );
  }
  // Null without a failure means still loading, and has to be ruled out before the length is read.
  if (!beacons) return <Loading label="Loading your Beacons" testID="my-beacons-loading" />;
  if (beacons.length === 0) {
    return (
      <PageNote
        testID="my-beacons-empty"
        text="No Beacons yet. When you spot a flyer for something Saltmere is missing, drop a Vedude."
      />
    );
  }
  return (
    <View style={styles.list} testID="my-beacons-history">
      {beacons.map((beacon, row) => (
        <BeaconRow
          beacon={beacon}
          identity={identities.get(beacon.id) ?? null}
          key={beacon.id}
          onOpen={onOpen}
          thumbnail={
            beacon.captureMode === 'typed' ? (
              <BeaconDetailsTile submissionId={beacon.id} />
            ) : (
              <BeaconThumbnail
                isNear={row < rowsNear}
                repository={repository}
                submissionId={beacon.id}
              />
            )
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Spacing.two } });

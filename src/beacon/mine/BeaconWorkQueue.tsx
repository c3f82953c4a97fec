/*
 * Shows the Beacons whose status counts as in progress, with an optional link to the full list
 * below them. The caller loads the list and passes it in, so nothing here fetches or keeps state.
 * Each part has its own condition: with nothing in progress, no failure to report and no link
 * handler, only the empty container is drawn.
 */
import { StyleSheet, View } from 'react-native';

import { isInProgress } from '@/beacon/lifecycle';
import { BeaconRow, type OpenBeacon } from '@/beacon/mine/BeaconRow';
import { type BeaconIdentities } from '@/beacon/useBeaconHistory';
import { type MyBeacon } from '@/data/beacons/beacon-repository';
import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface BeaconWorkQueueProps {
  beacons: readonly MyBeacon[] | null;
  failed: boolean;
  identities?: BeaconIdentities;
  onOpen?: OpenBeacon;
  /**
   * Left out, the link is not drawn at all.
   */
  onViewAll?: () => void;
}

/** The Beacons that are still being read, or wait for the member. */
export function BeaconWorkQueue(props: BeaconWorkQueueProps) {
  const { beacons, failed, identities, onOpen, onViewAll } = props;
  // A null list gives no rows rather than an error. The failure text tests for null itself, so a
  // failure over a list that is already there keeps its rows and says nothing.
  const inProgress = beacons?.filter(({ status }) => isInProgress(status)) ?? [];

  return (
    <View style={styles.list} testID="beacon-work-queue">
      {failed && !beacons ? (
        <Text color="textMuted" testID="my-beacons-failed" type="body">
          {"Your Beacons couldn't load just now."}
        </Text>
      ) : null}
      {inProgress.length > 0 ? (
        <View style={styles.list} testID="my-beacons">
          <Text accessibilityRole="header" type="heading">
            In progress
          </Text>
          {inProgress.map((beacon) => (
            <BeaconRow
              beacon={beacon}
              identity={identities?.get(beacon.id) ?? null}
              key={beacon.id}
              onOpen={onOpen}
            />
          ))}
        </View>
      ) : null}
      {onViewAll ? (
        <TextLink
          accessibilityHint="Opens every Vedude you've dropped, in Account"
          label="View My Beacons →"
          onPress={onViewAll}
          testID="beacon-view-my-beacons"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Spacing.two } });

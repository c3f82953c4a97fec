/*
 * Lays out a performer's page: identity and site link in the masthead, then the video, the dates
 * and a note on how dates are checked. `usePerformerAppearances` turns the key into a catalog
 * entry and a load state; the entry feeds the masthead and video, and the state goes on to
 * `Appearances`. A failed read therefore costs only the dates, while a key the catalog lacks
 * replaces the whole body with a notice.
 */
import { StyleSheet, View } from 'react-native';

import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { EmptyState } from '@/design/notices/EmptyState';
import { Text } from '@/design/Text';
import { officialSiteOf } from '@/performers/catalog/official-site';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { OfficialSiteLink } from '@/performers/OfficialSiteLink';
import { Appearances } from '@/performers/page/Appearances';
import { usePerformerAppearances } from '@/performers/page/usePerformerAppearances';
import { PerformerVideo } from '@/performers/preview/PerformancePreview';
import { PERFORMER_LABEL } from '@/performers/preview/performer-words';

export const APPEARANCES_NOTE =
  "Saltmere lists only dates it has checked against the act's own site, label, venue or ticketing.";

interface PerformerScreenProps {
  /**
   * Undefined is allowed and ends in "Performer not found", as an unknown key does.
   */
  performerKey: string | undefined;
  fromEventId?: string;
  onOpenEvent?: (eventId: string) => void;
  onBack: () => void;
  /**
   * A changed value makes the page read its dates again, without the pull-to-refresh sign.
   */
  refocusToken?: number;
}

/** An act: its site, its video and its dates. */
export function PerformerScreen({
  performerKey,
  fromEventId,
  onOpenEvent,
  onBack,
  refocusToken,
}: PerformerScreenProps) {
  const state = usePerformerAppearances(performerKey, { refocusToken });
  // "unknown" is the one status without a performer. While loading or after a failure the entry is
  // there, so masthead and video do not wait for the read.
  const entry = state.status === 'unknown' ? null : state.performer;
  return (
    <DestinationPage
      bodyStyle={entry?.youtube && styles.aboveVideo}
      ground="background"
      masthead={
        <DestinationMasthead onBack={onBack}>
          {entry && <PerformerIdentity entry={entry} key={entry.key} />}
        </DestinationMasthead>
      }
      onRefresh={state.retry}
      refreshing={state.status === 'listed' && state.refreshing}
      testID="performer-screen"
    >
      {entry ? (
        <>
          <PerformerVideo performer={entry} />
          <Appearances fromEventId={fromEventId} onOpenEvent={onOpenEvent} state={state} />
          <Text color="textMuted" testID="performer-note" type="meta">
            {APPEARANCES_NOTE}
          </Text>
        </>
      ) : (
        <EmptyState
          body="This link may be out of date."
          testID="performer-unknown"
          title="Performer not found"
        />
      )}
    </DestinationPage>
  );
}

/**
 * Keyed by the entry where it is used, so another performer gets a fresh link without the last
 * one's failure text.
 */
function PerformerIdentity({ entry }: { entry: PerformerMediaEntry }) {
  // Null for a missing or unsuitable address; the name then stands without a link.
  const site = officialSiteOf(entry.officialSiteUrl);
  return (
    <View testID="performer-identity">
      <Text color="onAnchorMuted" style={styles.kicker} type="label">
        {PERFORMER_LABEL}
      </Text>
      <Text accessibilityRole="header" color="onAnchor" style={styles.name} type="title">
        {entry.performer}
      </Text>
      {site && (
        <OfficialSiteLink
          ground="masthead"
          name="performer"
          performer={entry.performer}
          site={site}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The preview brings its own space above.
  aboveVideo: { paddingTop: 0 },
  kicker: { textTransform: 'uppercase' },
  name: { lineHeight: 32 },
});

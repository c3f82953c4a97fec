/*
 * Lays out the parts of a destination screen for viewing together: mastheads, headings, empty
 * states, notices, links and loading shapes. The parts are put together as a screen would do it,
 * with titles and lines inside a masthead and skeletons inside a placeholder. Texts are fixed and
 * handlers do nothing, so the page needs no data.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { TextLink } from '@/design/buttons/TextLink';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { CALENDAR_ICON, OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { Specimen } from '@/design/kit/Specimen';
import { EmptyState } from '@/design/notices/EmptyState';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { icon } from '@/design/symbol-names';

const nothing = () => {};
/**
 * Given to the mastheads in place of the device's own insets. They stand in the middle of a page
 * here, not under a status bar, so anything in them that reads the insets gets zero on every side.
 */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
const MOON = icon('moon.stars', 'nights_stay');

/**
 * The first masthead is in the regular form and the other two are compact. The second has a title
 * meant to wrap, so the icon can be seen beside two lines, and a control below. The third has a
 * band block where its title would be, as while loading. Between them the empty states show both
 * ends: one with a body and all its actions, one with only a mark and a title. The notices do
 * likewise.
 */
export function DestinationSamples() {
  // LoadingPlaceholder hides its children from screen readers, so its label is all that is heard
  // of the last sample. It also spaces the heading block from the list, which is why neither is
  // given a margin.
  return (
    <>
      <Specimen ground="workspace" title="Mastheads">
        <SafeAreaInsetsContext value={NO_INSETS}>
          <DestinationMasthead onBack={nothing}>
            <MastheadTitle icon={MOON}>Tonight</MastheadTitle>
            <MastheadLine>12 events from Waveland to Ocean Springs</MastheadLine>
          </DestinationMasthead>
          <DestinationMasthead
            compact
            controls={<SecondaryButton label="Change the day" onPress={nothing} tone="anchor" />}
            onBack={nothing}
          >
            <MastheadTitle icon={MOON}>A long title that needs a second line</MastheadTitle>
            <MastheadLine>Friday to Sunday</MastheadLine>
          </DestinationMasthead>
          <DestinationMasthead compact onBack={nothing}>
            <SkeletonBlock height={22} tone="band" width="60%" />
          </DestinationMasthead>
        </SafeAreaInsetsContext>
      </Specimen>
      <Specimen ground="workspace" title="Headings">
        <SectionHeading title="On the water" />
        <SectionHeading subtitle="Within a short drive" title="Nearby" />
        <GroupHeading aside="3 events" icon={MOON} label="Tonight" />
        <GroupHeading label="Saturday, June 6" />
      </Specimen>
      <Specimen ground="workspace" title="Empty states">
        <EmptyState
          actions={[
            { label: 'Show every category', onPress: nothing },
            { label: 'See tomorrow', onPress: nothing },
          ]}
          body="The coast is quiet for now. New events arrive every day."
          onWorkspace
          primary={{ label: 'Find something else', onPress: nothing }}
          title="Nothing on tonight"
        />
        <EmptyState mark={<Text style={styles.mark}>🎣</Text>} title="Gone fishing" />
      </Specimen>
      <Specimen ground="workspace" title="Notices and links">
        <InlineNotice
          action={{ label: 'Try again', onPress: nothing }}
          body="Check your connection. What you see may be out of date."
          icon={OFFLINE_ICON}
          onWorkspace
          title="Couldn’t load the weather"
        />
        <InlineNotice body="Nothing on this Tuesday yet." icon={CALENDAR_ICON} />
        <View>
          <TextLink label="A link on the workspace" onPress={nothing} onWorkspace />
          <TextLink centered label="A link on a page, centred" onPress={nothing} />
        </View>
      </Specimen>
      <Specimen ground="workspace" title="Loading">
        <LoadingPlaceholder accessibilityLabel="Loading events">
          <SkeletonBlock height={18} width="50%" />
          <RowListSkeleton />
        </LoadingPlaceholder>
      </Specimen>
    </>
  );
}

/**
 * The line is taller than the emoji's font size, which leaves room for the glyph so its top isn't
 * cut off.
 */
const styles = StyleSheet.create({ mark: { fontSize: 44, lineHeight: 56 } });

/*
 * Shows whole account pages in small frames, then the notices, buttons and card that form pages
 * are built from. Each group goes through `Specimen`, which mounts it once in light and once in
 * dark. The same card serves as the body of the sample page and as a part by itself. Nothing here
 * acts: the handlers are all one empty function.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { AccountPage } from '@/design/AccountPage';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { PillButton } from '@/design/buttons/PillButton';
import { QuietButton } from '@/design/buttons/QuietButton';
import { Specimen } from '@/design/kit/Specimen';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * One shared handler that does nothing, so that pressing a sample changes no state.
 */
const nothing = () => {};
/**
 * The sample pages stand in the middle of a scrolled page, not at the phone's edges. Whatever
 * reads its insets from the context gets zero there instead of the room kept for a notch or a home
 * bar.
 */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

export function PageSamples() {
  return (
    <>
      <Specimen title="Account page">
        <SafeAreaInsetsContext value={NO_INSETS}>
          <View style={styles.screen}>
            <AccountPage
              backLabel="Account"
              headerAccessory={<HarborBadge size={44} />}
              onBack={nothing}
              subtitle="Two events this week"
              title="Going"
            >
              <CardOfParts />
            </AccountPage>
          </View>
          <View style={styles.shortScreen}>
            <AccountPage backLabel="Account" title="Only a title" />
          </View>
        </SafeAreaInsetsContext>
      </Specimen>
      <Specimen title="Parts of form pages">
        <Notice
          text="That didn’t go through. Check your connection and try again."
          tone="problem"
        />
        <Notice text="Your page is connected. New events arrive within the hour." tone="info" />
        <View style={partStyles.buttonRow}>
          <PillButton label="Primary" onPress={nothing} primary />
          <PillButton busy label="Busy" onPress={nothing} primary />
          <PillButton disabled label="Disabled" onPress={nothing} primary />
          <PillButton label="Secondary" onPress={nothing} />
          <PillButton busy label="Busy" onPress={nothing} />
          <PillButton disabled label="Disabled" onPress={nothing} />
          <QuietButton label="Quiet" onPress={nothing} />
          <QuietButton busy label="Busy" onPress={nothing} />
          <QuietButton disabled label="Disabled" onPress={nothing} />
        </View>
        <CardOfParts />
      </Specimen>
    </>
  );
}

/**
 * A component of its own, so that its colours are read where it is mounted, inside a panel's
 * colour scheme. Read in `PageSamples`, above both panels, they would be the same in light and
 * dark.
 */
function CardOfParts() {
  const colors = useSaltmereColors();
  return (
    <Card>
      <SectionHeading>Needs a detail</SectionHeading>
      <View style={partStyles.stack}>
        <Text style={[partStyles.strong, { color: colors.text }]}>Shrimp boil on the pier</Text>
        <Text style={[partStyles.body, { color: colors.text }]}>When does it begin?</Text>
        <Text style={[partStyles.small, { color: colors.textMuted }]}>Saturday, Bay St. Louis</Text>
      </View>
      <View style={partStyles.buttonRow}>
        <PillButton label="Add the time" onPress={nothing} primary />
        <QuietButton label="Not now" onPress={nothing} />
      </View>
    </Card>
  );
}

/**
 * The fixed heights give each sample page a small screen to fill, and the clipping cuts what is
 * taller and keeps the corners round. The short one, at 72, has room for little more than a
 * header.
 */
const styles = StyleSheet.create({
  screen: { height: 380, borderRadius: SaltmereRadius.tile, overflow: 'hidden' },
  shortScreen: { height: 72, borderRadius: SaltmereRadius.tile, overflow: 'hidden' },
});

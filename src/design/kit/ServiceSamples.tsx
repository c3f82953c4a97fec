import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '@/design/Button';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { announce } from '@/platform/announcements';
import { choose, confirm, notify } from '@/platform/dialogs';
import { openUrl } from '@/platform/links';
import { shareText } from '@/platform/share';

const SERVICES: Record<string, () => Promise<unknown>> = {
  Confirm: () =>
    confirm({
      title: 'Take this note down?',
      message: 'Nobody will see it any more, and it can’t be brought back.',
      confirmLabel: 'Take Down',
    }),
  Choose: () =>
    choose({
      title: 'Spot this too',
      message: 'Send a photo showing you saw this event. It counts once Saltmere takes it in.',
      choices: [{ label: 'Take Photo' }, { label: 'Choose Photo' }],
    }),
  Notify: () => notify({ title: 'Added', message: 'The event is in your calendar.' }),
  Announce: async () => announce('Saved'),
  Share: () =>
    shareText({ title: 'Share event', message: 'Brass on the Beach\nSaturday, April 11' }),
  'Open a web page': () => openUrl('https://saltmere.example/terms'),
  'Open what runs a script': () => openUrl('javascript:alert(1)'),
};

/** The phone's services as this platform offers them, with what each answered. */
export function ServiceSamples() {
  const colors = useSaltmereColors();
  const [answer, setAnswer] = useState('');

  function use(name: string) {
    SERVICES[name]?.().then(
      (value) => setAnswer(`${name}: ${String(value)}`),
      () => setAnswer(`${name}: refused`),
    );
  }

  return (
    <View style={styles.services}>
      <Text accessibilityRole="header" style={[SaltmereType.heading, { color: colors.text }]}>
        Services of the phone
      </Text>
      {Object.keys(SERVICES).map((name) => (
        <Button key={name} label={name} onPress={() => use(name)} variant="secondary" />
      ))}
      <Text style={[SaltmereType.meta, { color: colors.textMuted }]} testID="kit-service-answer">
        {answer}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ services: { gap: Spacing.two } });

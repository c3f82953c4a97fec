/*
 * Draws one button for each entry of a table of phone services and, below them, the outcome of the
 * one that settled last. A press looks its entry up by name, calls it and waits for its promise;
 * the result or the refusal goes into the one piece of state, which starts empty.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { announce } from '@/platform/accessibility/announcements';
import { choose, confirm, notify } from '@/platform/dialogs/dialogs';
import { openUrl } from '@/platform/outside/links';
import { shareText } from '@/platform/outside/share';

/**
 * The keys are the button labels as well as the lookup names, and their order here is the order on
 * the screen.
 */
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
  // `async` makes a promise of it whatever `announce` returns, as `use` calls `then` on the
  // result.
  Announce: async () => announce('Saved'),
  Share: () =>
    shareText({ title: 'Share event', message: 'Brass on the Beach\nSaturday, April 11' }),
  'Open a web page': () => openUrl('https://saltmere.example/terms'),
  'Open what runs a script': () => openUrl('javascript:alert(1)'),
};

/** The phone's services as this platform offers them, with what each answered. */
export function ServiceSamples() {
  const [answer, setAnswer] = useState('');

  // A Confirm that resolves to `true` reads "Confirm: true", and a rejected promise reads
  // "Confirm: refused".
  function use(name: string) {
    SERVICES[name]?.().then(
      (value) => setAnswer(`${name}: ${String(value)}`),
      () => setAnswer(`${name}: refused`),
    );
  }

  return (
    <View style={styles.services}>
      <Text accessibilityRole="header" type="heading">
        Services of the phone
      </Text>
      {Object.keys(SERVICES).map((name) => (
        <Button key={name} label={name} onPress={() => use(name)} variant="secondary" />
      ))}
      <Text color="textMuted" testID="kit-service-answer" type="meta">
        {answer}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ services: { gap: Spacing.two } });

/*
 * Draws a question with its answers as radio buttons. It holds no choice of its own: the parent
 * passes the chosen word, a press hands a word back, and the mark moves once the parent passes the
 * new one. The type parameter ties all three together, so a group of reasons can’t hand back a
 * target.
 */
import { StyleSheet, View } from 'react-native';

import { type Choice } from '@/community/provenance/report-words';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface ChoiceGroupProps<Word> {
  question: string;
  choices: readonly Choice<Word>[];
  /**
   * Undefined until something has been chosen, and then no answer is checked.
   */
  chosen: Word | undefined;
  /**
   * Also called when the checked answer is pressed again, with the same word: a choice can be
   * changed here but not cleared.
   */
  onChoose: (word: Word) => void;
  /** Begins the test ids. */
  name: string;
}

/** A question and its answers, of which one can be chosen. */
export function ChoiceGroup<Word extends string>(props: ChoiceGroupProps<Word>) {
  const { question, choices, chosen, onChoose, name } = props;
  const colors = useSaltmereColors();
  return (
    <View accessibilityLabel={question} accessibilityRole="radiogroup" style={styles.group}>
      <Text type="heading">{question}</Text>
      {choices.map(({ word, title, detail }) => {
        // Words have to differ within a group. Each is the key and part of the test id, and two
        // equal ones would both show as checked.
        const checked = word === chosen;
        // The role and aria-checked tell a screen reader what ring and dot show by sight.
        return (
          <ButtonFrame
            accessibilityLabel={`${title}. ${detail}`}
            accessibilityRole="radio"
            aria-checked={checked}
            key={word}
            onPress={() => onChoose(word)}
            style={[
              styles.choice,
              {
                backgroundColor: colors.surface,
                borderColor: checked ? colors.text : colors.border,
              },
            ]}
            testID={`${name}-${word}`}
          >
            <View
              style={[styles.mark, { borderColor: checked ? colors.text : colors.fieldBorder }]}
            >
              {checked && <View style={[styles.dot, { backgroundColor: colors.text }]} />}
            </View>
            <View style={styles.words}>
              <Text style={styles.title} type="body">
                {title}
              </Text>
              <Text color="textMuted" type="meta">
                {detail}
              </Text>
            </View>
          </ButtonFrame>
        );
      })}
    </View>
  );
}

/**
 * Radii of half the width make both circles: 10 for the ring of 20, 5 for the dot of 10. The
 * ring’s border of 2 leaves 16 inside, so the centred dot has 3 on each side.
 */
const styles = StyleSheet.create({
  group: { gap: Spacing.two },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 10,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  words: { flex: 1 },
  title: { fontWeight: '600' },
});

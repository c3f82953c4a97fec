/*
 * Draws the score between an up and a down arrow. Both arrows share one component that reads its
 * vote, label and colors from a table. The control holds no state: it shows the vote on the
 * comment it is given and reports the vote that a press would lead to.
 */
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import {
  scoreLabel,
  voteDownLabel,
  voteUpLabel,
} from '@/community/conversation/conversation-words';
import { type EventComment, type Vote } from '@/data/community/event-comment';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface VoteControlProps {
  comment: EventComment;
  busy: boolean;
  /**
   * Receives the vote that should stand afterwards, not the arrow pressed; 0 takes the vote back.
   */
  onVote: (vote: Vote) => void;
}

const ARROWS = {
  up: { vote: 1, label: voteUpLabel, ground: 'accentSurface', ink: 'onAccentSurface' },
  down: { vote: -1, label: voteDownLabel, ground: 'anchorSurface', ink: 'onAnchor' },
} as const;

/**
 * Keyed by the member's own vote, not by the score: a score of 7 that the member voted down still
 * takes the color for -1.
 */
const SCORE_COLORS = { 1: 'accentText', 0: 'textMuted', [-1]: 'text' } as const;

export function VoteControl(props: VoteControlProps) {
  const { id, score, myVote } = props.comment;
  // A null score removes the arrows as well, whereas a score of 0 is shown as a number.
  if (score === null) return null;
  return (
    <View style={styles.control} testID={`community-vote-${id}`}>
      <Arrow {...props} way="up" />
      <Text
        accessibilityLabel={scoreLabel(score)}
        color={SCORE_COLORS[myVote ?? 0]}
        style={styles.score}
        testID={`community-score-${id}`}
        type="label"
      >
        {score}
      </Text>
      <Arrow {...props} way="down" />
    </View>
  );
}

function Arrow({ comment, busy, onVote, way }: VoteControlProps & { way: keyof typeof ARROWS }) {
  const colors = useSaltmereColors();
  const { vote, label, ground, ink } = ARROWS[way];
  // Null and 0 match neither arrow, so a note without a vote has none selected.
  const selected = comment.myVote === vote;
  // Pressing up with no vote sends 1, and pressing it again sends 0. Pressing down while up is
  // selected goes straight to -1. The member's own note is disabled and faint; a vote under way
  // disables the arrows without fading them, so they do not flicker.
  return (
    <ButtonFrame
      accessibilityLabel={label(selected)}
      disabled={comment.isMine || busy}
      hitSlop={6}
      onPress={() => onVote(selected ? 0 : vote)}
      selected={selected}
      style={[
        styles.arrow,
        selected && { backgroundColor: colors[ground], borderColor: colors[ink], borderWidth: 1 },
        comment.isMine && styles.faint,
      ]}
      testID={`community-vote-${way}-${comment.id}`}
    >
      <SymbolIcon
        color={colors[selected ? ink : 'textMuted']}
        names={COMMUNITY_ICONS[way]}
        size={17}
        weight="semibold"
      />
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', marginLeft: -6 },
  arrow: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faint: { opacity: 0.35 },
  score: { minWidth: 22, textAlign: 'center' },
});

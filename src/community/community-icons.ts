/*
 * Pairs an SF Symbols name with a Material one for each sign in the community views, so that views
 * ask by meaning.
 */
import { icon } from '@/design/symbol-names';

/**
 * The arrows for up and upvoted differ in the first name only; the second is the same for both.
 */
export const COMMUNITY_ICONS = {
  forum: icon('bubble.left.and.bubble.right.fill', 'forum'),
  microphone: icon('music.mic', 'mic'),
  reply: icon('arrowshape.turn.up.left.fill', 'reply'),
  answers: icon('arrow.turn.down.right', 'subdirectory_arrow_right'),
  more: icon('ellipsis', 'more_horiz'),
  up: icon('arrow.up', 'arrow_upward'),
  down: icon('arrow.down', 'arrow_downward'),
  upvoted: icon('arrow.up.circle.fill', 'arrow_upward'),
  person: icon('person.fill', 'person'),
  people: icon('person.2.fill', 'group'),
  newPerson: icon('person.badge.plus', 'person_add'),
  hand: icon('hand.raised.fill', 'pan_tool'),
  yes: icon('checkmark', 'check'),
  no: icon('xmark', 'close'),
  confirmed: icon('checkmark.circle.fill', 'check_circle'),
  doubted: icon('questionmark.circle.fill', 'help'),
};

/*
 * Shows a member's Vaduvodus in sections, with links to the draft on this phone and to what was
 * shared with them. The list is read first, together with the marks kept on the phone, and a
 * second load then adds what needs attention to rows that are already there. ListStanding speaks
 * for the cases without a list, while the links stay above it in every case.
 */
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { useContributionCapabilities } from '@/auth/useContributionCapabilities';
import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type ContributionCapabilities } from '@/data/community/contribution-capabilities';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { AccountPage } from '@/design/AccountPage';
import { TextLink } from '@/design/buttons/TextLink';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { EmptyState } from '@/design/notices/EmptyState';
import { partStyles } from '@/design/parts/part-styles';
import { RowList } from '@/design/RowList';
import { Spacing } from '@/design/tokens';
import { useOptionalNow } from '@/shell/now';
import { MY_VADUVODUS_LABEL } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { readAttention } from '@/vaduvodu/lists/attention';
import {
  MY_VADUVODUS_EMPTY_BODY,
  MY_VADUVODUS_LOAD_FAILED,
  MY_VADUVODUS_NEEDS_ACCOUNT,
  MY_VADUVODUS_SIGNED_OUT,
  MY_VADUVODUS_SUBTITLE,
  MY_VADUVODUS_UNAVAILABLE,
  SHARED_HINT,
  SHARED_TITLE,
  yourVaduvoduLinkLabel,
} from '@/vaduvodu/lists/list-words';
import { ListStanding } from '@/vaduvodu/lists/ListStanding';
import { groupMyVaduvodus } from '@/vaduvodu/lists/sections';
import { StatusTag } from '@/vaduvodu/lists/StatusTag';
import { VaduvoduRow } from '@/vaduvodu/lists/VaduvoduRow';
import { readVaduvoduSharedMarks } from '@/vaduvodu/sending/shared-marks';
import { useOutcomeLoad } from '@/vaduvodu/useOutcomeLoad';
import { useVaduvoduRepository } from '@/vaduvodu/useVaduvoduRepository';
import { statusLabel } from '@/vaduvodu/vaduvodu-words';

/**
 * One text for each case that ListStanding and LoadProblem tell apart.
 */
const WORDS = {
  signedOut: MY_VADUVODUS_SIGNED_OUT,
  unavailable: MY_VADUVODUS_UNAVAILABLE,
  failed: MY_VADUVODUS_LOAD_FAILED,
  needsAccount: MY_VADUVODUS_NEEDS_ACCOUNT,
};

interface LinksProps {
  /**
   * Has an effect only where there is a draft as well.
   */
  onOpenDraft?: () => void;
  /**
   * Passed on to the links for a signed-in member only.
   */
  onOpenShared?: () => void;
}

interface MyVaduvodusScreenProps extends LinksProps {
  onBack?: () => void;
  /**
   * Without it the rows get no press handler.
   */
  onOpenVaduvodu?: (id: string) => void;
  /**
   * Without it the empty state has no button.
   */
  onBrowse?: () => void;
  /**
   * A new value reads the list again and is handed to the capabilities hook too. Leaving it out
   * still gives a usable key, the text 'undefined', so the list is read once.
   */
  reloadToken?: number;
  repository?: VaduvoduRepository | null;
  /**
   * Goes before the hook's answer, though the hook runs either way.
   */
  capabilities?: ContributionCapabilities;
}

/**
 * Adds the marks to whatever the backend answered, so the outcome can still be tested on the
 * result. If either read rejects, the whole load does.
 */
async function readList(repository: VaduvoduRepository) {
  // Must be awaited before the marks are read. Run side by side, the marks could miss something
  // that was still being sent, and its row would not show as shared.
  const list = await repository.listMyVaduvodus();
  // It has waited for what is being sent to a friend, and that is marked on the phone.
  return { ...list, marks: await readVaduvoduSharedMarks() };
}

export function MyVaduvodusScreen(props: MyVaduvodusScreenProps) {
  const { onBack, onOpenVaduvodu, onBrowse, onOpenDraft, onOpenShared, reloadToken } = props;
  // False while the session is being restored as well, so nothing is read until the member is
  // known.
  const isSignedIn = useAuth().status === 'signed-in';
  const now = useOptionalNow();
  const repository = useVaduvoduRepository(props.repository);
  const answered = useContributionCapabilities(reloadToken);
  const { vaduvoduInterest } = props.capabilities ?? answered;

  // Null keeps a visitor from causing a read. A member's key changes with the token.
  const key = isSignedIn ? String(reloadToken) : null;
  const load = useOutcomeLoad({ repository, key, read: readList });
  // Undefined for any other outcome, so a failure can't pass for an empty list: "No share links
  // yet" needs a listed answer of length 0.
  const list = load.answer?.outcome === 'listed' ? load.answer : undefined;
  // Owned by the list itself, so a fresh list has its attention read afresh and doesn't keep that
  // of the one before. The key stays null until there is a list and interest is allowed.
  const { value: attention } = useKeyedLoad({
    owner: list,
    key: list && vaduvoduInterest ? 'attention' : null,
    // The `!` marks hold because the key is null without a list, and a list can only have come
    // from a repository.
    read: () => readAttention(repository!, list!.vaduvodus),
  });

  // The rows don't wait for attention: until it is there, each gets undefined. `place` starts
  // again in every section, so each section has its own first row.
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      subtitle={MY_VADUVODUS_SUBTITLE}
      testID="my-vaduvodus-screen"
      title={MY_VADUVODUS_LABEL}
    >
      <Links onOpenDraft={onOpenDraft} onOpenShared={isSignedIn ? onOpenShared : undefined} />
      <ListStanding load={load} name="my-vaduvodus" words={WORDS} />
      {list?.vaduvodus.length === 0 ? (
        <EmptyState
          body={MY_VADUVODUS_EMPTY_BODY}
          mark={<VaduvoduMark active={false} size={72} tone="onLight" />}
          primary={
            onBrowse && { label: 'Browse events', onPress: onBrowse, testID: 'my-vaduvodus-browse' }
          }
          testID="my-vaduvodus-empty"
          title="No share links yet"
        />
      ) : null}
      {list?.vaduvodus.length ? (
        <View style={styles.sections} testID="my-vaduvodus-list">
          {groupMyVaduvodus(list.vaduvodus, now).map((section) => (
            <View
              key={section.key}
              style={partStyles.stack}
              testID={`my-vaduvodus-section-${section.key}`}
            >
              <GroupHeading aside={String(section.vaduvodus.length)} label={section.title} />
              <RowList>
                {section.vaduvodus.map((vaduvodu, place) => (
                  <VaduvoduRow
                    attention={attention?.get(vaduvodu.id)}
                    first={place === 0}
                    key={vaduvodu.id}
                    onPress={onOpenVaduvodu && (() => onOpenVaduvodu(vaduvodu.id))}
                    shared={list.marks.has(vaduvodu.id)}
                    vaduvodu={vaduvodu}
                  />
                ))}
              </RowList>
            </View>
          ))}
        </View>
      ) : null}
    </AccountPage>
  );
}

/**
 * The draft is kept on the phone, so its link doesn't depend on an account, unlike the one to
 * shared Vaduvodus. An empty draft keeps its link but has no tag. One with events is tagged
 * 'Draft' until a link is ready or was sent, and then as active.
 */
function Links({ onOpenDraft, onOpenShared }: LinksProps) {
  const draft = useVaduvoduDraft();
  // Without this an empty box would remain, and its negative margins would pull the neighbours
  // together.
  if (!(draft && onOpenDraft) && !onOpenShared) return null;
  return (
    <View style={styles.links} testID="my-vaduvodus-links">
      {draft && onOpenDraft ? (
        <View style={styles.draft}>
          <TextLink
            accessibilityHint="Opens the Vaduvodu you're making on this phone"
            label={yourVaduvoduLinkLabel(draft.count)}
            onPress={onOpenDraft}
            testID="my-vaduvodus-open-draft"
          />
          {draft.count > 0 ? (
            <StatusTag
              highlighted
              label={draft.ready || draft.sent ? statusLabel('active') : 'Draft'}
              testID="my-vaduvodus-draft-status"
            />
          ) : null}
        </View>
      ) : null}
      {onOpenShared ? (
        <TextLink
          accessibilityHint={SHARED_HINT}
          label={SHARED_TITLE}
          onPress={onOpenShared}
          testID="my-vaduvodus-open-shared"
        />
      ) : null}
    </View>
  );
}

/**
 * The negative margins on `links` take back part of the space above and below the row. `draft` may
 * not grow wider than the page, so its tag wraps under a long label.
 */
const styles = StyleSheet.create({
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: Spacing.three,
    marginVertical: -Spacing.two,
  },
  draft: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.two,
  },
  sections: { gap: Spacing.four },
});

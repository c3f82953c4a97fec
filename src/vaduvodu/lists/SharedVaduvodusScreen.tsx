/*
 * Shows a signed-in user the Vaduvodus that friends sent them. The screen loads the list through
 * useOutcomeLoad and hands that load to ListStanding, which gets the wording for being signed out,
 * unavailable or failed. Below that it draws an empty state or a list of rows, depending on the
 * length of the answer. Each row builds its text with the line functions from list-words, and a
 * press passes the Vaduvodu's id back to the caller.
 */
import { useAuth } from '@/auth/AuthProvider';
import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { type SharedVaduvoduSummary } from '@/data/vaduvodus/received-vaduvodu';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { AccountPage } from '@/design/AccountPage';
import { EmptyState } from '@/design/notices/EmptyState';
import { partStyles } from '@/design/parts/part-styles';
import { RowList } from '@/design/RowList';
import { Text } from '@/design/Text';
import {
  SHARED_EMPTY_BODY,
  SHARED_EMPTY_TITLE,
  SHARED_LOAD_FAILED,
  SHARED_NEEDS_ACCOUNT,
  SHARED_SIGNED_OUT,
  SHARED_SUBTITLE,
  SHARED_TITLE,
  SHARED_UNAVAILABLE,
  sharedDetailLine,
  sharedSummaryLine,
} from '@/vaduvodu/lists/list-words';
import { ListRow } from '@/vaduvodu/lists/ListRow';
import { ListStanding } from '@/vaduvodu/lists/ListStanding';
import { useSharedVaduvodusRepository } from '@/vaduvodu/sending/useSharedVaduvodusRepository';
import { useOutcomeLoad } from '@/vaduvodu/useOutcomeLoad';

const WORDS = {
  signedOut: SHARED_SIGNED_OUT,
  unavailable: SHARED_UNAVAILABLE,
  failed: SHARED_LOAD_FAILED,
  needsAccount: SHARED_NEEDS_ACCOUNT,
};

interface SharedVaduvodusScreenProps {
  onBack: () => void;
  /**
   * When this is left out, the rows get undefined as their press handler.
   */
  onOpenVaduvodu?: (id: string) => void;
  reloadToken?: number;
  repository?: SharedVaduvodusRepository | null;
}

export function SharedVaduvodusScreen(props: SharedVaduvodusScreenProps) {
  const { onBack, onOpenVaduvodu, reloadToken } = props;
  // The key is null unless the status is 'signed-in'. Otherwise it is the token as text, so going
  // from 1 to 2 changes the key from "1" to "2". A missing token gives the text "undefined", which
  // still differs from null.
  const load = useOutcomeLoad({
    repository: useSharedVaduvodusRepository(props.repository),
    key: useAuth().status === 'signed-in' ? String(reloadToken) : null,
    read: (repository) => repository.listSharedWithMe(),
  });
  // Undefined until an answer is 'listed', so a load that is running or failed shows neither the
  // list nor the empty state. An empty array does count as an answer and brings up the empty
  // state.
  const vaduvodus = load.answer?.outcome === 'listed' ? load.answer.vaduvodus : undefined;

  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      subtitle={SHARED_SUBTITLE}
      testID="shared-vaduvodus-screen"
      title={SHARED_TITLE}
    >
      <ListStanding load={load} name="shared-vaduvodus" words={WORDS} />
      {vaduvodus?.length === 0 ? (
        <EmptyState
          body={SHARED_EMPTY_BODY}
          mark={<VaduvoduMark active={false} size={72} tone="onLight" />}
          testID="shared-vaduvodus-empty"
          title={SHARED_EMPTY_TITLE}
        />
      ) : null}
      {vaduvodus?.length ? (
        <RowList testID="shared-vaduvodus-list">
          {vaduvodus.map((vaduvodu, place) => (
            <SharedRow
              first={place === 0}
              key={vaduvodu.id}
              onPress={onOpenVaduvodu && (() => onOpenVaduvodu(vaduvodu.id))}
              vaduvodu={vaduvodu}
            />
          ))}
        </RowList>
      ) : null}
    </AccountPage>
  );
}

interface SharedRowProps {
  vaduvodu: SharedVaduvoduSummary;
  first: boolean;
  onPress?: () => void;
}

/**
 * A title is optional. Without one the summary takes the strong style, so the row still has a
 * leading line.
 */
function SharedRow(row: SharedRowProps) {
  const { id, title } = row.vaduvodu;
  const summary = sharedSummaryLine(row.vaduvodu);
  return (
    <ListRow {...row} prefix="shared-vaduvodu" spoken={[title, summary]}>
      {title ? (
        <Text lines={2} style={partStyles.strong} testID={`shared-vaduvodu-title-${id}`}>
          {title}
        </Text>
      ) : null}
      <Text lines={2} style={title ? partStyles.small : partStyles.strong}>
        {summary}
      </Text>
      <Text color="textMuted" lines={1} type="meta">
        {sharedDetailLine(row.vaduvodu)}
      </Text>
    </ListRow>
  );
}

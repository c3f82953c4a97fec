/*
 * Offers what can be done with a link that has just been made: share it, copy it, send it to a
 * friend, name the plan or open it. What appears depends on whether `ready` carries an id and on
 * which handlers and repositories are at hand. Copying runs here and reports success to the draft,
 * while sharing and finishing go back to the caller. Failures to copy, send or name all end up in
 * one note in the middle of the panel.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { Button } from '@/design/buttons/Button';
import { TextLink } from '@/design/buttons/TextLink';
import { FailureNote } from '@/design/notices/FailureNote';
import { icon } from '@/design/symbol-names';
import { useFriendsRepository } from '@/friends/useFriendsRepository';
import { announce } from '@/platform/accessibility/announcements';
import { type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import {
  MY_VADUVODUS_HINT,
  OPEN_MY_VADUVODUS_LABEL,
  VADUVODU_COPY_FAILED,
  VADUVODU_COPY_LINK,
  VADUVODU_COPY_LINK_HINT,
  VADUVODU_LINK_COPIED,
  VADUVODU_LINK_CREATED,
  VADUVODU_LINK_READY,
  VADUVODU_LINK_READY_BODY,
  VADUVODU_MANAGE_NOTE,
  VADUVODU_READY_FRIEND_NOTE,
  VADUVODU_READY_OPEN_THIS,
  VADUVODU_READY_OPEN_THIS_HINT,
  VADUVODU_SHARE_LINK,
  VADUVODU_SHARE_LINK_HINT,
  VADUVODU_SHARED_STATE,
} from '@/vaduvodu/link/link-words';
import { LinkPanel, PanelCaption } from '@/vaduvodu/link/LinkPanel';
import { type MyVaduvodus } from '@/vaduvodu/link/saved-vaduvodu';
import { type SavedVaduvodu } from '@/vaduvodu/link/useSavedVaduvodu';
import { VaduvoduReadyName } from '@/vaduvodu/naming/VaduvoduReadyName';
import { SHARE_PROBLEM_TEXT } from '@/vaduvodu/owner/owner-words';
import { SendToFriend } from '@/vaduvodu/sending/SendToFriend';
import { useSharedVaduvodusRepository } from '@/vaduvodu/sending/useSharedVaduvodusRepository';
import { LIST_ICON, SHARE_ICON } from '@/vaduvodu/vaduvodu-icons';
import { copyVaduvoduLink } from '@/vaduvodu/vaduvodu-links';

const COPY_ICON = icon('doc.on.doc', 'content_copy');

/**
 * All of these are optional. Without its handler, the control for opening the list or the plan
 * isn't drawn.
 */
export interface ReadyPanelChoices {
  onOpenMyVaduvodus?: () => void;
  onOpenVaduvodu?: (vaduvoduId: string) => void;
  onOpenFriends?: () => void;
  /**
   * Both repositories pass through their hooks, and sending to a friend is offered only if both
   * hooks return one.
   */
  sharing?: SharedVaduvodusRepository | null;
  friends?: FriendsRepository | null;
  /** In place of the clipboard: false when the link did not reach it. */
  copyLink?: (url: string) => Promise<boolean>;
}

interface ReadyPanelProps extends ReadyPanelChoices {
  ready: VaduvoduReady;
  /**
   * `editable` decides whether the name can be changed. When `nameNotice` is set, it joins the
   * panel's note and the draft's title is handed to the naming part as not yet saved.
   */
  saved: SavedVaduvodu;
  reloadToken?: number;
  /**
   * While this is null the naming part is left out.
   */
  repository: MyVaduvodus | null;
  /**
   * Receives the url. The panel doesn't mark the link as handed off when it is shared, only after
   * a copy.
   */
  onShare: (url: string) => void;
  onDone: () => void;
}

/** The link just made. Key it by the link. */
export function ReadyPanel({
  ready,
  saved,
  reloadToken,
  repository,
  onShare,
  onDone,
  onOpenMyVaduvodus,
  onOpenVaduvodu,
  onOpenFriends,
  copyLink,
  ...given
}: ReadyPanelProps) {
  // `id` may be missing. Sending, naming and opening all need it, so they are left out then.
  const { url, id, handedOff } = ready;
  const draft = useVaduvoduDraft();
  const sharing = useSharedVaduvodusRepository(given.sharing);
  const friends = useFriendsRepository(given.friends);
  const tellOnceClosed = useTellOnceClosed();
  // Stays true after a copy until a later one fails. A new link needs a new key, or it would start
  // out labelled as copied.
  const [copied, setCopied] = useState(false);
  // Shared by copying and sending: the latest message replaces the one before, and a successful
  // copy clears it.
  const [notice, setNotice] = useState<string | null>(null);
  // Stands in for the parts that need an id: a note at the top and a button at the bottom lead to
  // the list, provided the caller can open it.
  const pointsToList = !id && onOpenMyVaduvodus;

  async function copyReady() {
    // A copier from the caller wins over the clipboard. Either must resolve to whether the link
    // arrived.
    const reached = await (copyLink ?? copyVaduvoduLink)(url);
    setNotice(reached ? null : VADUVODU_COPY_FAILED);
    setCopied(reached);
    // A link that didn't arrive must not count as handed off, so the draft and the announcement
    // come after this check.
    if (!reached) return;
    // The draft may be absent, hence the optional call; copying works without it.
    draft?.markReadyHandedOff(url);
    announce(VADUVODU_LINK_COPIED);
  }

  return (
    <LinkPanel
      body={handedOff ? VADUVODU_SHARED_STATE : VADUVODU_LINK_READY_BODY}
      done={{
        onPress: onDone,
        accessibilityHint: 'Finishes this Vaduvodu and clears it from your phone',
        testID: 'vaduvodu-done',
      }}
      testID="vaduvodu-ready"
      title={handedOff ? VADUVODU_LINK_CREATED : VADUVODU_LINK_READY}
    >
      {pointsToList && (
        <PanelCaption testID="vaduvodu-ready-friend-note" text={VADUVODU_READY_FRIEND_NOTE} />
      )}
      <Button
        accessibilityHint={VADUVODU_SHARE_LINK_HINT}
        icon={SHARE_ICON}
        label={VADUVODU_SHARE_LINK}
        onPress={() => onShare(url)}
        size="large"
        testID="vaduvodu-share-again"
      />
      <Button
        accessibilityHint={VADUVODU_COPY_LINK_HINT}
        icon={COPY_ICON}
        label={copied ? VADUVODU_LINK_COPIED : VADUVODU_COPY_LINK}
        onPress={copyReady}
        size="large"
        testID="vaduvodu-copy-link"
        variant="secondary"
      />
      {id && sharing && friends && (
        <SendToFriend
          friends={friends}
          onOpenFriends={onOpenFriends}
          onOvertaken={(word) => {
            // The same words go to the panel's note and to `tellOnceClosed`, so keep the two in
            // step.
            setNotice(SHARE_PROBLEM_TEXT[word]);
            tellOnceClosed(SHARE_PROBLEM_TEXT[word]);
          }}
          reloadToken={reloadToken}
          sharing={sharing}
          vaduvoduId={id}
        />
      )}
      <FailureNote
        testID="vaduvodu-ready-notice"
        text={[notice, saved.nameNotice].filter(Boolean).join(' ')}
      />
      {id && (
        <View>
          {saved.editable && repository && (
            <VaduvoduReadyName
              currentTitle={ready.title}
              onNamed={(title) => draft?.nameReady(id, title)}
              repository={repository}
              sentEventIds={ready.eventIds}
              unsavedTitle={saved.nameNotice && draft?.title}
              vaduvoduId={id}
            />
          )}
          {onOpenVaduvodu && (
            <>
              <TextLink
                accessibilityHint={VADUVODU_READY_OPEN_THIS_HINT}
                centered
                label={VADUVODU_READY_OPEN_THIS}
                onPress={() => onOpenVaduvodu(id)}
                testID="vaduvodu-ready-open-this"
              />
              <PanelCaption testID="vaduvodu-manage-note" text={VADUVODU_MANAGE_NOTE} />
            </>
          )}
        </View>
      )}
      {pointsToList && (
        <Button
          accessibilityHint={MY_VADUVODUS_HINT}
          icon={LIST_ICON}
          label={OPEN_MY_VADUVODUS_LABEL}
          onPress={onOpenMyVaduvodus}
          size="large"
          testID="vaduvodu-ready-open-mine"
          variant="secondary"
        />
      )}
    </LinkPanel>
  );
}

/*
 * Renders the screen and gives its body one repository, obtained through ImportsGate. The body
 * joins three hooks: one holds the list of connections, one lets the member choose among Pages,
 * and one sends the member out to Facebook and takes the return. A result passes from the
 * hand-over to the chooser, and from the chooser to the list through onConnected. The hooks have
 * to be called in that dependent order, since the chooser needs the list and the hand-over needs
 * the chooser. They share one notice, so a newer message replaces an older one.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView, View } from 'react-native';

import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { ConnectedPages } from '@/business-connections/connecting/ConnectedPages';
import { ConnectionCard } from '@/business-connections/connecting/ConnectionCard';
import { PageChooserCard } from '@/business-connections/connecting/PageChooserCard';
import { useConnectionsList } from '@/business-connections/connecting/useConnectionsList';
import { type HandOverProps, useHandOver } from '@/business-connections/connecting/useHandOver';
import { usePageChooser } from '@/business-connections/connecting/usePageChooser';
import { Welcome } from '@/business-connections/connecting/Welcome';
import { importStyles } from '@/business-connections/kit/import-styles';
import { ImportsGate } from '@/business-connections/kit/ImportsGate';
import { PostPreview } from '@/business-connections/posts/PostPreview';
import { useSpokenNotice } from '@/business-connections/useSpokenNotice';
import { type Surroundings, useSurroundings } from '@/business-connections/useSurroundings';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { stillConnected } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { PillButton } from '@/design/buttons/PillButton';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

/**
 * The hand-over props and the surroundings are optional overrides, passed down untouched to the
 * hooks that read them.
 */
interface BusinessConnectionsScreenProps extends HandOverProps, Partial<Surroundings> {
  onBack?: () => void;
  onSignIn?: () => void;
  onSetUpManually?: () => void;
  /**
   * Left out, the cards show no button for opening a Page, and a single new connection opens
   * nothing.
   */
  onOpenPage?: (connectionId: string) => void;
  /** In place of opening a Page just connected, which would begin a new business for it. */
  onConnected?: () => void;
  repository?: BusinessConnectionsRepository;
  showCandidatePreview?: boolean;
  /**
   * Taken as 'open' when omitted.
   */
  connectAccess?: FacebookConnectAccess;
}

/** Connects the Facebook Pages that a member manages, and lists them. */
export function BusinessConnectionsScreen(props: BusinessConnectionsScreenProps) {
  const scroll = useRef<ScrollView>(null);
  // Jumps without animation, and does nothing while the scroll view is not mounted.
  const showTop = () => scroll.current?.scrollTo({ y: 0, animated: false });

  return (
    <AccountPage
      backLabel="Account"
      onBack={props.onBack}
      scrollRef={scroll}
      subtitle={COPY.subtitle}
      testID="business-connections-screen"
      title={COPY.title}
    >
      <ImportsGate
        onSignIn={props.onSignIn}
        repository={props.repository}
        testID="business-connections"
      >
        {(repository) => <ConnectionsBody {...props} onNewTop={showTop} repository={repository} />}
      </ImportsGate>
    </AccountPage>
  );
}

interface ConnectionsBodyProps extends BusinessConnectionsScreenProps {
  repository: BusinessConnectionsRepository;
  /** The chooser or a notice shows, far above the button that led to it. */
  onNewTop: () => void;
}

function ConnectionsBody(props: ConnectionsBodyProps) {
  const { repository, onOpenPage, onSetUpManually, connectAccess = 'open' } = props;
  const { announce, openUrl, timeZone } = useSurroundings(props);
  const notices = useSpokenNotice(announce);
  const list = useConnectionsList(repository);
  // Gets its notices and callbacks from here, so it can change the list without knowing about it.
  const chooser = usePageChooser({
    repository,
    notices,
    announce,
    // The list is updated before any navigation, so it already holds the new Pages if the member
    // comes back to this screen.
    onConnected(made) {
      list.add(made);
      // onConnected takes precedence over opening a Page. Without it, one new Page is opened,
      // while two or more leave the member on the list. An empty answer does neither.
      if (made.length > 0 && props.onConnected) props.onConnected();
      else if (made.length === 1) onOpenPage?.(made[0]!.id);
    },
    onConnectFailed: list.reload,
  });
  // While target is not null, a hand-over is under way and the connect buttons are disabled.
  const { target, connect } = useHandOver(props, { repository, chooser, notices, announce });

  // The loading and the ready chooser both give 'chooser', so the step between them causes no
  // second scroll. When the chooser closes with a notice, the value changes and the screen scrolls
  // up again.
  const news = chooser.state ? 'chooser' : notices.notice;
  // The parent passes a new function on each render. As an effect event it stays out of the
  // dependencies, so a mere render does not move the member's scroll position.
  const showTop = useEffectEvent(props.onNewTop);
  useEffect(() => {
    if (news) showTop();
  }, [news]);

  const hasPage = stillConnected(list.connections).length > 0;
  // Waits for a loaded list, so a member with Pages does not see the welcome flash by during
  // loading, nor after a failed reading.
  const welcomes = list.state.status === 'loaded' && !hasPage && !chooser.state;
  // Shared by the welcome and by the button at the foot. The latter requires that welcomes is
  // false, so the two are not shown together.
  const connectButton = {
    label: hasPage ? COPY.connectAnother : COPY.connect,
    accessibilityHint: COPY.connectHint,
    busy: target === 'new',
    disabled: target !== null,
    // Null means no particular Page, so nothing is ticked beforehand in the chooser.
    onPress: () => connect(null),
    testID: 'business-connections-connect',
  };

  // PostPreview's key joins connectedAt with the renewal count. Reconnecting a Page changes the
  // key, so React mounts a new preview in place of one that still holds what it learned under the
  // earlier connection.
  return (
    <View style={importStyles.body} testID="business-connections-body">
      {welcomes ? (
        <Welcome access={connectAccess} connectButton={connectButton} />
      ) : (
        <Text testID="business-connections-intro" type="body">
          {COPY.intro}
        </Text>
      )}
      {notices.notice ? <Notice {...notices.notice} testID="business-connections-notice" /> : null}
      {onSetUpManually ? (
        <Button
          label="Set up without Facebook"
          onPress={onSetUpManually}
          testID="business-connections-manual"
          variant="text"
        />
      ) : null}
      <PageChooserCard chooser={chooser} />
      <ConnectedPages list={list}>
        {(connection) => (
          <ConnectionCard
            connectAccess={connectAccess}
            connectBlocked={target !== null || chooser.state !== null}
            connection={connection}
            key={connection.id}
            onOpen={onOpenPage && (() => onOpenPage(connection.id))}
            onReconnect={() => connect(connection.pageId)}
            reconnectBusy={target === connection.pageId}
            timeZone={timeZone}
          >
            <PostPreview
              announce={announce}
              connection={connection}
              key={`${connection.connectedAt}|${list.renewalsOf(connection.id)}`}
              onReconnect={connectAccess === 'open' ? () => connect(connection.pageId) : undefined}
              onStatusSeen={(status) => list.seeStatus(connection, status)}
              openUrl={openUrl}
              reconnectBusy={target === connection.pageId}
              repository={repository}
              showCandidatePreview={props.showCandidatePreview}
              timeZone={timeZone}
            />
          </ConnectionCard>
        )}
      </ConnectedPages>
      {!chooser.state && !welcomes && connectAccess === 'open' ? (
        <PillButton {...connectButton} primary />
      ) : null}
    </View>
  );
}

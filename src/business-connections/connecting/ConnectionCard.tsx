/*
 * Draws one connected Page: its name, status, dates and the actions that its status permits. The
 * status and connectAccess together decide which line and buttons appear, while the actions
 * themselves come in as callbacks. The one piece of state kept here is whether the posts are open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { Aside } from '@/business-connections/kit/Aside';
import { Chip, type ChipTone } from '@/business-connections/kit/Chip';
import { formatLocalDate, formatLocalDateTime } from '@/business-connections/local-time';
import {
  BUSINESS_CONNECTIONS_COPY as COPY,
  STATUS_LABEL,
} from '@/business-connections/words/connections-words';
import { type Connection, type ConnectionStatus } from '@/data/business/connection-records';
import { PillButton } from '@/design/buttons/PillButton';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface ConnectionCardProps {
  connection: Connection;
  timeZone: string;
  connectAccess: FacebookConnectAccess;
  /**
   * Called from the Reconnect button, which needs both a status of needs_reconnect and open
   * access.
   */
  onReconnect: () => void;
  /**
   * This Page is the one being reconnected, as opposed to connectBlocked, which also holds while
   * another Page or the chooser is in progress.
   */
  reconnectBusy: boolean;
  connectBlocked: boolean;
  /**
   * Without it the card has no button for opening the Page.
   */
  onOpen?: () => void;
  /** The Page’s posts, shown when the member asks for them. */
  children: ReactNode;
}

/**
 * Typed as a full Record, so a new status fails to compile until it is given a tone.
 */
const STATUS_TONE: Record<ConnectionStatus, ChipTone> = {
  active: 'good',
  needs_reconnect: 'attention',
  disconnected: 'quiet',
};

function StatusChip({ status, testID }: { status: ConnectionStatus; testID: string }) {
  return <Chip label={STATUS_LABEL[status]} testID={testID} tone={STATUS_TONE[status]} />;
}

export function ConnectionCard({
  connection,
  timeZone,
  connectAccess,
  onReconnect,
  reconnectBusy,
  connectBlocked,
  onOpen,
  children,
}: ConnectionCardProps) {
  // Kept in the card, so it outlasts a change of status. Closing the posts unmounts the children,
  // and their local state goes with them.
  const [previewOpen, setPreviewOpen] = useState(false);
  const { id, pageName, pageCategory, status } = connection;
  // With no text for this date, its line is left out.
  const connected = formatLocalDate(connection.connectedAt, timeZone);
  // With no text for this time, the card says that the Page has not been checked yet.
  const checked = formatLocalDateTime(connection.lastCheckedAt, timeZone);
  // Names what the next press will do, and serves both as the visible label and in the spoken one.
  const previewLabel = previewOpen ? COPY.hidePosts : COPY.previewPosts;

  // A disconnected Page gets a line of text in place of all buttons and posts. For the others, the
  // primary button follows the status: an active Page stresses Open, while one with
  // needs_reconnect and open access stresses Reconnect and leaves Open plain. With access 'closed'
  // the text changes and Reconnect is withheld; with 'checking' the usual text stands, also
  // without the button.
  return (
    <Card testID={`business-connection-${id}`}>
      <View style={styles.header}>
        <View style={styles.name}>
          <Text accessibilityRole="header" style={partStyles.strong}>
            {pageName}
          </Text>
          {pageCategory ? <Aside>{pageCategory}</Aside> : null}
        </View>
        <StatusChip status={status} testID={`business-connection-status-${id}`} />
      </View>
      <View>
        {connected ? <Aside>{`${COPY.connectedOn} ${connected}`}</Aside> : null}
        <Aside testID={`business-connection-checked-${id}`}>
          {checked ? `${COPY.lastChecked} ${checked}` : COPY.notCheckedYet}
        </Aside>
      </View>
      {status === 'needs_reconnect' ? (
        <Text type="meta">
          {connectAccess === 'closed' ? COPY.needsReconnectClosedLine : COPY.needsReconnectLine}
        </Text>
      ) : null}
      {status === 'disconnected' ? (
        <Text type="meta">{COPY.disconnectedLine}</Text>
      ) : (
        <>
          <View style={partStyles.buttonRow}>
            {onOpen ? (
              <PillButton
                accessibilityHint={COPY.openPageHint}
                accessibilityLabel={`${COPY.openPage} for ${pageName}`}
                label={COPY.openPage}
                onPress={onOpen}
                primary={status === 'active'}
                testID={`business-connection-open-${id}`}
              />
            ) : null}
            {status === 'needs_reconnect' && connectAccess === 'open' ? (
              <PillButton
                accessibilityHint={COPY.reconnectHint}
                accessibilityLabel={`${COPY.reconnect} ${pageName}`}
                busy={reconnectBusy}
                disabled={connectBlocked}
                label={COPY.reconnect}
                onPress={onReconnect}
                primary
                testID={`business-connection-reconnect-${id}`}
              />
            ) : null}
            <PillButton
              accessibilityLabel={`${previewLabel} from ${pageName}`}
              label={previewLabel}
              onPress={() => setPreviewOpen(!previewOpen)}
              testID={`business-connection-preview-${id}`}
            />
          </View>
          {previewOpen ? children : null}
        </>
      )}
    </Card>
  );
}

/**
 * The name starts from a width of 130 and grows. When the chip no longer fits beside it, the row
 * wraps and the chip moves below.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  name: { flexGrow: 1, flexBasis: 130, gap: Spacing.half },
});

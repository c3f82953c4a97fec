/*
 * Tells the owner that the Page must be reconnected and, where a way to start is given, offers the
 * button for it.
 */
import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { importStyles } from '@/business-connections/kit/import-styles';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { Button } from '@/design/buttons/Button';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

export interface Reconnecting {
  /** Facebook no longer accepts the Page’s access. */
  needed: boolean;
  /**
   * Picks the wording alone; whether the button appears hangs on `start`.
   */
  access: FacebookConnectAccess;
  /** Absent while it is not offered. */
  start?: () => void;
}

/**
 * Does not look at `needed`: the caller spreads the whole `Reconnecting` in and must check that
 * flag before rendering, as the hub does.
 */
export function ReconnectCard({ access, start }: Reconnecting) {
  return (
    <Card testID="business-page-reconnect-card">
      <Text type="body">
        {access === 'closed' ? COPY.attentionReconnectClosed : COPY.attentionReconnect}
      </Text>
      {start ? (
        <Button
          accessibilityHint={COPY.reconnectBody}
          label={COPY.reconnect}
          onPress={start}
          style={importStyles.start}
          testID="business-page-reconnect"
        />
      ) : null}
    </Card>
  );
}

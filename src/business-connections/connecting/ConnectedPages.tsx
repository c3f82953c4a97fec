/*
 * Shows the heading of the connected Pages and, below it, what the list's state calls for:
 * loading, a failure, an empty line or the Pages. How a Page looks is left to the function passed
 * as children.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { type ConnectionsList } from '@/business-connections/connecting/useConnectionsList';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import {
  BUSINESS_CONNECTIONS_COPY as COPY,
  FAILURE_NOTICE,
} from '@/business-connections/words/connections-words';
import { type Connection } from '@/data/business/connection-records';
import { Loading } from '@/design/Loading';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { Text } from '@/design/Text';

interface ConnectedPagesProps {
  list: ConnectionsList;
  /**
   * Handed straight to map, so the element it returns has to carry its own key.
   */
  children: (connection: Connection) => ReactNode;
}

export function ConnectedPages({ list, children }: ConnectedPagesProps) {
  const { state, connections, retry } = list;
  // Trying again can't help a member who is signed out, so this failure has its own text and no
  // retry.
  const signedOut = state.status === 'failed' && state.failure === 'signed_out';
  // The Pages are drawn without a check of the status, because connections is empty unless the
  // list is loaded.
  return (
    <View style={importStyles.section}>
      <SectionHeading>{COPY.connectedHeading}</SectionHeading>
      {state.status === 'loading' ? (
        <Loading testID="business-connections-loading" text={COPY.loadingConnections} />
      ) : null}
      {state.status === 'failed' ? (
        <LoadFailure
          onRetry={signedOut ? undefined : retry}
          retryTestID="business-connections-list-retry"
          testID="business-connections-list-failed"
          text={signedOut ? FAILURE_NOTICE.signed_out : COPY.connectionsFailed}
        />
      ) : null}
      {state.status === 'loaded' && connections.length === 0 ? (
        <Text color="textMuted" testID="business-connections-none" type="body">
          {COPY.noConnections}
        </Text>
      ) : null}
      {connections.map(children)}
    </View>
  );
}

/*
 * Stands in for the page body when there is no connection to show, either because none was found
 * or because the Page was disconnected. Both views lead back to the list of Pages through a
 * callback from the caller, and show no button without it.
 */
import { View } from 'react-native';

import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { importStyles } from '@/business-connections/kit/import-styles';
import { type PageNotice } from '@/business-connections/useSpokenNotice';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { Button } from '@/design/buttons/Button';
import { Notice } from '@/design/notices/Notice';
import { Text } from '@/design/Text';

export function MissingPage({ onOpenPages }: { onOpenPages?: () => void }) {
  return (
    <View style={importStyles.body} testID="business-page-missing">
      <Text type="body">{COPY.pageNotFound}</Text>
      {onOpenPages ? (
        <Button
          label={COPY.backToPages}
          onPress={onOpenPages}
          style={importStyles.start}
          testID="business-page-open-pages"
          variant="secondary"
        />
      ) : null}
    </View>
  );
}

interface DisconnectedPageProps {
  notice: PageNotice | null;
  access: FacebookConnectAccess;
  onOpenPages?: () => void;
}

/**
 * Connecting again starts from the list of Pages, so the button needs both open access and the
 * callback. With access closed, the text changes too. The notice appears here as well, so the
 * outcome of a disconnect is not lost with the hub.
 */
export function DisconnectedPage({ notice, access, onOpenPages }: DisconnectedPageProps) {
  return (
    <View style={importStyles.body} testID="business-page-disconnected">
      {notice ? <Notice {...notice} testID="business-page-notice" /> : null}
      <Text type="body">
        {access === 'closed' ? COPY.pageDisconnectedClosed : COPY.pageDisconnected}
      </Text>
      {access === 'open' && onOpenPages ? (
        <Button
          label={COPY.connectAgain}
          onPress={onOpenPages}
          style={importStyles.start}
          testID="business-page-connect-again"
        />
      ) : null}
    </View>
  );
}

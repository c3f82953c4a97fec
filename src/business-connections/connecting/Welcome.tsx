/*
 * Greets a member who has no connected Page, with one of three views chosen by access: a loading
 * mark, a line saying that connecting is closed, or the introduction with the connect button.
 */
import { View } from 'react-native';

import { type FacebookConnectAccess } from '@/auth/useBusinessRelease';
import { Bullets } from '@/business-connections/kit/Bullets';
import { importStyles } from '@/business-connections/kit/import-styles';
import { StepHeading } from '@/business-connections/kit/StepHeading';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { Button } from '@/design/buttons/Button';
import { type PartButtonProps } from '@/design/buttons/PartButton';
import { Loading } from '@/design/Loading';
import { Text } from '@/design/Text';

interface WelcomeProps {
  access: FacebookConnectAccess;
  /**
   * Built by the parent, so busy and disabled follow the hand-over here too.
   */
  connectButton: PartButtonProps;
}

/** For a member without a connected Page. */
export function Welcome({ access, connectButton }: WelcomeProps) {
  // Waits for the answer, so that the button is not offered and then taken away.
  if (access === 'checking') return <Loading testID="business-connections-access-checking" />;
  if (access === 'closed') {
    return (
      <Text testID="business-connections-closed" type="body">
        {COPY.connectClosed}
      </Text>
    );
  }
  // Reached when access is neither 'checking' nor 'closed'.
  return (
    <View style={importStyles.body} testID="business-connections-welcome">
      <StepHeading title={COPY.introHeadline} />
      <Bullets items={COPY.introBullets} testID="business-connections-bullets" />
      <Button {...connectButton} size="large" />
    </View>
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTerms } from '@/auth/terms/TermsProvider';
import { type BeaconCreditState, useBeaconCredit } from '@/cards/community/useBeaconCredit';
import { useCommunityRepository } from '@/cards/community/useCommunity';
import {
  type BeaconCreditChoice,
  type createDefaultCommunityRepository,
} from '@/data/community/community-repository';
import { PillButton } from '@/design/buttons/PillButton';
import { SwitchRow } from '@/design/form/SwitchRow';
import { TextField } from '@/design/form/TextField';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

const CREDIT_NAME_MAX = 40;

interface BeaconCreditSettingsProps {
  createRepository?: typeof createDefaultCommunityRepository;
}

/** Whether the events that a member posts say who posted them. */
export function BeaconCreditSettings({ createRepository }: BeaconCreditSettingsProps) {
  const state = useBeaconCredit(useCommunityRepository(createRepository));
  const { credit, message } = state;
  if (!credit || state.loadFailed) return null;
  return (
    <Card testID="beacon-credit">
      <Text accessibilityRole="header" type="heading">
        Credit on your Beacons
      </Text>
      <Text color="textMuted" type="meta">
        When a Vedude you posted goes live, it can say who spotted it. Off unless you turn it on;
        only the name you type here is shown.
      </Text>
      <CreditForm
        key={`${credit.showName}:${credit.displayName ?? ''}`}
        saved={credit}
        state={state}
      />
      {message !== null && (
        <Text live testID="beacon-credit-message" type="meta">
          {message}
        </Text>
      )}
    </Card>
  );
}

function CreditForm({ saved, state }: { saved: BeaconCreditChoice; state: BeaconCreditState }) {
  const { ensureAccepted } = useTerms();
  const [showName, setShowName] = useState(saved.showName);
  const [typed, setTyped] = useState(saved.displayName ?? '');
  const name = typed.trim();
  const changed = showName !== saved.showName || name !== (saved.displayName ?? '');
  const valid = !showName || name !== '';
  const save = () => {
    if (!showName || ensureAccepted()) state.save({ showName, displayName: name || null });
  };

  return (
    <>
      <SwitchRow
        label="Show my name on my Beacons"
        onChange={setShowName}
        testID="beacon-credit-show"
        value={showName}
      />
      {showName && (
        <TextField
          accessibilityLabel="Name to show"
          autoCapitalize="words"
          autoCorrect={false}
          maxLength={CREDIT_NAME_MAX}
          onChangeText={setTyped}
          placeholder="First name is fine"
          testID="beacon-credit-name"
          value={typed}
        />
      )}
      {showName && name !== '' && (
        <Text color="textMuted" testID="beacon-credit-preview" type="meta">
          {`Your live Beacons will say “Posted by ${name}”.`}
        </Text>
      )}
      <View style={styles.save}>
        <PillButton
          busy={state.saving}
          disabled={!changed || !valid}
          label="Save"
          onPress={save}
          primary
          testID="beacon-credit-save"
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ save: { alignSelf: 'flex-start' } });

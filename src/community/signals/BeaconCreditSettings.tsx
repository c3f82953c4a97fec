/*
 * Lets a member choose whether their posted events carry a name, and which one. The saved choice
 * comes from useBeaconCredit, while CreditForm holds what is being typed and copies each change to
 * a kept draft. The draft is held above the form, because the form is mounted anew whenever the
 * saved choice changes. Saving clears the draft first, then hands the trimmed choice to the state.
 */
import { StyleSheet, View } from 'react-native';

import { useTerms } from '@/auth/terms/terms-context';
import { type KeptTyping, useKeptTyping } from '@/auth/useKeptTyping';
import { type BeaconCreditState, useBeaconCredit } from '@/cards/community/useBeaconCredit';
import { useCommunityRepository } from '@/cards/community/useCommunity';
import { useLatestState } from '@/common/hooks/useLatestState';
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

/**
 * The name is held as typed, spaces included; it is trimmed only for comparing, showing and
 * saving.
 */
interface Typed {
  showName: boolean;
  name: string;
}

interface BeaconCreditSettingsProps {
  reloadToken?: unknown;
  createRepository?: typeof createDefaultCommunityRepository;
}

/** Whether the events that a member posts say who posted them. */
export function BeaconCreditSettings({ reloadToken, createRepository }: BeaconCreditSettingsProps) {
  const state = useBeaconCredit(useCommunityRepository(createRepository), reloadToken);
  const kept = useKeptTyping<Typed>('beacon credit', { isForm: true });
  const { credit, message } = state;
  // Nothing is shown until the saved choice is known, since a form built without it would offer
  // "off" as if that had been saved.
  if (!credit || state.loadFailed) return null;
  // The form's key is made from the saved choice. When a save turns "false:" into "true:Ann",
  // React drops the old form and mounts one that starts from the draft, or from the saved values
  // if there is none.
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
        kept={kept}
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

interface CreditFormProps {
  saved: BeaconCreditChoice;
  state: BeaconCreditState;
  kept: KeptTyping<Typed>;
}

function CreditForm({ saved, state, kept }: CreditFormProps) {
  const { ensureAccepted } = useTerms();
  // The starting value counts only when the form mounts. typedNow reads the newest typing, even
  // from a callback made in an earlier render.
  const [typed, setTyped, typedNow] = useLatestState<Typed>(
    kept.read() ?? { showName: saved.showName, name: saved.displayName ?? '' },
  );
  const { showName } = typed;
  const name = typed.name.trim();
  // Compares the trimmed name, so "Ann " against a saved "Ann" is no change.
  const changed = showName !== saved.showName || name !== (saved.displayName ?? '');
  // A name of spaces alone trims to nothing and can't be saved while the name is to be shown. With
  // the switch off, an empty name is fine.
  const valid = !showName || name !== '';

  function change(part: Partial<Typed>) {
    const next = { ...typed, ...part };
    setTyped(next);
    kept.keep(next);
  }

  function save() {
    // Only showing a name needs the Terms; turning it off goes through without them. When they
    // stop the save, the draft is still kept.
    if (showName && !ensureAccepted()) return;
    // The form begins anew with what was saved, unless more is typed meanwhile.
    kept.keep(undefined);
    // An empty name is sent as null. The callback keeps what the form holds when it runs, not what
    // was typed when Save was pressed.
    state.save({ showName, displayName: name || null }, () => kept.keep(typedNow()));
  }

  // Turning the switch off hides the name field but leaves its text in the state, so turning it on
  // again brings the name back. Save is also enabled with nothing changed while state.unsure is
  // set.
  return (
    <>
      <SwitchRow
        label="Show my name on my Beacons"
        onChange={(shown) => change({ showName: shown })}
        testID="beacon-credit-show"
        value={showName}
      />
      {showName && (
        <TextField
          accessibilityLabel="Name to show"
          autoCapitalize="words"
          autoCorrect={false}
          maxLength={CREDIT_NAME_MAX}
          onChangeText={(text) => change({ name: text })}
          placeholder="First name is fine"
          testID="beacon-credit-name"
          value={typed.name}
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
          disabled={!(changed || state.unsure) || !valid}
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

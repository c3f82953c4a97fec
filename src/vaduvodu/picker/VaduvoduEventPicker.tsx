/*
 * Shows the picker as a full-screen page with a masthead, a search field, results and a footer.
 * The page first builds the list of events, then derives the selection from what that list offers,
 * and hands both down to the parts that draw them. All ways of closing go through one guarded
 * function, which does nothing while a saved Vaduvodu is being added to.
 */
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { useListWindow } from '@/cards/list/useListWindow';
import { type Event } from '@/data/events/event';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { SearchField } from '@/design/form/SearchField';
import { FullScreenModal } from '@/design/modals/FullScreenModal';
import { Spacing } from '@/design/tokens';
import { SelectorChip } from '@/discovery/SelectorChip';
import { type VaduvoduPickerTarget } from '@/vaduvodu/picker/picker-rules';
import { PICKER_ALL_UPCOMING, PICKER_COPY, PICKER_PLAN_DAYS } from '@/vaduvodu/picker/picker-words';
import { PickerFooter } from '@/vaduvodu/picker/PickerFooter';
import { PickerResults } from '@/vaduvodu/picker/PickerResults';
import { usePickerChoice } from '@/vaduvodu/picker/usePickerChoice';
import { type PickerEvents, usePickerEvents } from '@/vaduvodu/picker/usePickerEvents';

/**
 * The keys are the `PickerScope` values and the order is that of the chips.
 */
const SCOPES = [
  ['plan', PICKER_PLAN_DAYS],
  ['all', PICKER_ALL_UPCOMING],
] as const;

interface PickerProps {
  /** The picker never hides itself. */
  onClose: () => void;
  /** Of the Vaduvodu that is added to: their days are taken once, on opening. */
  planEvents: readonly Event[];
  target: VaduvoduPickerTarget;
}

/** Upcoming events to put into a Vaduvodu. Each opening starts afresh. */
export function VaduvoduEventPicker({
  visible,
  onClose,
  planEvents,
  target,
}: PickerProps & { visible: boolean }) {
  // Used by the modal, the masthead's back button and the footer's Done, so the lock holds for
  // each of them. A draft has no save to wait for and can be closed at any time.
  const close = () => {
    if (target.kind === 'draft' || !target.busy) onClose();
  };
  // The page is mounted only while visible. Closing it throws away the search text, scope and
  // chosen ids held in its hooks, and the next opening takes the plan's days anew.
  return (
    <FullScreenModal
      banded
      label={PICKER_COPY[target.kind].title}
      onClose={close}
      visible={visible}
    >
      {visible && (
        // The foot of the page has its button, which the keyboard would cover.
        <KeyboardAvoidingView behavior="padding" style={styles.page}>
          <PickerPage onClose={close} planEvents={planEvents} target={target} />
        </KeyboardAvoidingView>
      )}
    </FullScreenModal>
  );
}

function PickerPage({ onClose, planEvents, target }: PickerProps) {
  const list = usePickerEvents(planEvents);
  // Takes `offered`, not the filtered results: an event chosen under one search or scope must
  // still count when another one hides it.
  const choice = usePickerChoice(target, list.offered);
  // Lets the scrolling page ask for more rows through the same `grow` as the link under the
  // results. Once all rows are shown, `grow` does nothing, so extra calls are harmless.
  const { listeners } = useListWindow(list.grow);
  const copy = PICKER_COPY[target.kind];
  // The scope chips appear only if the plan has days; without them the list starts at 'all' and
  // there is nothing to switch to. The search field is left out when there is no area, as there
  // are no events to search.
  return (
    <DestinationPage
      bottomSpace={Spacing.four}
      footer={<PickerFooter choice={choice} onClose={onClose} target={target} />}
      masthead={
        <DestinationMasthead
          controls={list.hasPlanDays && <ScopeChips list={list} />}
          onBack={onClose}
        >
          <MastheadTitle>{copy.title}</MastheadTitle>
          <MastheadLine testID="vaduvodu-picker-line">{copy.line}</MastheadLine>
        </DestinationMasthead>
      }
      scrollProps={listeners}
      testID="vaduvodu-picker"
    >
      {list.status !== 'no-area' && (
        <SearchField
          accessibilityLabel="Search upcoming events"
          clearTestID="vaduvodu-picker-clear"
          onChangeText={list.setText}
          placeholder="Events, venues, towns, categories"
          testID="vaduvodu-picker-search"
          value={list.text}
        />
      )}
      <PickerResults choice={choice} list={list} target={target.kind} />
    </DestinationPage>
  );
}

/**
 * The chips only set the scope: the typed text and the chosen events stay as they are.
 */
function ScopeChips({ list }: { list: PickerEvents }) {
  return (
    <View style={styles.scopes} testID="vaduvodu-picker-scopes">
      {SCOPES.map(([scope, label]) => (
        <SelectorChip
          isSelected={scope === list.scope}
          key={scope}
          label={label}
          onPress={() => list.setScope(scope)}
          testID={`vaduvodu-picker-scope-${scope}`}
          tone="onDark"
          variant="category"
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scopes: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});

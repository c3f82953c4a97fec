/*
 * Shows the form for a Vaduvodu's name and events and holds both in one state until they are
 * saved. Changes go through edit, which sets that state and keeps the same form in typing, from
 * where it is read when the editor next mounts. What can be added and whether the list is in time
 * order are worked out again on each render. Saving hands over the edited values together with the
 * state they began from, so that the caller can tell what was changed here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { type KeptTyping } from '@/auth/useKeptTyping';
import { type Event } from '@/data/events/event';
import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduChanges } from '@/data/vaduvodus/vaduvodu-repository-type';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { PillButton } from '@/design/buttons/PillButton';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';
import { FailureNote } from '@/design/notices/FailureNote';
import { PageNote } from '@/design/notices/PageNote';
import { partStyles } from '@/design/parts/part-styles';
import { VADUVODU_MOST_EVENTS } from '@/vaduvodu/draft/draft-rules';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { EDIT_TITLE_WHO_SEES } from '@/vaduvodu/naming/naming-words';
import { VaduvoduNameField } from '@/vaduvodu/naming/VaduvoduNameField';
import { EditedEvents } from '@/vaduvodu/owner/editor/EditedEvents';
import { sortedByTime } from '@/vaduvodu/owner/editor/editor-rules';
import {
  EDIT_ADD_FROM_DRAFT,
  EDIT_DRAFT_NOTHING_NEW,
  EDIT_NEEDS_AN_EVENT,
  EDIT_SORT_BY_TIME,
  EDIT_TITLE_LABEL,
} from '@/vaduvodu/owner/editor/editor-words';

/** What the form holds. */
export interface EditedVaduvodu {
  /**
   * The text as typed. It is cleaned on saving, and a Vaduvodu without a title starts with an
   * empty one.
   */
  name: string;
  /**
   * In the order shown, which is also the order that is saved.
   */
  eventIds: readonly string[];
  /** What it began with. */
  from: VaduvoduChanges;
}

export interface MyVaduvoduEditorProps {
  /** The form starts from it, and does not follow it afterwards. */
  vaduvodu: Pick<MyVaduvodu, 'title' | 'eventIds'>;
  /**
   * May lack some of the ids; those still get a row, and sort last.
   */
  events: ReadonlyMap<string, Event>;
  /** Of the phone's draft, those that the Vaduvodu lacks. Null while they are not known. */
  draftEvents: readonly Event[] | null;
  saving: boolean;
  problem: string | null;
  /** What was changed before and not saved comes first. */
  typing: KeptTyping<EditedVaduvodu>;
  /**
   * `from` is the form's own starting point, not the current `vaduvodu` prop, which may have moved
   * on.
   */
  onSave: (edited: VaduvoduChanges, from: VaduvoduChanges) => void;
  onCancel: () => void;
}

export function MyVaduvoduEditor(props: MyVaduvoduEditorProps) {
  const { vaduvodu, events, draftEvents, saving, problem, typing, onSave, onCancel } = props;
  // The initialiser runs on mount alone. A kept form brings its own `from`, so edits that are
  // taken up again are still compared with the state they were made on.
  const [{ name, eventIds, from }, setForm] = useState<EditedVaduvodu>(
    () =>
      typing.read() ?? {
        name: vaduvodu.title ?? '',
        eventIds: vaduvodu.eventIds,
        from: vaduvodu,
      },
  );

  // Builds on the form of this render, so changes that belong together go in one call. State and
  // kept typing get the same object.
  function edit(changes: Partial<EditedVaduvodu>) {
    const form = { name, eventIds, from, ...changes };
    setForm(form);
    typing.keep(form);
  }
  const setEventIds = (ids: readonly string[]) => edit({ eventIds: ids });

  // Empty while draftEvents is null. The map keeps the draft's order, in which its events are
  // added later.
  const fromDraft = new Map(draftEvents?.map((event) => [event.id, event]));
  // Once added, a draft event needs its title and time here too. For an id in both maps, the
  // draft's event wins.
  const known = new Map([...events, ...fromDraft]);
  // Never below 0, because slice(0, -1) would not give an empty list but all except the last id.
  const room = Math.max(0, VADUVODU_MOST_EVENTS - eventIds.length);
  // Filtered before it is cut, so events already here take up no room: with room for 2 and a draft
  // of [a, b, c], where a is here, b and c are offered.
  const addable = [...fromDraft.keys()].filter((id) => !eventIds.includes(id)).slice(0, room);
  const timeOrder = sortedByTime(eventIds, known);
  // Both lists have the same length, as sortedByTime keeps ids without an event. Comparing place
  // by place is therefore enough.
  const isInTimeOrder = timeOrder.every((id, place) => id === eventIds[place]);

  return (
    <SecondTapGuard since={eventIds.length} testID="my-vaduvodu-editor">
      <View style={partStyles.stack}>
        <FieldLabel>{EDIT_TITLE_LABEL}</FieldLabel>
        <VaduvoduNameField
          editable={!saving}
          onChangeText={(text) => edit({ name: text })}
          problemTestID="my-vaduvodu-title-problem"
          testID="my-vaduvodu-title-input"
          value={name}
          whoSees={EDIT_TITLE_WHO_SEES}
        />
      </View>
      {eventIds.length > 1 ? (
        <PillButton
          accessibilityLabel={
            isInTimeOrder ? `${EDIT_SORT_BY_TIME}: already in time order` : EDIT_SORT_BY_TIME
          }
          disabled={saving || isInTimeOrder}
          label={EDIT_SORT_BY_TIME}
          onPress={() => setEventIds(timeOrder)}
          testID="my-vaduvodu-sort-by-time"
        />
      ) : null}
      {eventIds.length > 0 ? (
        <EditedEvents disabled={saving} eventIds={eventIds} events={known} onChange={setEventIds} />
      ) : (
        <PageNote live testID="my-vaduvodu-edit-empty" text={EDIT_NEEDS_AN_EVENT} />
      )}
      {addable.length > 0 ? (
        <PillButton
          accessibilityLabel={`${EDIT_ADD_FROM_DRAFT}: ${vaduvoduEventCount(addable.length)}`}
          disabled={saving}
          label={EDIT_ADD_FROM_DRAFT}
          onPress={() => setEventIds([...eventIds, ...addable])}
          testID="my-vaduvodu-add-from-draft"
        />
      ) : draftEvents ? (
        <FieldHint testID="my-vaduvodu-draft-nothing-new">{EDIT_DRAFT_NOTHING_NEW}</FieldHint>
      ) : null}
      <FailureNote testID="my-vaduvodu-edit-problem" text={problem} />
      <View style={partStyles.stack}>
        <PillButton
          busy={saving}
          disabled={eventIds.length === 0 || vaduvoduTitleProblem(name) !== null}
          label="Save"
          onPress={() => onSave({ title: cleanVaduvoduTitle(name), eventIds }, from)}
          primary
          testID="my-vaduvodu-save"
        />
        <PillButton
          disabled={saving}
          label="Cancel"
          onPress={onCancel}
          testID="my-vaduvodu-cancel-edit"
        />
      </View>
    </SecondTapGuard>
  );
}

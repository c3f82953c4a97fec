/*
 * Lays out the editable fields of a draft and keeps no copy of what is typed. Each field reads its
 * value from the form's draft and reports an edit through change, with just the keys it touches;
 * the new draft comes back as props. Problems follow the same path: one for each field under its
 * input, a notice that sums them up, and the last refusal of a post above the Preview button.
 * Preview itself is form.review, so whether the page changes is decided in the form.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { PostProblem } from '@/beacon/listed/PostProblem';
import { showEnd } from '@/beacon/show-end';
import { CategoryChoice } from '@/beacon/typed/CategoryChoice';
import {
  COMMUNITY_DESCRIPTION_MAX,
  COMMUNITY_LINK_MAX,
  COMMUNITY_TITLE_MAX,
  communityDraftHasContent,
} from '@/beacon/typed/community-draft';
import { hasProblems } from '@/beacon/typed/draft-problems';
import { type CommunityForm } from '@/beacon/typed/useCommunityForm';
import { BeaconVenueQuestion } from '@/beacon/venue/BeaconVenueQuestion';
import { BeaconDateField } from '@/beacon/when/BeaconDateField';
import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { isClockEmpty, NO_CLOCK } from '@/beacon/when/clock';
import { AccountPage } from '@/design/AccountPage';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Button } from '@/design/buttons/Button';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';
import { FieldProblem } from '@/design/form/FieldProblem';
import { FormInput } from '@/design/form/FormInput';
import { Notice } from '@/design/notices/Notice';
import { Spacing } from '@/design/tokens';

interface DetailsPageProps {
  form: CommunityForm;
  onBack: () => void;
  onUsePhoto: () => void;
}

export function DetailsPage({ form, onBack, onUsePhoto }: DetailsPageProps) {
  // Edits are partial on purpose. In community-draft, withFields looks at which keys are present,
  // so sending date or place along with another field would count as a move to another day or
  // venue.
  const { draft, problems, change } = form;
  const scroll = useRef<ScrollView>(null);
  // Fixed at the first render. A refusal such as invalid-link sets reviewing to false, which swaps
  // the preview for this page with the problem already set, so this starts as true. A problem that
  // appears or clears later leaves it unchanged and doesn't scroll the page while someone types.
  const [cameFromRefusal] = useState(form.problem !== null);
  // The problem text stands near the bottom, below all the fields, and would be easy to miss from
  // the top. What showEnd returns is handed to React as the effect's cleanup.
  useEffect(() => (cameFromRefusal ? showEnd(scroll) : undefined), [cameFromRefusal]);

  // The venue question is keyed by clientKey, so a draft with a new key gets a fresh question
  // rather than the search state of the last one. The start time is either empty, with a hint, or
  // set, with a link that puts NO_CLOCK back; the two never show together. Start over appears once
  // the draft has content: a title of spaces alone doesn't count, while a chosen date or a
  // category other than the initial 'other' does.
  return (
    <AccountPage
      backLabel="Diru Durevi"
      onBack={onBack}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      scrollRef={scroll}
      subtitle="Tell Saltmere what’s happening."
      testID="community-event-form"
      title="Enter details"
    >
      <Button
        label="Have a flyer? Use a photo"
        onPress={onUsePhoto}
        testID="community-use-photo"
        variant="secondary"
      />
      <View style={styles.field}>
        <FormInput
          autoCapitalize="words"
          label="What’s happening"
          maxLength={COMMUNITY_TITLE_MAX}
          onChangeText={(title) => change({ title })}
          placeholder="Event name"
          testID="community-title"
          value={draft.title}
        />
        <FieldProblem testID="community-error-title" text={problems.title} />
      </View>
      <View style={styles.field}>
        <FieldLabel>Date</FieldLabel>
        <BeaconDateField
          now={form.now}
          onChange={(date) => change({ date })}
          testID="community-date"
          value={draft.date}
        />
        <FieldProblem testID="community-error-date" text={problems.date} />
      </View>
      <View style={styles.field}>
        <FieldLabel>Start time (optional)</FieldLabel>
        <BeaconTimeField
          label="Start time"
          onChange={(start) => change({ start })}
          placeholder="Choose a start time"
          testID="community-start"
          value={draft.start}
        />
        {isClockEmpty(draft.start) ? (
          <FieldHint testID="community-time-hint">
            Don’t know the time? Leave it empty and it will say “Time not listed.”
          </FieldHint>
        ) : (
          <TextLink
            label="Remove time"
            onPress={() => change({ start: NO_CLOCK })}
            testID="community-remove-time"
          />
        )}
        <FieldProblem testID="community-error-time" text={problems.time} />
      </View>
      <View style={styles.field}>
        <BeaconVenueQuestion
          key={draft.clientKey}
          onChange={change}
          startWithSearch
          value={{ place: draft.place, venueId: draft.venueId }}
        />
        <FieldProblem testID="community-error-place" text={problems.place} />
      </View>
      <FormInput
        autoCapitalize="sentences"
        label="Short description (optional)"
        maxLength={COMMUNITY_DESCRIPTION_MAX}
        multiline
        onChangeText={(description) => change({ description })}
        testID="community-description"
        value={draft.description}
      />
      <View style={styles.field}>
        <FieldLabel>Category</FieldLabel>
        <CategoryChoice
          onChange={(category) => change({ category })}
          testID="community-category"
          value={draft.category}
        />
      </View>
      <View style={styles.field}>
        <FormInput
          autoCapitalize="none"
          keyboardType="url"
          label="Link for more info (optional)"
          maxLength={COMMUNITY_LINK_MAX}
          onChangeText={(link) => change({ link })}
          placeholder="https://"
          testID="community-link"
          value={draft.link}
        />
        <FieldHint>
          You don’t need one. If you add one, people can follow it to read more.
        </FieldHint>
        <FieldProblem testID="community-error-link" text={problems.link} />
      </View>
      {hasProblems(problems) ? (
        <Notice
          testID="community-errors"
          text="Fix the details marked above, then preview."
          tone="problem"
        />
      ) : null}
      <PostProblem text={form.problem} />
      <BeaconButton label="Preview" onPress={form.review} testID="community-preview-button" />
      {communityDraftHasContent(draft) ? (
        <Button
          label="Start over"
          onPress={form.startOver}
          testID="community-start-over"
          variant="text"
        />
      ) : null}
    </AccountPage>
  );
}

const styles = StyleSheet.create({ field: { gap: Spacing.two } });

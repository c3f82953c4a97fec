/*
 * Shows one input for each kind of detail listed in `missing`, in the fixed order title, date,
 * start, place, whatever the order of that list. It keeps no state: values come in through
 * `answers`, and each edit goes out through `onAnswer` as just the fields that changed. The parent
 * must merge those and pass the result back, or the inputs would not move on.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { BeaconDateField } from '@/beacon/when/BeaconDateField';
import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { type DetailAnswers } from '@/business-connections/detail/detail-answers';
import { CheckRow } from '@/business-connections/kit/CheckRow';
import { Field } from '@/business-connections/kit/Field';
import { importStyles } from '@/business-connections/kit/import-styles';
import { PlaceSearch } from '@/business-connections/place/PlaceSearch';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ImportMissing } from '@/data/business/imports-records';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

interface DetailQuestionsProps {
  /**
   * Decides which inputs appear. An empty list renders nothing.
   */
  missing: readonly ImportMissing[];
  answers: DetailAnswers;
  /**
   * Gets a part of the record, such as { title } alone. Replacing the whole record with it would
   * lose the other answers.
   */
  onAnswer: (changes: Partial<DetailAnswers>) => void;
  connectionId: string;
  repository: BusinessConnectionsRepository;
}

/**
 * What is left in `search` is connectionId and repository, which only PlaceSearch needs. A prop
 * added to the interface but not named here would be passed on to it too. Ticking the untimed box
 * hides the time field without clearing `clock`, so a time chosen earlier comes back when the box
 * is unticked. Until then toItemAnswer lets `untimed` win.
 */
export function DetailQuestions({ missing, answers, onAnswer, ...search }: DetailQuestionsProps) {
  return (
    <>
      {missing.includes('title') ? (
        <Field
          autoCapitalize="sentences"
          label={COPY.askTitle}
          onChangeText={(title) => onAnswer({ title })}
          testID="business-detail-title"
          value={answers.title}
        />
      ) : null}
      {missing.includes('date') ? (
        <Question heading={COPY.askDate} testID="business-detail-date">
          <BeaconDateField
            onChange={(date) => onAnswer({ date })}
            testID="business-detail-date-field"
            value={answers.date}
          />
        </Question>
      ) : null}
      {missing.includes('start') ? (
        <Question heading={COPY.askStart} testID="business-detail-start">
          {answers.untimed ? null : (
            <BeaconTimeField
              label={COPY.knownTime}
              onChange={(clock) => onAnswer({ clock })}
              placeholder="Choose a start time"
              testID="business-detail-start-field"
              value={answers.clock}
            />
          )}
          <CheckRow
            accessibilityLabel={COPY.noSetTime}
            checked={answers.untimed}
            onPress={() => onAnswer({ untimed: !answers.untimed })}
            testID="business-detail-untimed"
          >
            <Text type="body">{COPY.noSetTime}</Text>
          </CheckRow>
        </Question>
      ) : null}
      {missing.includes('place') ? (
        <Question heading={COPY.askPlace} testID="business-detail-place">
          <PlaceSearch
            {...search}
            onSelect={({ venueId }) => onAnswer({ venueId })}
            selectedVenueId={answers.venueId}
            testID="business-detail-place-search"
          />
        </Question>
      ) : null}
    </>
  );
}

/**
 * Gives a heading to inputs that are more than a single labelled line. The title needs none, since
 * Field takes its own label.
 */
function Question(props: { heading: string; testID: string; children: ReactNode }) {
  return (
    <View style={importStyles.section} testID={props.testID}>
      <Text accessibilityRole="header" style={partStyles.strong}>
        {props.heading}
      </Text>
      {props.children}
    </View>
  );
}

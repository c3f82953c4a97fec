/*
 * Shows a new event as it will appear, with its photo, before it is published. The preview takes
 * its title, times and place from `eventDetailsOf`, while category, price and link are listed
 * below it from the form. Publish and the way back both go through `composer`; a failed try shows
 * its sentence in `problem` above the buttons. While `busy` is set, "Change details" is disabled,
 * so that button can't leave the page during a publish.
 */
import { View } from 'react-native';

import { ContributionPreview } from '@/beacon/contribution/ContributionPreview';
import { eventDetailsOf } from '@/business/composer/event-rules';
import { EventPhoto } from '@/business/composer/EventPhoto';
import { type Composer } from '@/business/composer/useComposer';
import { eventCategoryLabel } from '@/data/events/event';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FieldHint } from '@/design/form/FieldHint';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

export function EventReviewPage({ composer }: { composer: Composer }) {
  const { opened, form, photo, problem, busy, publish, leavePage } = composer;
  // Rows without a value drop out: a price of two spaces trims to an empty string and gets no row,
  // while " $5 " is shown as "Price: $5". Each label is also the row's React key and the end of
  // its test id, `event-review-price` for Price, so labels have to stay distinct and a new wording
  // changes the id.
  const lines = Object.entries({
    Category: eventCategoryLabel(form.category),
    Price: form.price.trim(),
    Link: form.ticketUrl.trim(),
  }).filter(([, value]) => value);

  return (
    <AccountPage
      backLabel="Event details"
      onBack={leavePage}
      subtitle={`Publishing as ${opened.businessName}`}
      testID="business-composer-review"
      title="Review your event"
    >
      <ContributionPreview
        description={form.description}
        details={eventDetailsOf(form, opened)}
        poster={{ kind: 'business', name: opened.businessName }}
      />
      <View style={partStyles.stack}>
        {lines.map(([label, value]) => (
          <Text
            key={label}
            testID={`event-review-${label.toLowerCase()}`}
            type="body"
          >{`${label}: ${value}`}</Text>
        ))}
      </View>
      <EventPhoto photo={photo} testID="event-review-photo" />
      <FieldHint testID="event-review-public">
        Publishing puts this on Saltmere right away, where everyone can see it.
      </FieldHint>
      <ProblemNotice testID="event-problem" text={problem} />
      <SecondTapGuard>
        <Button busy={busy} label="Publish" onPress={publish} size="large" testID="event-publish" />
        <Button
          disabled={busy}
          label="Change details"
          onPress={leavePage}
          testID="event-review-edit"
          variant="secondary"
        />
      </SecondTapGuard>
    </AccountPage>
  );
}

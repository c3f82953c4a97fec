/*
 * Shows the result of posting: the event in a card, a sentence on what came of it and buttons for
 * what to do next. postedWords picks the wording from the posted params, while the component
 * decides which parts appear, since a button also needs its callback. It keeps no state, so the
 * same props give the same page.
 */
import { StyleSheet, View } from 'react-native';

import { formatContributionTime } from '@/beacon/contribution/contribution-details';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { EARLIER_TRY_STANDS, postedWords } from '@/beacon/contribution/posted-words';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { AccountPage } from '@/design/AccountPage';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface ContributionPostedProps extends ContributionPostedParams {
  onBack: () => void;
  /**
   * Without it there is no open button, whatever the outcome.
   */
  onOpenEvent?: (eventId: string) => void;
  onManage?: () => void;
  onShareAnother?: () => void;
  backLabel?: string;
}

/** Says what came of a typed event, or of a business's. */
export function ContributionPosted({
  onBack,
  onOpenEvent,
  onManage,
  onShareAnother,
  backLabel = 'Diru Durevi',
  ...posted
}: ContributionPostedProps) {
  const { accentStrong } = useSaltmereColors();
  const { details, eventId } = posted;
  // posted is what remains once the callbacks and backLabel are taken out, so it can be handed
  // over whole. A new prop that is not part of the params has to be taken out above as well.
  const { title, sentence, note, openLabel, manageLabel } = postedWords(posted);
  // An event that was already listed does not count as live here, though it can be opened: the
  // LIVE tag is kept for what this post published.
  const live = posted.outcome === 'live';
  // Opening takes three things: words that offer it, an id and a handler. A held event fails on
  // the first even if it carries an eventId, and an empty id counts as none.
  const opens = openLabel && eventId && onOpenEvent;
  // Manage gets the main button style when there is nothing to open, and the secondary one when
  // the open button stands above it, so the two do not compete. The capital letter matters: JSX
  // would take a lower-case name for a built-in element.
  const ManageButton = opens ? SecondaryButton : BeaconButton;

  return (
    <AccountPage
      backLabel={backLabel}
      backTestID="contribution-posted-back"
      onBack={onBack}
      testID="contribution-posted"
      title={title}
    >
      {posted.repeated ? (
        <Notice testID="contribution-posted-repeated" text={EARLIER_TRY_STANDS} tone="info" />
      ) : null}
      <Card testID="contribution-posted-event">
        {live ? (
          <View style={[styles.tag, { backgroundColor: accentStrong }]}>
            <Text color="onAccentStrong" type="label">
              LIVE
            </Text>
          </View>
        ) : null}
        <View style={styles.lines}>
          <Text type="eventTitle">{details.title}</Text>
          <Text type="body">{formatBeaconDay(details.date)}</Text>
          <Text testID="contribution-posted-time" type="body">
            {formatContributionTime(details.startTime, details.endTime)}
          </Text>
          <Text type="body">{details.place}</Text>
        </View>
      </Card>
      <Text
        live
        testID={live ? 'contribution-posted-where' : 'contribution-posted-reason'}
        type="body"
      >
        {sentence}
      </Text>
      {note ? (
        <Text color="textMuted" type="body">
          {note}
        </Text>
      ) : null}
      {opens ? (
        <BeaconButton
          label={openLabel}
          onPress={() => onOpenEvent(eventId)}
          testID={live ? 'contribution-open-event' : 'contribution-open-existing'}
        />
      ) : null}
      {onManage ? (
        <ManageButton label={manageLabel} onPress={onManage} testID="contribution-manage" />
      ) : null}
      {onShareAnother ? (
        <SecondaryButton
          label="Share something else"
          onPress={onShareAnother}
          testID="contribution-share-another"
        />
      ) : null}
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    borderRadius: SaltmereRadius.pill,
  },
  lines: { gap: Spacing.one },
});

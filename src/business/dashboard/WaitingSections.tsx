/*
 * Lists what a business owner still has to finish, in two independent sections: announcements that
 * lack a detail, and drafts of events. A section whose list is empty is left out with its heading,
 * so with both empty nothing is drawn. Each entry gets a title to stand in when it has none, and a
 * press hands its identifiers to the caller, which does the opening.
 */
import { View } from 'react-native';

import { LinkRow } from '@/business/dashboard/LinkRow';
import { OptionCard } from '@/business/kit/OptionCard';
import { addDetailsLabel } from '@/business-connections/words/imports-line-words';
import { trimmedText } from '@/data/backend/row-fields';
import { type BusinessDashboard } from '@/data/business/business-records';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';

interface WaitingSectionsProps extends Pick<BusinessDashboard, 'attention' | 'drafts'> {
  /**
   * Takes both ids, since an item is opened together with the connection it came through.
   */
  onFixItem: (connectionId: string, itemId: string) => void;
  /**
   * Takes the draft's `clientKey`, whereas the list key and the test ID below use its `id`. The
   * two must not be swapped.
   */
  onOpenDraft: (clientKey: string) => void;
}

/** What waits for the owner: announcements that lack a detail, and drafts. */
export function WaitingSections({
  attention,
  drafts,
  onFixItem,
  onOpenDraft,
}: WaitingSectionsProps) {
  return (
    <>
      {attention.length > 0 ? (
        <Section testID="business-attention" title="Needs a detail">
          {attention.map((item) => {
            // Just a null or undefined title is replaced here; an empty one would be shown as it
            // is.
            const title = item.title ?? 'An announcement with no name yet';
            // Built from what is missing, and used for both the visible link and its accessibility
            // label, so the two agree.
            const label = addDetailsLabel(item.missing);
            return (
              <Card key={item.itemId}>
                <View>
                  <Text style={partStyles.strong}>{title}</Text>
                  <FieldHint>From your Facebook Page</FieldHint>
                </View>
                <LinkRow>
                  <TextLink
                    accessibilityLabel={`${label}: ${title}`}
                    label={label}
                    onPress={() => onFixItem(item.connectionId, item.itemId)}
                    testID={`business-attention-${item.itemId}`}
                  />
                </LinkRow>
              </Card>
            );
          })}
        </Section>
      ) : null}
      {drafts.length > 0 ? (
        <Section testID="business-drafts" title="Drafts">
          {drafts.map(({ id, clientKey, fields }) => {
            // The title passes through `trimmedText` first, so the fallback depends on the trimmed
            // text and not on what was typed.
            const title = trimmedText(fields.title) ?? 'Untitled event';
            return (
              <OptionCard
                accessibilityLabel={`Draft: ${title}. Continue`}
                detail="Continue"
                detailColor="accentText"
                heading={title}
                key={id}
                onPress={() => onOpenDraft(clientKey)}
                testID={`business-draft-${id}`}
              />
            );
          })}
        </Section>
      ) : null}
    </>
  );
}

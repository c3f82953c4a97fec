/*
 * Asks which business hosts the event and turns the answer into a link to that business's page.
 * The repository, the release switch and the form of the id together decide whether a lookup is
 * made, and the answer decides whether anything is drawn.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { isUuid } from '@/common/uuid';
import { businessPagesEnabled } from '@/data/business/business-release';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';

/** Leads to the page of the business that hosts the event, where there is one. */
export function EventBusinessLink({ eventId }: { eventId: string }) {
  const repository = useBusinessRepository();
  // The id becomes the load key only when all three hold; otherwise the key is null. The `!`
  // inside `read` leans on this, because a key is set only while there is a repository.
  const asks = repository && businessPagesEnabled() && isUuid(eventId);
  const { value: answer } = useKeyedLoad(
    {
      key: asks ? eventId : null,
      refresh: repository,
      read: () => repository!.eventBusiness(eventId),
    },
    { newKey: 'clear' },
  );
  // No answer yet, a failed read and an event without a business all end here, so the heading
  // shows neither a placeholder nor an error.
  if (!answer?.ok || !answer.value) return null;

  const { name, slug } = answer.value;
  return (
    <ButtonFrame
      accessibilityLabel={`Hosted by ${name}`}
      accessibilityRole="link"
      hitSlop={8}
      onPress={() => router.navigate({ pathname: '/business/[ref]', params: { ref: slug } })}
      style={styles.link}
      testID="event-business-link"
    >
      <Text color="accentText" style={styles.label} type="body">{`Hosted by ${name} ›`}</Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 36, alignSelf: 'flex-start', justifyContent: 'center' },
  label: { fontWeight: '700' },
});

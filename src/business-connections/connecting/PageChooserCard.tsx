/*
 * Draws the chooser's state as a card of Pages to tick, with one button to connect them and one to
 * cancel. It holds no state: presses go to the chooser's methods, and the result comes back as a
 * new chooser.state.
 */
import { View } from 'react-native';

import { type PageChooser } from '@/business-connections/connecting/usePageChooser';
import { Aside } from '@/business-connections/kit/Aside';
import { CheckRow } from '@/business-connections/kit/CheckRow';
import { BUSINESS_CONNECTIONS_COPY as COPY } from '@/business-connections/words/connections-words';
import { type PendingPage } from '@/data/business/connection-records';
import { PillButton } from '@/design/buttons/PillButton';
import { Loading } from '@/design/Loading';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

export function PageChooserCard({ chooser }: { chooser: PageChooser }) {
  // Null means that no choice is pending, so the card takes up no room.
  if (!chooser.state) return null;
  if (chooser.state === 'loading') return <Loading testID="business-connections-chooser-loading" />;

  // Past the two checks above, the state is the ready object, which TypeScript now knows as well.
  const { pages, selected, busy, problem } = chooser.state;
  // While busy is set, the rows and both buttons are disabled, so the choice can't change under a
  // running request. With busy 'select', for example, the first button shows as busy and Cancel is
  // merely disabled. An empty selection disables the first button alone.
  return (
    <Card testID="business-connections-chooser">
      <Text accessibilityRole="header" type="heading">
        {COPY.chooseHeading}
      </Text>
      <Aside>{COPY.chooseBody}</Aside>
      {pages.map((page) => (
        <PageChoice
          checked={selected.includes(page.pageId)}
          disabled={busy !== null}
          key={page.pageId}
          onPress={() => chooser.toggle(page.pageId)}
          page={page}
        />
      ))}
      <ProblemNotice testID="business-connections-chooser-problem" text={problem} />
      <View style={partStyles.buttonRow}>
        <PillButton
          busy={busy === 'select'}
          disabled={selected.length === 0 || busy !== null}
          label={COPY.connectSelected}
          onPress={chooser.connectSelected}
          primary
          testID="business-connections-connect-selected"
        />
        <PillButton
          accessibilityHint="Connects nothing and forgets this list of Pages"
          busy={busy === 'discard'}
          disabled={busy !== null}
          label={COPY.cancel}
          onPress={chooser.discard}
          testID="business-connections-cancel-choice"
        />
      </View>
    </Card>
  );
}

interface PageChoiceProps {
  page: PendingPage;
  checked: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Takes the page apart and passes the rest, namely checked, disabled and onPress, on to CheckRow.
 */
function PageChoice({ page: { pageId, name, category, canRead }, ...row }: PageChoiceProps) {
  // A Page that can't be read stays listed with the reason, both as visible text and as the hint,
  // so the member learns why it is ruled out. The spoken label joins name and category, as in
  // "Corner Bakery, Café".
  return (
    <CheckRow
      {...row}
      accessibilityHint={canRead ? undefined : COPY.cannotRead}
      accessibilityLabel={category ? `${name}, ${category}` : name}
      ruledOut={!canRead}
      testID={`business-connections-page-${pageId}`}
    >
      <Text color={canRead ? 'text' : 'textMuted'} style={partStyles.strong}>
        {name}
      </Text>
      {category ? <Aside>{category}</Aside> : null}
      {canRead ? null : (
        <Aside testID={`business-connections-page-cannot-read-${pageId}`}>{COPY.cannotRead}</Aside>
      )}
    </CheckRow>
  );
}

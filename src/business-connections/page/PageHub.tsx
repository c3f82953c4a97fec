/*
 * Lays out the hub of one connected Page from data and handlers passed in; the sole state kept
 * here is whether the leftover posts are expanded. Each import item is sorted by its status into
 * one of four groups, and the groups become cards before anything is laid out, so that sections
 * can look at their lengths. The attention and recent sections are shown even when they hold no
 * cards, with a line of text instead, while the removed and leftover ones vanish. Reconnecting
 * feeds the status chip, the reconnect card and the manage actions alike, so the three agree.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { type ImportItemActions, ImportItemCard } from '@/business-connections/page/ImportItemCard';
import { ManageActions } from '@/business-connections/page/ManageActions';
import { PageStatus } from '@/business-connections/page/PageStatus';
import { ReconnectCard, type Reconnecting } from '@/business-connections/page/ReconnectCard';
import { type PageActions } from '@/business-connections/page/usePageActions';
import {
  ImportedEventCards,
  type OpenImportedEvent,
} from '@/business-connections/preview/ImportedEventCards';
import { notEventsToggle } from '@/business-connections/words/imports-line-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type Connection } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import {
  type ImportItem,
  type ImportItemStatus,
  type ImportsOverview,
} from '@/data/business/imports-records';
import { Button } from '@/design/buttons/Button';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { Text } from '@/design/Text';

/**
 * `imports` must be a real overview: a loaded page can hold null there, and that case has to be
 * settled before the hub is rendered. `itemActions` is called during render, once for each item,
 * so it has to be cheap and free of side effects. Without `onCreateBusiness` the card that offers
 * a business page is left out.
 */
interface PageHubProps {
  connection: Connection;
  imports: ImportsOverview;
  actions: PageActions;
  itemActions: (item: ImportItem) => ImportItemActions;
  reconnecting: Reconnecting;
  repository: BusinessConnectionsRepository;
  timeZone: string;
  onOpenEvent?: OpenImportedEvent;
  onCreateBusiness?: (connectionId: string) => void;
}

/**
 * Sections of the hub. 'others' is never written in `GROUPS`; it is what a status without an entry
 * falls back to.
 */
type Group = 'attention' | 'recent' | 'removed' | 'others';

/**
 * Partial on purpose of the fallback in `cardsOf`: a status added to `ImportItemStatus` compiles
 * without an entry and lands among the others, behind the toggle. One that needs the owner must be
 * entered here, or it will not count as needing attention.
 */
const GROUPS: Partial<Record<ImportItemStatus, Group>> = {
  'needs-detail': 'attention',
  'waiting-place': 'attention',
  published: 'recent',
  'already-listed': 'recent',
  withdrawn: 'removed',
  suppressed: 'removed',
};

/** How a Page’s imports stand, what became of its posts, and what its owner can do. */
export function PageHub({
  connection,
  imports,
  actions,
  itemActions,
  reconnecting,
  repository,
  timeZone,
  onOpenEvent,
  onCreateBusiness,
}: PageHubProps) {
  // Starts folded. The choice outlives a reload of the imports as long as the hub stays mounted.
  const [othersShown, setOthersShown] = useState(false);
  const { managedHere, place } = imports.settings;
  // With no place at all this is false, so a missing place does not raise the waiting card here.
  const awaitingPlace = place?.status === 'awaiting-review';

  // Keeps the order of `imports.items` within a group. An item has one status and so appears in
  // exactly one of the four calls: for needs-detail, published, withdrawn, published and a status
  // with no entry, the groups hold 1, 2, 1 and 1 cards.
  const cardsOf = (group: Group) =>
    imports.items
      .filter(({ status }) => (GROUPS[status] ?? 'others') === group)
      .map((item) => (
        <ImportItemCard actions={itemActions(item)} item={item} key={item.id} timeZone={timeZone} />
      ));
  // Also decides the "nothing needed" text: it appears when this list is empty, no reconnect is
  // needed and no place awaits review. A new kind of attention card must join that condition too,
  // or both would show together.
  const attention = cardsOf('attention');
  const recent = cardsOf('recent');
  const removed = cardsOf('removed');
  // Built even while folded, because the toggle needs the count for its label and its own
  // presence.
  const others = cardsOf('others');

  return (
    <View style={importStyles.body} testID="business-page-hub">
      {actions.notice ? <Notice {...actions.notice} testID="business-page-notice" /> : null}
      {managedHere ? null : (
        <Card testID="business-page-managed-elsewhere">
          <Text style={partStyles.strong}>{COPY.managedElsewhere}</Text>
          <Aside>{COPY.managedElsewhereBody}</Aside>
        </Card>
      )}

      <View style={importStyles.section}>
        <SectionHeading>{COPY.statusHeading}</SectionHeading>
        <PageStatus imports={imports} needsReconnect={reconnecting.needed} timeZone={timeZone} />
      </View>

      <View style={importStyles.section} testID="business-page-attention">
        <SectionHeading>{COPY.attentionHeading}</SectionHeading>
        {reconnecting.needed ? <ReconnectCard {...reconnecting} /> : null}
        {awaitingPlace ? (
          <Card testID="business-page-awaiting-place">
            <Text style={partStyles.strong}>{COPY.placeWaiting}</Text>
            <Aside>{COPY.placeWaitingBody}</Aside>
          </Card>
        ) : null}
        {attention}
        {reconnecting.needed || awaitingPlace || attention.length > 0 ? null : (
          <Text color="textMuted" testID="business-page-nothing-needed" type="body">
            {COPY.nothingNeeded}
          </Text>
        )}
      </View>

      {onCreateBusiness ? (
        <Card testID="business-page-create">
          <Text type="body">
            Give this Facebook Page a business page on Saltmere: your details, your events and a
            dashboard in one place.
          </Text>
          <Button
            label="Create your business page"
            onPress={() => onCreateBusiness(connection.id)}
            testID="business-page-create-button"
          />
        </Card>
      ) : null}

      <ImportedEventCards
        catalog={imports.catalog}
        items={imports.items}
        onOpenEvent={onOpenEvent}
        repository={repository}
        testID="business-page-in-saltmere"
      />

      <View style={importStyles.section} testID="business-page-recent">
        <SectionHeading>{COPY.recentHeading}</SectionHeading>
        {recent.length === 0 ? (
          <Text color="textMuted" testID="business-page-no-imports" type="body">
            {COPY.noImportsYet}
          </Text>
        ) : null}
        {recent}
      </View>

      {removed.length > 0 ? (
        <View style={importStyles.section} testID="business-page-removed">
          <SectionHeading>{COPY.removedHeading}</SectionHeading>
          {removed}
        </View>
      ) : null}

      {others.length > 0 ? (
        <Button
          accessibilityHint={
            othersShown ? undefined : 'Shows the posts Saltmere read and left alone'
          }
          label={notEventsToggle(others.length, othersShown)}
          onPress={() => setOthersShown(!othersShown)}
          style={[importStyles.start, importStyles.flush]}
          testID="business-page-others-toggle"
          variant="text"
        />
      ) : null}
      {others.length > 0 && othersShown ? (
        <View style={importStyles.section} testID="business-page-others">
          {others}
        </View>
      ) : null}

      <ManageActions
        actions={actions}
        imports={imports}
        pageName={connection.pageName}
        reconnecting={reconnecting}
      />
    </View>
  );
}

/*
 * Sums up a Page's connection and imports in one card: two chips, the last success, an optional
 * line on the present state, and the place. The chips and the state line are worked out
 * separately, from `needsReconnect`, the settings and the health, so a change to one doesn't carry
 * over to the others.
 */
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { Chip } from '@/business-connections/kit/Chip';
import { formatLocalDateTime } from '@/business-connections/local-time';
import { placeInFull } from '@/business-connections/place/place-words';
import { lastSuccessLine } from '@/business-connections/words/imports-line-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type ImportsOverview, type ImportsPlace } from '@/data/business/imports-records';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

interface PageStatusProps {
  imports: ImportsOverview;
  needsReconnect: boolean;
  timeZone: string;
}

/**
 * The order is the priority: health comes before settings, so a Page that is paused and failing
 * reads as failing. Other health states, such as needs_reconnect, fall through to the settings.
 * Null means imports are on with nothing to add, and the line is then left out.
 */
function stateLine({ health, settings }: ImportsOverview): string | null {
  if (health.state === 'checking') return COPY.checkingNow;
  if (health.state === 'failing') return COPY.failingLine;
  if (settings.paused) return COPY.pausedLine;
  return settings.enabled ? null : COPY.offLine;
}

/**
 * An organizer gets a fixed line, since its events are not tied to one place; other kinds are
 * spelled out in full.
 */
function placeLine(place: ImportsPlace | null): string {
  if (!place) return COPY.noPlaceLine;
  return place.kind === 'organizer'
    ? COPY.organizerLine
    : `Your events happen at ${placeInFull(place)}`;
}

export function PageStatus({ imports, needsReconnect, timeZone }: PageStatusProps) {
  const { enabled, paused, place } = imports.settings;
  // Empty when there is no success to format, which the card words as not checked yet.
  const succeeded = formatLocalDateTime(imports.health.lastSuccessAt, timeZone);
  const state = stateLine(imports);
  // Used only when `enabled` is false, to tell a pause from imports that are simply off.
  const notOn = paused ? COPY.importsPaused : COPY.importsOff;

  return (
    <Card testID="business-page-status">
      <View style={partStyles.buttonRow}>
        <Chip
          label={needsReconnect ? COPY.needsReconnect : COPY.connected}
          testID="business-page-connection-status"
          tone={needsReconnect ? 'attention' : 'good'}
        />
        <Chip
          label={enabled ? COPY.importsOn : notOn}
          testID="business-page-imports-status"
          tone={enabled ? 'good' : 'quiet'}
        />
      </View>
      <Aside testID="business-page-last-success">
        {succeeded ? lastSuccessLine(succeeded) : COPY.notCheckedYet}
      </Aside>
      {state ? (
        <Text testID="business-page-state-line" type="body">
          {state}
        </Text>
      ) : null}
      <Text testID="business-page-place" type="body">
        {placeLine(place)}
      </Text>
    </Card>
  );
}

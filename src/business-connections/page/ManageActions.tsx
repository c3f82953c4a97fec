/*
 * Lists what a member can do with a connected Page, each as a button with its explanation beside
 * it. A table built from the import settings states for each action whether it is offered, how it
 * reads and what it calls; the component drops the ones not offered and draws the rest in table
 * order. The work itself is done by the page actions passed in, whose `busy` key marks the button
 * of the operation under way.
 */
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { importStyles } from '@/business-connections/kit/import-styles';
import { type Reconnecting } from '@/business-connections/page/ReconnectCard';
import { type BusyKey, type PageActions } from '@/business-connections/page/usePageActions';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type ImportsOverview } from '@/data/business/imports-records';
import { Button } from '@/design/buttons/Button';
import { SectionHeading } from '@/design/parts/SectionHeading';

interface ManageActionsProps {
  pageName: string;
  imports: ImportsOverview;
  actions: PageActions;
  reconnecting: Reconnecting;
}

/**
 * `busyKey` ties a button to the operation that it starts, and `quiet` draws it as plain text
 * instead of a secondary button.
 */
interface Action {
  name: string;
  offered: boolean;
  label: string;
  explanation: string;
  busyKey?: BusyKey;
  quiet?: boolean;
  onPress?: () => void;
}

/**
 * Pause, resume and turn-on exclude each other. Enabled imports offer pause; disabled ones offer
 * resume if `paused` is set and turn-on otherwise. If the Page is not managed here, just
 * reconnecting and disconnecting can remain.
 */
function actionsOf({ pageName, imports, actions, reconnecting }: ManageActionsProps): Action[] {
  const { managedHere, enabled, paused, place } = imports.settings;
  // Flyer reading may be absent from the overview, and then counts as off.
  const readsFlyers = imports.flyerReading?.on === true;
  return [
    {
      name: 'check-now',
      offered: managedHere,
      label: COPY.checkNow,
      explanation: COPY.checkNowBody,
      busyKey: 'check',
      onPress: actions.checkNow,
    },
    {
      name: 'pause',
      offered: managedHere && enabled,
      label: COPY.pause,
      explanation: COPY.pauseBody,
      busyKey: 'enabled',
      onPress: () => actions.askToPause(pageName),
    },
    {
      name: 'resume',
      offered: managedHere && !enabled && paused,
      label: COPY.resume,
      explanation: COPY.resumeBody,
      busyKey: 'enabled',
      onPress: actions.resume,
    },
    {
      name: 'turn-on',
      offered: managedHere && !enabled && !paused,
      label: COPY.turnOn,
      explanation: COPY.offLine,
      // The place's status goes along, undefined when there is no place yet.
      onPress: () => actions.turnOn(imports, place?.status),
    },
    {
      name: 'flyer-reading',
      offered: managedHere && imports.flyerReading?.available === true,
      label: readsFlyers ? COPY.flyerOffLabel : COPY.flyerOnLabel,
      explanation: readsFlyers ? COPY.flyerOffBody : COPY.flyerOnBody,
      busyKey: 'flyers',
      // Asks for the opposite of the current state, in step with the label: while flyers are read,
      // the button says off and sends false.
      onPress: () => actions.setFlyerReading(!readsFlyers),
    },
    {
      name: 'change-place',
      offered: managedHere,
      label: COPY.changePlace,
      explanation: COPY.changePlaceBody,
      onPress: () => actions.setStep('place'),
    },
    {
      name: 'reconnect-action',
      offered: reconnecting.start !== undefined && !reconnecting.needed,
      label: COPY.reconnect,
      explanation: COPY.reconnectBody,
      onPress: reconnecting.start,
    },
    {
      name: 'disconnect',
      offered: true,
      label: COPY.disconnect,
      explanation: COPY.disconnectBody,
      busyKey: 'disconnect',
      quiet: true,
      // Disconnecting is offered in every state, and `managedHere` goes along to the question that
      // is asked first.
      onPress: () => actions.askToDisconnect(pageName, managedHere),
    },
  ];
}

export function ManageActions(props: ManageActionsProps) {
  // The Page's name is added to each accessibility label, and the explanation doubles as the hint.
  return (
    <View style={importStyles.body} testID="business-page-actions">
      <SectionHeading>{COPY.actionsHeading}</SectionHeading>
      {actionsOf(props)
        .filter(({ offered }) => offered)
        .map(({ name, label, explanation, busyKey, quiet, onPress }) => (
          <View key={name} style={importStyles.actionRow}>
            <Button
              accessibilityHint={explanation}
              accessibilityLabel={`${label}, ${props.pageName}`}
              busy={busyKey === props.actions.busy}
              label={label}
              onPress={onPress}
              style={[importStyles.start, quiet && importStyles.flush]}
              testID={`business-page-${name}`}
              variant={quiet ? 'text' : 'secondary'}
            />
            <Aside>{explanation}</Aside>
          </View>
        ))}
    </View>
  );
}

import { StyleSheet, View } from 'react-native';

import { type PlanParticipant } from '@/data/vaduvodus/plan-records';
import { PillButton } from '@/design/buttons/PillButton';
import { partStyles } from '@/design/parts/part-styles';
import { FriendsGroup } from '@/friends/kit/FriendsGroup';
import { MemberRow } from '@/friends/kit/MemberRow';
import { StateTag } from '@/friends/kit/StateTag';
import { PLAN_NAMELESS } from '@/vaduvodu/plan/plan-words';
import { type PlanActions } from '@/vaduvodu/plan/usePlanActions';

interface PlanPeopleProps {
  participants: readonly PlanParticipant[];
  actions: PlanActions;
  /** Of the whole plan. */
  testID: string;
}

export function PlanPeople({ participants, actions, testID }: PlanPeopleProps) {
  return (
    <FriendsGroup testID={`${testID}-people`}>
      {participants.map(({ name, handle, isOwner, isMe, ref }, place) => {
        const displayName = name ?? PLAN_NAMELESS;
        return (
          <MemberRow
            actions={
              <View style={[partStyles.buttonRow, styles.ends]}>
                {isOwner || isMe ? <StateTag label={isOwner ? 'Sent it' : 'You'} /> : null}
                {ref ? (
                  <PillButton
                    accessibilityLabel={`Remove ${displayName} from the plan`}
                    busy={actions.isPending('remove-person', ref)}
                    disabled={actions.busy}
                    label="Remove"
                    onPress={() => actions.removePerson(ref, displayName)}
                    testID={`${testID}-remove-person-${place}`}
                  />
                ) : null}
              </View>
            }
            first={place === 0}
            key={ref ?? place}
            member={{ displayName, handle }}
            testID={`${testID}-person-${place}`}
          />
        );
      })}
    </FriendsGroup>
  );
}

const styles = StyleSheet.create({ ends: { alignItems: 'center' } });

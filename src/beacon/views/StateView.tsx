/*
 * Picks the view for the screen's current state and passes the rest of the props through
 * unchanged. The camera is excluded by type, so the switch covers each kind it can be given and
 * needs no default.
 */
import { type BeaconScreenState } from '@/beacon/screen/screen-state';
import { ConfirmedView } from '@/beacon/views/ConfirmedView';
import { IntroView } from '@/beacon/views/IntroView';
import { OpenView } from '@/beacon/views/OpenView';
import { FailedView, PreviewView, SendingView } from '@/beacon/views/UnsentViews';
import { type ViewProps } from '@/beacon/views/view-props';

export function StateView({
  state,
  ...view
}: ViewProps<Exclude<BeaconScreenState['kind'], 'camera'>>) {
  // The state is passed on separately because the switch narrows it to the kind each view expects.
  switch (state.kind) {
    case 'intro':
      return <IntroView {...view} state={state} />;
    case 'preview':
      return <PreviewView {...view} state={state} />;
    case 'sending':
      return <SendingView {...view} state={state} />;
    case 'failed':
      return <FailedView {...view} state={state} />;
    case 'open':
      // Keyed by submission, so moving from one to another mounts a new view instead of carrying
      // local state over.
      return <OpenView {...view} key={state.submissionId} state={state} />;
    case 'confirmed':
      return <ConfirmedView {...view} key={state.submissionId} state={state} />;
  }
}

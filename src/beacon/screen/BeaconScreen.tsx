/*
 * Puts the tab together: hooks hold the state of the flow, the member's earlier Beacons and the
 * standing of the current one, and the render picks a view from them. Without a signed-in member
 * the repository is null, the hooks still run, and the intro with NotReadyView is shown. The
 * camera state takes over the whole screen; every other state is a page whose masthead and body
 * follow from the flow's state and the standing.
 */
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { CameraStage } from '@/beacon/camera/CameraStage';
import { type CameraComponent, inAppBeaconCamera } from '@/beacon/camera/in-app-camera';
import { BeaconLandedHero } from '@/beacon/hero/BeaconLandedHero';
import { RunningProgress } from '@/beacon/progress/RunningProgress';
import { mastheadTitle, progressDrive } from '@/beacon/screen/beacon-standing';
import { Masthead } from '@/beacon/screen/Masthead';
import { type BeaconOpenRequest } from '@/beacon/screen/open-request';
import { INTRO } from '@/beacon/screen/screen-state';
import { useBeaconFlow } from '@/beacon/screen/useBeaconFlow';
import { useBeaconStanding } from '@/beacon/screen/useBeaconStanding';
import { useScrollToNews } from '@/beacon/screen/useScrollToNews';
import { useBeaconHistory } from '@/beacon/useBeaconHistory';
import { useBeaconRepository } from '@/beacon/useBeaconRepository';
import { IntroHeader } from '@/beacon/views/IntroHeader';
import { NotReadyView } from '@/beacon/views/NotReadyView';
import { StateView } from '@/beacon/views/StateView';
import { type BeaconWays } from '@/beacon/views/view-props';
import { type Instant } from '@/common/zoned-time';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { useHardwareBack } from '@/platform/back-button';
import { openSystemSettings } from '@/platform/outside/system-settings';
import { type PhotoPicker, systemPicker } from '@/platform/photos/photo-picker';

/**
 * The optional repository, picker, camera, settings and motion props replace the platform's own
 * when given, so the screen can be run without a device.
 */
export interface BeaconScreenProps extends BeaconWays {
  /** A change lists the member's Beacons again. */
  reloadToken?: number;
  openRequest?: BeaconOpenRequest | null;
  /** The request is no longer to be followed, as after a reload. */
  onRequestOver?: () => void;
  /** Where Back leads from a Vedude that was opened from My Beacons. */
  onReturnToMyBeacons?: () => void;
  isFocused?: boolean;

  repository?: BeaconRepository | null;
  picker?: PhotoPicker;
  /** Null leaves every photo to the system's own capture. */
  cameraComponent?: CameraComponent | null;
  openSettings?: () => void;
  now?: Instant;
  reduceMotion?: boolean;
}

/**
 * A failure to open the settings is swallowed, since the caller doesn't wait for the result and
 * the rejection would otherwise go unhandled.
 */
const openAppSettings = () => void openSystemSettings().catch(() => {});

/** The Diru Durevi tab: from the photo of a flyer to a published event. */
export function BeaconScreen(props: BeaconScreenProps) {
  const { reloadToken, openRequest = null, onReturnToMyBeacons, isFocused = true, now } = props;
  const { picker = systemPicker, cameraComponent, openSettings = openAppSettings } = props;
  const { anchor } = useSaltmereColors();
  const { status } = useAuth();
  const systemReducesMotion = useReduceMotion();
  // An explicit false also wins over the system setting; only a missing value falls back to it.
  const reduceMotion = props.reduceMotion ?? systemReducesMotion;
  const available = useBeaconRepository(props.repository);
  // While the sign-in is being restored or is absent, the hooks below receive null even if a
  // repository is available.
  const repository = status === 'signed-in' ? available : null;
  const history = useBeaconHistory(repository, reloadToken);

  // Undefined and null differ here: undefined asks for the in-app camera, while null means there
  // is none. A default value in the destructuring would blur this for the reader, so the prop is
  // passed through as it is.
  const findCamera = () => (cameraComponent === undefined ? inAppBeaconCamera() : cameraComponent);
  const flow = useBeaconFlow({
    repository,
    picker,
    // Looked up when the flow asks and not on every render.
    hasCamera: () => findCamera() !== null,
    openRequest,
    onRequestOver: props.onRequestOver,
    onReturnToMyBeacons,
    onChanged: history.refresh,
  });
  // The flow's own state may outlast a sign-out, so it is hidden here and not reset.
  const state = repository ? flow.state : INTRO;
  const standing = useBeaconStanding(repository, state, flow.lastConfirmed, history);
  // On the intro or in an unfocused tab Back is left to the platform. Listening there would keep
  // the member from leaving the tab.
  useHardwareBack(flow.goBack, isFocused && state.kind !== 'intro');

  // A publication that is live but has no event id yet doesn't count as landed, so the ordinary
  // masthead stays.
  const isLanded = Boolean(standing.publication?.live?.eventId);
  const { scroll, onBodyLayout } = useScrollToNews(state, isLanded);

  // Returns only after all hooks have run, as their order must not change between renders.
  // CameraStage is mounted only while the tab is focused, though the state is kept. Its non-null
  // camera relies on this state being entered only when hasCamera has answered true.
  if (state.kind === 'camera') {
    return (
      <View style={[styles.stage, { backgroundColor: anchor }]} testID="beacon-camera-stage">
        {isFocused && (
          <CameraStage
            camera={findCamera()!}
            onChooseFromPhotos={() => flow.choosePhoto(state)}
            onDone={(outcome) => flow.picked(outcome, state.fallback)}
            openSettings={openSettings}
          />
        )}
      </View>
    );
  }

  return (
    <DestinationPage
      bodyTestID="beacon-body"
      ground="background"
      masthead={
        state.kind === 'intro' ? (
          <IntroHeader flow={flow} ready={repository !== null} ways={props} />
        ) : isLanded ? (
          <BeaconLandedHero reduceMotion={reduceMotion} />
        ) : (
          <Masthead title={mastheadTitle(state, standing)} />
        )
      }
      onBodyLayout={onBodyLayout}
      scrollProps={{ automaticallyAdjustKeyboardInsets: true }}
      scrollRef={scroll}
    >
      {repository ? (
        <RunningProgress drive={progressDrive(state, standing)} reduceMotion={reduceMotion}>
          <StateView
            {...{ flow, standing, history, repository, openSettings, now, reduceMotion, scroll }}
            state={state}
            ways={props}
          />
        </RunningProgress>
      ) : (
        <NotReadyView {...props} />
      )}
    </DestinationPage>
  );
}

const styles = StyleSheet.create({ stage: { flex: 1 } });

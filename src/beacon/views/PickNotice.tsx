/*
 * Turns the notice left by a failed pick into words, and adds a button where the phone's settings
 * can help.
 */
import { type BeaconNotice } from '@/beacon/screen/screen-state';
import { BEACON_NOTICE_COPY } from '@/beacon/screen/screen-words';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Notice } from '@/design/notices/Notice';

interface PickNoticeProps {
  notice: BeaconNotice | undefined;
  openSettings: () => void;
}

/** Why the last try at taking or choosing a photo gave none. */
export function PickNotice({ notice, openSettings }: PickNoticeProps) {
  // Callers can render this without checking, since no notice draws nothing.
  if (!notice) return null;
  // Only `camera-blocked` gets the button; the other notices are words alone.
  return (
    <>
      <Notice testID="beacon-notice" text={BEACON_NOTICE_COPY[notice]} tone="caution" />
      {notice === 'camera-blocked' && (
        <SecondaryButton
          label="Open Settings"
          onPress={openSettings}
          testID="beacon-open-settings"
        />
      )}
    </>
  );
}

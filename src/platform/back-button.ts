import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Follows the phone's own back button while `active`. The handler says whether it has dealt with
 * the press; one that it has not goes on to the system.
 */
export function useHardwareBack(handler: () => boolean, active: boolean): void {
  const onPress = useEffectEvent(handler);

  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => onPress());
    return () => subscription.remove();
  }, [active]);
}

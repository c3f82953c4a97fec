import { useNavigationContainerRef } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/**
 * Closes what lies over the whole app as soon as another page opens beneath it, as a reminder or a
 * link makes it do: the tap would seem to have done nothing.
 */
export function useCloseOnMove(visible: boolean, onClose: () => void): void {
  const navigation = useNavigationContainerRef();
  const close = useEffectEvent(onClose);

  useEffect(() => {
    // There is none where a part of the app is drawn by itself.
    if (!visible || !navigation) return;
    const frontPage = () =>
      navigation.isReady()
        ? (navigation.getCurrentRoute() as { key: string } | undefined)?.key
        : undefined;
    let openedOver = frontPage();
    return navigation.addListener('state', () => {
      openedOver = openedOver ?? frontPage();
      if (frontPage() !== openedOver) close();
    });
  }, [navigation, visible]);
}

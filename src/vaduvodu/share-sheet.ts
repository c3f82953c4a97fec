import { shareText } from '@/platform/outside/share';
import { VADUVODU_SHARE_TITLE, vaduvoduShareMessage } from '@/vaduvodu/vaduvodu-links';

/** False when the sheet could not open. What the person chose in it is not known. */
export function presentShareSheet(url: string): Promise<boolean> {
  return shareText({ message: vaduvoduShareMessage(url), title: VADUVODU_SHARE_TITLE }).then(
    () => true,
    () => false,
  );
}

/*
 * Shows the shared `NothingHere` page for addresses that match no other route.
 */
import { NothingHere } from '@/shell/NothingHere';

export default function NotFoundRoute() {
  return <NothingHere />;
}

import { Unmatched, useRouter } from 'expo-router';

import { KIT_PAGE_ON } from '@/common/settings';
import { KitPage } from '@/design/kit/KitPage';

/** For development: a release build has no such page. */
export default function KitRoute() {
  const router = useRouter();
  if (!__DEV__ && !KIT_PAGE_ON) return <Unmatched />;
  return <KitPage onBack={() => (router.canGoBack() ? router.back() : router.replace('/'))} />;
}

import { KIT_PAGE_ON } from '@/common/settings';
import { KitPage } from '@/design/kit/KitPage';
import { NothingHere } from '@/shell/NothingHere';
import { useGoBack } from '@/shell/useGoBack';

/** For development: a release build has no such page. */
export default function KitRoute() {
  const goBack = useGoBack('/');
  return __DEV__ || KIT_PAGE_ON ? <KitPage onBack={goBack} /> : <NothingHere />;
}

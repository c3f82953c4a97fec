/*
 * Shows the search and offers ways on to places, movies, tonight and the weekend. Those pages go
 * through `openOnce`, events through `openEvent`. The token from `useRefocusToken` lets the screen
 * notice that the visitor has come back to it.
 */
import { SearchScreen } from '@/explore/search/SearchScreen';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function SearchRoute() {
  const goBack = useGoBack('/');
  const openOnce = useOpenOnce();
  const refocusToken = useRefocusToken({ countsAbsence: true });

  return (
    <SearchScreen
      onBack={goBack}
      onOpenEvent={openEvent}
      onOpenExplore={() => openOnce('/explore')}
      onOpenMovies={() => openOnce('/movies')}
      onOpenTonight={() => openOnce('/tonight')}
      onOpenWeekend={() => openOnce('/weekend')}
      refocusToken={refocusToken}
    />
  );
}

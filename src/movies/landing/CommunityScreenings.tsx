/*
 * Shows up to three community screenings on the landing page, worded against the first day of the
 * discovery session. While loading, after a failure or with no screenings it draws nothing,
 * heading included.
 */
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  COMMUNITY_SCREENINGS_HEADING,
  COMMUNITY_SCREENINGS_SUBTITLE,
} from '@/movies/landing/landing-words';
import { LandingSection } from '@/movies/landing/LandingSection';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { ScreeningList } from '@/movies/screenings/ScreeningList';
import { useMovieScreenings } from '@/movies/screenings/useScreenings';

const SHOWN = 3;

/** The next few, when there are any; their own page tells of loading and of failures. */
export function CommunityScreenings({ onOpenEvent }: { onOpenEvent?: (eventId: string) => void }) {
  const read = useMovieScreenings();
  // Read before the early return because it is a hook. The assertion relies on the session holding
  // at least one day.
  const todayKey = useDiscoverySession().days[0]!.key;
  // Returning null for the whole section keeps a heading from standing over an empty list.
  if (read.status !== 'listed' || read.screenings.length === 0) return null;
  return (
    <LandingSection
      icon={MOVIE_ICONS.sparkles}
      subtitle={COMMUNITY_SCREENINGS_SUBTITLE}
      testID="movies-landing-screenings"
      title={COMMUNITY_SCREENINGS_HEADING}
    >
      <ScreeningList
        events={read.screenings.slice(0, SHOWN)}
        onOpenEvent={onOpenEvent}
        testIDPrefix="movies-landing-"
        todayKey={todayKey}
      />
    </LandingSection>
  );
}

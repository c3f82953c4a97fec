import { useFeedArt } from '@/cards/art/useFeedArt';
import { CompactEventRow, type EventRowProps } from '@/performers/CompactEventRow';

/** The page around it is the venue's: the row neither names the place nor repeats its photo. */
export function VenueEventRow(props: EventRowProps) {
  const art = {
    ...useFeedArt(props.event),
    placePhotoUri: undefined,
    onPlacePhotoError: undefined,
  };
  return <CompactEventRow {...props} art={art} name="venue-event" />;
}

import { Signpost } from '@/shell/Signpost';
import { useGoTo } from '@/shell/useGoTo';

export default function MapRoute() {
  const goTo = useGoTo();
  return (
    <Signpost
      body="Every event in the Feed names its place and town, and you can look around any town you like."
      heading="The map isn’t in Saltmere yet"
      onGoOn={() => goTo('/')}
      onwardLabel="See what’s on"
      testID="map-signpost"
      title="Map"
    />
  );
}

import { Signpost } from '@/shell/Signpost';
import { useGoTo } from '@/shell/useGoTo';

export default function BeaconRoute() {
  const goTo = useGoTo();
  return (
    <Signpost
      body="This is where you’ll share the flyer of an event you’ve come across. For now, the Feed has what others are putting on."
      heading="Sharing flyers isn’t in Saltmere yet"
      onGoOn={() => goTo('/')}
      onwardLabel="See what’s on"
      testID="beacon-signpost"
      title="Diru Durevi"
    />
  );
}

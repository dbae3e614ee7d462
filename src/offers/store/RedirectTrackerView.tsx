import { useEffect, useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { Loader } from '../../ui/Loader';
import { type RedirectTrack, trackRedirects } from './trackRedirects';

interface Props {
  offer: Offer;
  onRedirect?: (track: RedirectTrack) => void;
  onComplete?: (track: RedirectTrack) => void;
  onError?: (track: RedirectTrack) => void;
}

/** Follows an offer's click address and shows the progress. */
export function RedirectTrackerView({ offer, onRedirect, onComplete, onError }: Props) {
  const [status, setStatus] = useState('');
  const isMounted = useIsMounted();

  // biome-ignore lint/correctness/useExhaustiveDependencies: follows the link once, when the screen opens
  useEffect(() => {
    const { Network, Offer } = Lib.Orbexa;
    const controller = new AbortController();
    const follow = async () => {
      const app = Network.packageName(offer) ?? '';
      const note = (track: RedirectTrack) => {
        if (!isMounted.current) return;
        setStatus('Redirecting...');
        onRedirect?.(track);
      };
      const track = await trackRedirects(Offer.click_url(offer), app, note, controller);
      if (!isMounted.current) return;
      setStatus(track.hasFailed ? 'Error' : 'Complete');
      if (track.hasFailed) onError?.(track);
      else onComplete?.(track);
    };
    follow();
    return () => controller.abort();
  }, []);

  return <Loader text={status} />;
}

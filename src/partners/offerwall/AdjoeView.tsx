import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Loader } from '../../ui/Loader';
import { leave } from '../leave';

/** Opens the offerwall, and closes itself when the member comes back. */
export function AdjoeView() {
  useTrigger('App.resume', () => leave('ad_joe'));
  useEffect(() => {
    open();
  }, []);
  return <Loader />;
}

async function open() {
  await Lib.Adjoe.start();
  // The member may have left the screen in the meantime.
  if (Lib.Router.getCurrentRoute() !== 'ad_joe') return;
  if (!(await Lib.Adjoe.showOfferwall())) leave('ad_joe');
}

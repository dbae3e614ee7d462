import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { noResponseText } from '../../lib/server/response';
import { Loader } from '../../ui/Loader';
import { leave } from '../leave';

/** Opens a survey of the exchange outside the app, and closes itself. */
export function InnovateLanding() {
  useEffect(() => {
    open();
  }, []);
  return <Loader />;
}

const back = () => leave('innovate');

async function open() {
  const link = await Lib.SurveyExchange.getEntryLink();
  // The member may have left the screen in the meantime.
  if (Lib.Router.getCurrentRoute() !== 'innovate') return;
  if (await Lib.SurveyExchange.open(link)) {
    // The screen of an earlier survey would stay, and not pay for this one.
    Lib.Router.forget(['innovate_completion']);
    back();
    return;
  }
  const options = [{ title: 'Ok', callback: back }];
  const reason = link === undefined ? noResponseText : 'No available surveys.';
  Lib.Modals.fork('Innovate', reason, options, 'Cancel', back);
}

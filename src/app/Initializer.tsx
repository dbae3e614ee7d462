import { type PropsWithChildren, useEffect, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { goDown } from '../account/maintenance';
import { Lib } from '../lib/Lib';
import { useLive } from '../lib/rendering/useLive';
import { LoaderInit } from '../onboarding/setup/LoaderInit';
import { links } from '../platform/links';
import { performance } from '../platform/performance';
import { startUp } from './startUp';
import { getOperations, getStatusValue, isAppReady } from './state/selectors';

const startTimeout = 10_000;

/** Starts the app and shows the boot loader until a member, an edition and the settings are there. */
export function Initializer({ children }: PropsWithChildren) {
  useLive();
  const ready = useSelector(isAppReady);
  const status = useSelector(getStatusValue);
  const operations = useSelector(getOperations);
  const [trace] = useState(() => performance.startTrace('js_initialization'));

  // Runs before the first frame, which then has the edition's background.
  const [, setStarted] = useState(false);
  useLayoutEffect(() => {
    startUp();
    setStarted(true);
  }, []);

  // Once open, the app stays open: a later record with missing fields must not close the member's screen.
  const [mayLaunch, setMayLaunch] = useState(false);
  const isReady = operations.status === 'down' || (ready && !Lib.Member.anonymous());
  if (isReady && !mayLaunch) setMayLaunch(true);

  useEffect(() => {
    if (mayLaunch) return trace.stop();
    const giveUp = setTimeout(() => {
      reportWhatIsMissing();
      // Shows the maintenance screen, which retries and then opens the app.
      goDown();
    }, startTimeout);
    return () => clearTimeout(giveUp);
  }, [mayLaunch, trace]);

  useEffect(() => {
    if (!mayLaunch) return links.onOpened(Lib.LinkingHelper.handleEarlyURL);
  }, [mayLaunch]);

  return mayLaunch ? children : <LoaderInit text={status} />;
}

function reportWhatIsMissing() {
  const { Config, Event, Member, Program } = Lib;
  if (!Program.current.slug) Event.track('program_load_failed');
  if (!Config.val('features')) Event.track('config_load_failed');
  if (!Member.current.guid) Event.track('member_load_failed');
  else if (!Member.current.features?.length) Event.track('mentorix_load_failed');
}

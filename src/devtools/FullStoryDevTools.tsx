import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { ToolPage } from './ToolPage';
import { ToolRow } from './ToolRow';
import { ToolSection } from './ToolSection';

/** Shows the state of the session recorder and the data that it receives about the member. */
export function FullStoryDevTools() {
  const { AdTracking, Device, FullStory, LinkingHelper, Member } = Lib;
  const { player_id, account_age, developer, elite, redemption_count, xp } = Member.current;
  const rows = {
    player_id,
    account_age,
    developer,
    elite,
    redemption_count,
    tracking_enabled: AdTracking.enabled(),
    usage_enabled: Boolean(Device.info.usage_enabled),
    xp,
  };
  const launch = (address: string | null) =>
    address ? LinkingHelper.open(address) : Lib.Modals.alert('Nothing is recorded.', 'FullStory');
  return (
    <ToolPage title="FullStory Tools">
      <ToolSection title="FullStory Data">
        <ToolRow title="Initialized" value={FullStory.initialized} />
        <ToolRow title="Replay Start URL" value={FullStory.replayStartUrl} />
        <ToolRow title="Replay Now URL" value={FullStory.replayNowUrl} />
        <ToolRow title="Session ID" value={FullStory.sessionId} />
      </ToolSection>
      <ToolSection title="Identifiers Reported">
        {Object.entries(rows).map(([name, value]) => (
          <ToolRow key={name} title={name} value={value} />
        ))}
        <AwesomeButton
          text="Launch Replay Start URL"
          onPress={() => launch(FullStory.replayStartUrl)}
        />
        <AwesomeButton
          text="Launch Replay Now URL"
          onPress={() => launch(FullStory.replayNowUrl)}
        />
        <AwesomeButton text="Shut Down Current Session" onPress={FullStory.shutdown} />
        <AwesomeButton text="Restart Session" onPress={FullStory.restart} />
      </ToolSection>
    </ToolPage>
  );
}

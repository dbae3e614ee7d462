import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';

/** The ways to the help desk: its articles, and a person. */
export const HelpDeskButtons = () => (
  <>
    <AwesomeButton text="Open Help Center" onPress={() => Lib.Zendesk.showHelpCenter()} />
    <AwesomeButton
      theme="secondary"
      text="Contact Support"
      onPress={() => Lib.Zendesk.startChat()}
    />
  </>
);

import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';

/** The buttons that open the help desk's articles and the member's tickets. */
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

import { AwesomeButton } from '../ui/AwesomeButton';
import { QaActions } from './QaActions';
import { ToolPage } from './ToolPage';
import { ToolSection } from './ToolSection';

/** The actions by the titles of their sections and buttons. */
const sections: Record<string, Record<string, () => unknown>> = {
  Player: {
    stride_field_player: QaActions.stride_field_player,
    new_player: QaActions.new_player,
    existing_player: QaActions.existing_player,
  },
  Sessions: {
    session_1: () => QaActions.set_session(1),
    next_session: () => QaActions.inc_session(1),
    prev_session: () => QaActions.inc_session(-1),
  },
  Messages: {
    'Onboarding Organic': () => QaActions.send_push('Onboarding Organic'),
    'New User - Organic': () => QaActions.send_push('New User - Organic'),
    'AppInstall - Y - B1': () => QaActions.send_messpage_templage_push('AppInstall - Y - B1'),
  },
  Events: Object.fromEntries(
    [
      'trivia_round_end',
      'orbexa_install',
      'install_first_open',
      'fist_bump',
      'survey_complete',
    ].map((name) => [name, () => QaActions.trigger_event(name)]),
  ),
  Points: {
    '0': () => QaActions.point_balance(0),
    '+100k': () => QaActions.point_balance(100_000),
    '-100k': () => QaActions.point_balance(-100_000),
  },
};

export const QaTools = () => (
  <ToolPage title="QA TOOLS">
    {Object.entries(sections).map(([title, buttons]) => (
      <ToolSection key={title} title={title}>
        {Object.entries(buttons).map(([text, onPress]) => (
          <AwesomeButton key={text} text={text} onPress={onPress} />
        ))}
      </ToolSection>
    ))}
  </ToolPage>
);

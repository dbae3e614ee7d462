import { AwesomeButton } from '../ui/AwesomeButton';
import { navigationMap } from './navigationMap';
import { ToolPage } from './ToolPage';
import { ToolSection } from './ToolSection';

/** Opens any screen directly. */
export const NavigationDevTools = () => (
  <ToolPage title="NAV MAP">
    {Object.entries(navigationMap).map(([title, places]) => (
      <ToolSection key={title} title={title}>
        {places.map(({ text, open }) => (
          <AwesomeButton key={text} text={text} onPress={open} />
        ))}
      </ToolSection>
    ))}
  </ToolPage>
);

import { TestAppTransitionModal } from '../../../src/onboarding/setup/TestAppTransitionModal';
import type { Shelf } from '../Shelf';

/** What new members see only in some cases. */
export const setup: Shelf = {
  'welcome from the test app': () => <TestAppTransitionModal bonusPoints={10_000} />,
};

import { ExistingAccountButton } from '../../../src/onboarding/setup/ExistingAccountButton';
import { TestAppTransitionModal } from '../../../src/onboarding/setup/TestAppTransitionModal';
import type { Shelf } from '../Shelf';

/** Parts of the setup that only some members see. */
export const setup: Shelf = {
  'welcome from the test app': () => <TestAppTransitionModal bonusPoints={10_000} />,
  'way back to an older account': () => <ExistingAccountButton />,
};

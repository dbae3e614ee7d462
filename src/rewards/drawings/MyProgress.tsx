import { GoalProgress } from './GoalProgress';

/** The way to the chosen prize in the modal window: `Modals.component(<MyProgress />)`. */
export const MyProgress = () => <GoalProgress modal />;
MyProgress.modal_type = 'my_progress';

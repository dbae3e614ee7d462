import { Empty } from '../../ui/Empty';

/** Shown instead of a drawing that has ended or is not available. */
export const NoDrawing = () => (
  <Empty icon="fontawesome|trophy" message="Prize currently unavailable" />
);

import { Empty } from '../../ui/Empty';

/** Stands where a drawing has ended or can't be had. */
export const NoDrawing = () => (
  <Empty icon="fontawesome|trophy" message="Prize currently unavailable" />
);

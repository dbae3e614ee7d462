import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { serverData, useServerData } from '../../lib/useServerData';

const key = ['contests', 'specials'];

/** The drawings that members enter with their points. */
export const useSpecials = () => useServerData(key, () => Lib.Contests.getContest('specials'));

// By then the server has counted the entry.
Trigger.on(
  'Points.used',
  'useSpecials',
  () => setTimeout(() => serverData.invalidateQueries({ queryKey: key }), 2000),
  undefined,
  false,
  true,
);

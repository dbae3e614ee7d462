import { Lib } from '../lib/Lib';

/** The id under which partners know the member. It is empty until there is a member. */
export const playerId = () => String(Lib.Member.current.player_id ?? '');

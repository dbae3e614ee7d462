import { Lib } from '../lib/Lib';

/** The member as partners know them; empty until there is one. */
export const playerId = () => String(Lib.Member.current.player_id ?? '');

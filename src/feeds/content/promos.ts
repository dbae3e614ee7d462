import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { recordWith } from '../../lib/server/response';

/** A member in a promotion, with a prize or a comment. */
export interface PromoEntry {
  name?: string | null;
  avatar?: string | null;
  prize?: {
    name?: string | null;
    title?: string | null;
    short_name?: string | null;
    image?: string | null;
  } | null;
  comment?: string | null;
}

export interface NoticeRecord {
  subtitle?: string | null;
  title?: string | null;
  body?: string | null;
  /** The target of the button. */
  goto?: string | null;
  call_to_action?: string | null;
}

export interface PromoRecord extends NoticeRecord {
  id?: number;
  template?: string;
  image?: { large?: string | null } | null;
  data?: PromoEntry[] | null;
}

export interface Promos {
  promos?: PromoRecord[] | null;
  notices?: NoticeRecord[] | null;
}

export async function loadPromos(): Promise<Promos | undefined> {
  const { body, failed } = await Lib.Remote.get<Promos>('/programs/:program_id/promos/promos.json');
  const isGood = !failed && isRecord(body) && (body.promos || body.notices);
  return isGood ? body : undefined;
}

/** Loads a single promotion. */
export async function loadPromo(id: number): Promise<PromoRecord | undefined> {
  const path = '/programs/:program_id/promos/show.json';
  return recordWith(await Lib.Remote.get<PromoRecord>(path, { id }), 'template');
}

import { Lib } from '../lib/Lib';
import {
  isAccepted,
  noResponseText,
  outcomeOf,
  recordOf,
  recordWith,
} from '../lib/server/response';
import { showRefusal } from './showRefusal';

export interface TermsOfUseRecord {
  id?: number;
  body?: string;
  major_version?: number;
  minor_version?: number;
  updated_at?: string;
}

let cached: TermsOfUseRecord | undefined;

/** The terms of use, to which members agree before their first order. */
export const TermsOfUse = {
  /** The latest terms. They are loaded once for each start of the app. */
  async latest(): Promise<TermsOfUseRecord | undefined> {
    if (cached) return cached;
    const response = await Lib.Remote.get<TermsOfUseRecord>('/api/v1/terms_of_use_versions/latest');
    const terms = recordWith(response, 'id');
    if (typeof terms?.body === 'string') cached = terms;
    return cached;
  },

  /** Returns whether the member still has to agree; undefined without a usable response. */
  async needed(): Promise<boolean | undefined> {
    const response = await Lib.Remote.get<{ needed?: boolean }>(
      '/api/v1/terms_of_use_agreements/needed',
      { player_id: Lib.Member.current.player_id },
    );
    const agreement = recordOf(response);
    return agreement && agreement.needed !== false;
  },

  /** Returns whether the server accepted the agreement. If not, the member is told why. */
  async agree({ id }: TermsOfUseRecord): Promise<boolean> {
    const { player_id } = Lib.Member.current;
    const response = await Lib.Remote.post('/api/v1/terms_of_use_agreements', {
      terms_of_use_agreement: { terms_of_use_version_id: id, player_id },
    });
    if (isAccepted(response)) return true;
    showRefusal(response, outcomeOf(response).reason || noResponseText);
    return false;
  },
};

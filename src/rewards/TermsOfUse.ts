import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { noResponseText, outcomeOf, recordWith } from '../lib/server/response';

export interface TermsOfUseRecord {
  id?: number;
  body?: string;
  major_version?: number;
  minor_version?: number;
  updated_at?: string;
}

let held: TermsOfUseRecord | undefined;

/** What members agree to before their first order. */
export const TermsOfUse = {
  /** The terms of today, which stay the same until the app is started anew. */
  async latest(): Promise<TermsOfUseRecord | undefined> {
    if (held) return held;
    const response = await Lib.Remote.get<TermsOfUseRecord>('/api/v1/terms_of_use_versions/latest');
    const terms = recordWith(response, 'id');
    if (typeof terms?.body === 'string') held = terms;
    return held;
  },

  /** Whether the member still has to agree; nothing when the server gives no answer. */
  async needed(): Promise<boolean | undefined> {
    const { body, failed } = await Lib.Remote.get('/api/v1/terms_of_use_agreements/needed', {
      player_id: Lib.Member.current.player_id,
    });
    return failed || !isRecord(body) ? undefined : body.needed !== false;
  },

  /** Returns whether the server accepted the agreement, also with an empty response. Else the member reads why not. */
  async agree({ id }: TermsOfUseRecord): Promise<boolean> {
    const { player_id } = Lib.Member.current;
    const response = await Lib.Remote.post('/api/v1/terms_of_use_agreements', {
      terms_of_use_agreement: { terms_of_use_version_id: id, player_id },
    });
    const { reason } = outcomeOf(response);
    if (!response.failed && !reason) return true;
    Lib.Modals.alert(reason || noResponseText, 'Error');
    return false;
  },
};

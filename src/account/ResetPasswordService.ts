import { Lib } from '../lib/Lib';
import { errorText, hasClearOutcome, isError, noResponseText } from '../lib/server/response';

/** The account that gets a new password. */
interface ResetPlayer {
  id?: number | string;
  email?: string;
}

interface ResetReply {
  status?: string;
  message?: string;
  errors?: unknown;
  player?: ResetPlayer;
}

/** The requests that lead from a forgotten password to a new one. Each tells the member what went wrong. */
export const ResetPasswordService = {
  /** Asks for the e-mail with the link. Returns whether it was sent. */
  async start(email: string): Promise<boolean> {
    const { body } = await Lib.Remote.post<ResetReply>('/reset_password/start', { email });
    Lib.Modals.alert(body?.message ?? noResponseText);
    return body?.status === 'success';
  },

  /** Finds the account of a link's token: null for an invalid link, undefined when no server could tell. */
  async find(token: string): Promise<ResetPlayer | null | undefined> {
    const response = await Lib.Remote.post<ResetReply>('/reset_password/find', { token });
    if (!hasClearOutcome(response)) return undefined;
    return response.body?.message ? null : response.body?.player;
  },

  /** Returns whether the server accepted the new password. */
  async reset(token: string, password: string, password_confirmation: string): Promise<boolean> {
    const passwords = { token, password, password_confirmation };
    const { body } = await Lib.Remote.post<ResetReply>('/reset_password/reset', passwords);
    const { status, message, errors } = body ?? {};
    const succeeded = status === 'success' && !isError(errors);
    const text = succeeded ? message : errorText(errors) || noResponseText;
    if (text) Lib.Modals.alert(text);
    return succeeded;
  },
};

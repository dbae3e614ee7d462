import { Lib } from '../lib/Lib';
import { isError, noResponseText } from '../lib/server/response';

/** The account whose password is to be changed. */
interface ResetPlayer {
  id?: number | string;
  email?: string;
}

interface ResetReply {
  status?: string;
  message?: string;
  errors?: string;
  player?: ResetPlayer;
}

/** The steps from a forgotten password to a new one. Each tells the member what went wrong. */
export const ResetPasswordService = {
  /** Asks for the mail with the link; answers whether it is on its way. */
  async start(email: string): Promise<boolean> {
    const { body } = await Lib.Remote.post<ResetReply>('/reset_password/start', { email });
    Lib.Modals.alert(body?.message ?? noResponseText);
    return body?.status === 'success';
  },

  /** Finds the account that the link's token belongs to: null for a bad link, nothing when nobody knows. */
  async find(token: string): Promise<ResetPlayer | null | undefined> {
    const { body } = await Lib.Remote.post<ResetReply>('/reset_password/find', { token });
    return body?.message ? null : body?.player;
  },

  /** Answers whether the new password was taken. */
  async reset(token: string, password: string, password_confirmation: string): Promise<boolean> {
    const passwords = { token, password, password_confirmation };
    const { body } = await Lib.Remote.post<ResetReply>('/reset_password/reset', passwords);
    const succeeded = body?.status === 'success' && !isError(body.errors);
    const text = succeeded ? body.message : (body?.errors ?? noResponseText);
    if (text) Lib.Modals.alert(text);
    return succeeded;
  },
};

import { Lib } from '../lib/Lib';
import { oneEnd } from '../lib/oneEnd';

/** The account whose password is to be changed. */
export interface ResetPlayer {
  id?: number | string;
  email?: string;
}

interface ResetReply {
  status?: string;
  message?: string;
  errors?: string;
  player?: ResetPlayer;
}

/** The steps from a forgotten password to a new one. */
export const ResetPasswordService = {
  /** Asks for the mail with the link. */
  start(email: string, done?: (reply: ResetReply) => void) {
    Lib.Remote.post<ResetReply>('/reset_password/start', { email }, (reply) => {
      if (reply?.message) Lib.Modals.alert(reply.message);
      if (reply?.status === 'success') done?.(reply);
    });
  },

  /** Finds the account that the link's token belongs to. */
  find(token: string, found: (player: ResetPlayer) => void, failed: () => void) {
    Lib.Remote.post(
      '/reset_password/find',
      { token },
      ...oneEnd<ResetReply>(({ message, player }) => {
        if (player && !message) found(player);
        else failed();
      }, failed),
    );
  },

  reset(
    token: string,
    password: string,
    password_confirmation: string,
    done?: (player?: ResetPlayer) => void,
    failed?: () => void,
  ) {
    Lib.Remote.post<ResetReply>(
      '/reset_password/reset',
      { token, password, password_confirmation },
      (reply) => {
        if (reply?.errors) Lib.Modals.alert(reply.errors);
        else if (reply?.status === 'success') {
          if (reply.message) Lib.Modals.alert(reply.message);
          done?.(reply.player);
          return;
        }
        failed?.();
      },
      (error) => {
        if (typeof error === 'string') Lib.Modals.alert(error);
        failed?.();
      },
    );
  },
};

import { secureStorage } from '../platform/secureStorage';
import { Debug } from './Debug';
import type { Answer } from './reply';
import { Trigger } from './Trigger';

declare module './Trigger' {
  interface Events {
    /** Whether the server now accepts the token for the member's personal data. */
    'JWT.authorized': boolean;
    'JWT.removed': undefined;
  }
}

/** The token that every request carries, and whether it opens the member's personal data. */
export const JWT = {
  val: (secureStorage.get('jwt') ?? '') as string | null,
  authorized: false,

  set(token?: string | null) {
    if (!token) return;
    JWT.val = token;
    keep(token);
  },

  get(callback: (token: string) => void) {
    callback(JWT.val ?? '');
  },

  isAuthorized: () => JWT.authorized,

  /** Learns from the reply to a request for personal data. */
  setAuthorizedStatus(reply: unknown, answer?: Answer) {
    // A server in trouble says nothing about the member.
    if (!reply || (answer?.status ?? 0) >= 500) return;
    authorize(!answer?.failed && !isRefusal(reply));
  },

  remove(callback?: () => void) {
    JWT.val = null;
    keep('');
    authorize(false);
    Trigger.fire('JWT.removed');
    callback?.();
  },
};

function authorize(authorized: boolean) {
  if (authorized === JWT.authorized) return;
  JWT.authorized = authorized;
  Trigger.fire('JWT.authorized', authorized);
}

function isRefusal(reply: unknown) {
  if (Array.isArray(reply)) return reply.length === 0;
  const { status, errors } = reply as { status?: unknown; errors?: { length?: number } | null };
  return /unauthorized|500/.test(String(status)) || Boolean(errors?.length);
}

function keep(token: string) {
  try {
    if (token) secureStorage.set('jwt', token);
    else secureStorage.remove('jwt');
  } catch (error) {
    Debug.warn('jwt_security', 'The token cannot be kept', error);
  }
}

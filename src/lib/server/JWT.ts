import { secureStorage } from '../../platform/secureStorage';
import { Debug } from '../Debug';
import { onAccountSwitch } from '../onAccountSwitch';
import { isRecord } from '../records/isRecord';
import { Trigger } from '../Trigger';
import { isUnauthorized, type ServerResponse } from './response';
import { mainSide, type Side } from './servers';

declare module '../Trigger' {
  interface Events {
    /** The server shows the member's personal data from now on, or has closed them. */
    'JWT.authorized': undefined;
    'JWT.removed': undefined;
  }
}

const names = { production: 'jwt', staging: 'jwt_staging' } as const;
const tokens = {
  production: secureStorage.get(names.production) ?? '',
  staging: secureStorage.get(names.staging) ?? '',
};

/** The token that every request carries, and whether it opens the member's personal data. */
export const JWT = {
  /** That of the main API. */
  get val(): string {
    return JWT.of(mainSide());
  },
  of: (side: Side) => tokens[side],
  /** Undefined until a server has told. */
  authorized: undefined as boolean | undefined,

  /** Keeps what a server has given, by default the main API. */
  set(token?: string | null, side = mainSide()) {
    if (!token) return;
    // What the former one could not open, this one may.
    if (side === mainSide() && token !== JWT.val && JWT.isClosed()) authorize(undefined);
    keep(token, side);
  },

  get(callback: (token: string) => void) {
    callback(JWT.val);
  },

  isAuthorized: () => JWT.authorized === true,
  /** The server has refused personal data: the member has to enter a code first. */
  isClosed: () => JWT.authorized === false,

  /**
   * Learns from the reply to a request for personal data, and answers whether it holds them. Only a
   * refusal closes them: a server in trouble says nothing about the member.
   */
  setAuthorizedStatus(body: unknown, response?: ServerResponse): boolean {
    const isRefused = isRefusal(body, response?.status);
    const isOpen = !isRefused && !response?.failed && isData(body);
    if (isRefused || isOpen) authorize(isOpen);
    return isOpen;
  },

  remove(callback?: () => void) {
    keep('', 'production');
    keep('', 'staging');
    authorize(undefined);
    Trigger.fire('JWT.removed');
    callback?.();
  },
};

function authorize(authorized?: boolean) {
  if (authorized === JWT.authorized) return;
  JWT.authorized = authorized;
  Trigger.fire('JWT.authorized');
}

function isRefusal(body: unknown, httpStatus = 200) {
  // Without a record it was an outage, or the page of somebody on the way.
  if (httpStatus >= 500 || !isRecord(body)) return false;
  const { errors } = body as { errors?: { length?: number } | null };
  return (
    httpStatus === 401 || httpStatus === 403 || isUnauthorized(body) || Boolean(errors?.length)
  );
}

/** An empty list may be all there is, or all that is shown. */
const isData = (body: unknown) =>
  Array.isArray(body)
    ? body.length > 0
    : isRecord(body) && Object.keys(body).length > 0 && !String(body.status).includes('500');

onAccountSwitch('JWT', () => authorize(undefined));
// There, the same account may be open or closed.
Trigger.on('Servers.switched', 'JWT', () => authorize(undefined));

function keep(token: string, side: Side) {
  tokens[side] = token;
  try {
    if (token) secureStorage.set(names[side], token);
    else secureStorage.remove(names[side]);
  } catch (error) {
    Debug.warn('jwt_security', 'The token cannot be kept', error);
  }
}

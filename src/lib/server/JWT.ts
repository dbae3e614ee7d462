import { secureStorage } from '../../platform/secureStorage';
import { Debug } from '../Debug';
import { onAccountSwitch } from '../onAccountSwitch';
import { isRecord } from '../records/isRecord';
import { Trigger } from '../Trigger';
import { isUnauthorized, type ServerResponse } from './response';
import { mainSide, type Side } from './servers';

declare module '../Trigger' {
  interface Events {
    /** The access to the member's personal data has changed. */
    'JWT.authorized': undefined;
    'JWT.removed': undefined;
  }
}

const names = { production: 'jwt', staging: 'jwt_staging' } as const;
const tokens = {
  production: secureStorage.get(names.production) ?? '',
  staging: secureStorage.get(names.staging) ?? '',
};

/** The token that is sent with every request, and whether it gives access to personal data. */
export const JWT = {
  /** The token of the main API. */
  get val(): string {
    return JWT.of(mainSide());
  },
  of: (side: Side) => tokens[side],
  /** Whether the token gives access to personal data. Undefined while this is unknown. */
  authorized: undefined as boolean | undefined,

  /** Stores a token, by default that of the main API. */
  set(token?: string | null, side = mainSide()) {
    if (!token) return;
    const isNew = token !== JWT.of(side);
    store(token, side);
    // The new token may have the access that the old one lacked.
    if (isNew && side === mainSide() && JWT.isClosed()) authorize(undefined);
  },

  get(callback: (token: string) => void) {
    callback(JWT.val);
  },

  isAuthorized: () => JWT.authorized === true,
  /** Whether the server has refused access to personal data until the member enters a code. */
  isClosed: () => JWT.authorized === false,

  /**
   * Updates the access after a request for personal data. Returns whether the response contains them. Only a
   * refusal ends the access, not a failure of the server.
   */
  setAuthorizedStatus(body: unknown, response?: ServerResponse): boolean {
    const isRefused = isRefusal(body, response?.status);
    const isOpen = !isRefused && !response?.failed && isData(body);
    if (isRefused || isOpen) authorize(isOpen);
    return isOpen;
  },

  remove(callback?: () => void) {
    store('', 'production');
    store('', 'staging');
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
  // Without a record, the response is from an outage or from a proxy.
  if (httpStatus >= 500 || !isRecord(body)) return false;
  const { errors } = body as { errors?: { length?: number } | null };
  return (
    httpStatus === 401 || httpStatus === 403 || isUnauthorized(body) || Boolean(errors?.length)
  );
}

/** An empty list doesn't tell: there may be no data, or no access to them. */
const isData = (body: unknown) =>
  Array.isArray(body)
    ? body.length > 0
    : isRecord(body) && Object.keys(body).length > 0 && !String(body.status).includes('500');

onAccountSwitch('JWT', () => authorize(undefined));
// Other servers may give the same account different access.
Trigger.on('Servers.switched', 'JWT', () => authorize(undefined));

function store(token: string, side: Side) {
  tokens[side] = token;
  try {
    if (token) secureStorage.set(names[side], token);
    else secureStorage.remove(names[side]);
  } catch (error) {
    Debug.warn('jwt_security', 'The token could not be stored', error);
  }
}

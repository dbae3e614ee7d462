import { isRecord } from '../records/isRecord';
import { textOf } from '../records/textOf';

/** The result of a request. If it has failed, the body only explains why. */
export interface ServerResponse<Body = unknown> {
  /** The parsed JSON. Null for a response without content, or one that can't be parsed. */
  body: Body | null;
  /** There was no response, it has an error status, or its body can't be parsed. */
  failed: boolean;
  /** The HTTP status. Undefined without a response. */
  status?: number;
  /** The phone had no connection, so the server can't have received the request. */
  isUnsent?: boolean;
  /** The unparsed body, because maintenance may be announced in plain text. */
  text?: string;
  /** The `Date` header: when the response was sent, by the server's clock. */
  date?: string;
}

/** Returns the requested list, or undefined if the response contains anything else. */
export function listOf<Item>(response: ServerResponse<Item[]>): Item[] | undefined;
export function listOf<Item = unknown>(response: ServerResponse): Item[] | undefined;
export function listOf({ body, failed }: ServerResponse) {
  return !failed && Array.isArray(body) ? body : undefined;
}

/** Returns the requested list if it is a field of a record. */
export function listIn<Field extends string, Item>(
  { body, failed }: ServerResponse<{ [Name in Field]?: Item[] | null }>,
  field: Field,
): Item[] | undefined {
  return listOf({ body: (isRecord(body) && body[field]) || null, failed });
}

/** Returns the requested record, or undefined if it lacks a field that it must have. */
export function recordWith<Body extends object, Field extends keyof Body>(
  response: ServerResponse<Body>,
  field: Field,
): (Body & { [Name in Field]-?: NonNullable<Body[Name]> }) | undefined;
export function recordWith(
  response: ServerResponse,
  field: string,
): Record<string, unknown> | undefined;
export function recordWith({ body, failed }: ServerResponse, field: string) {
  return !failed && isRecord(body) && body[field] != null ? body : undefined;
}

/** Returns a requested record of which all fields are optional. It may be empty. */
export function recordOf<Body extends object>({ body, failed }: ServerResponse<Body>) {
  return !failed && isRecord(body) && !isRefusal(body) ? body : undefined;
}

/** The statuses after which a request should be repeated, with a valid token or later. */
const retryStatuses = [401, 407, 408, 425, 429];

/**
 * Whether the response says that the server accepted or refused the request. Use this for requests that pay or
 * cost points. After an outage, an empty response or the HTML page of a proxy, the outcome is unknown.
 */
export const hasClearOutcome = ({ status = 0, body }: ServerResponse) =>
  hasContent(body) && status < 500 && !retryStatuses.includes(status);

/** Whether the server received the request. Use this if nobody reads the response, so that it may be empty. */
export const isAcknowledged = (response: ServerResponse) =>
  !response.failed || hasClearOutcome(response);

/** Whether the server may have carried out the request without saying so. Only a look-up can tell. */
export const isOutcomeUnknown = (response: ServerResponse) =>
  !response.isUnsent && !hasClearOutcome(response) && !retryStatuses.includes(response.status ?? 0);

/** Whether the server accepted a request whose response may be empty. See `outcomeOf` for orders. */
export const isAccepted = ({ body, failed }: ServerResponse) => !failed && !isRefusal(body);

/** The message for members if the outcome of a request is unknown. */
export const noResponseText = 'Please check your connection and try again.';

/**
 * Whether the server has accepted an order, a cancellation or the like, which an empty response doesn't say.
 * After a refusal, `reason` is the explanation of the server, if there is one.
 */
export function outcomeOf({ body, failed, status = 200 }: ServerResponse) {
  const isRefused = status < 500 && isRefusal(body);
  return {
    isAccepted: !failed && !isRefused && hasContent(body),
    reason: isRefused ? reasonIn(body) : '',
  };
}

/** Whether the `error` or `errors` of a response contain any. Saved records are sent with empty ones. */
export const isError = (errors: unknown) =>
  typeof errors === 'object' ? Object.keys(errors ?? {}).length > 0 : Boolean(errors);

/** Converts errors to a text for the member: `{ last_name: ["can't be blank"] }` is "Last name can't be blank". */
export function errorText(errors: unknown): string {
  if (!isRecord(errors)) return [errors].flat().map(textOf).filter(Boolean).join(', ');
  return Object.entries(errors)
    .flatMap(([field, texts]) => [texts].flat().map((text) => sentence(field, textOf(text))))
    .join(', ');
}

/** Whether the member has to enter a code before the server accepts the request. */
export const isUnauthorized = (body: unknown) =>
  isRecord(body) && String(body.status).includes('unauthorized');

/** Whether the body is more than a record without errors. */
const hasContent = (body: unknown) =>
  isRecord(body) &&
  Object.entries(body).some(([name, value]) => !/^errors?$/.test(name) || isError(value));

const isRefusal = (body: unknown) =>
  isRecord(body) &&
  (isError(body.error) || isError(body.errors) || body.success === false || isUnauthorized(body));

function reasonIn(body: unknown): string {
  const { error, errors } = isRecord(body) ? body : {};
  const reason = errorText(error) || errorText(errors);
  return reason || (isUnauthorized(body) ? 'Please verify your account first.' : '');
}

function sentence(field: string, text: string) {
  const words = field === 'base' ? text : `${field.replaceAll('_', ' ')} ${text}`;
  return words.charAt(0).toUpperCase() + words.slice(1);
}

import {
  errorText,
  hasClearOutcome,
  isAcknowledged,
  isOutcomeUnknown,
  listOf,
  outcomeOf,
  recordWith,
  type ServerResponse,
} from './response';

const good = <Body>(body: Body) => ({ body, failed: false, status: 200 });
const bad = <Body>(body: Body) => ({ body, failed: true, status: 500 });

test('only a successful response with the requested type contains data', () => {
  const offers = [{ id: 1 }];
  expect(listOf(good(offers))).toBe(offers);
  const noLists = [bad(offers), good({ error: 'no' }), good(null)];
  expect(noLists.filter((response) => listOf(response))).toEqual([]);

  const settings = { features: {} };
  expect(recordWith(good(settings), 'features')).toBe(settings);
  const others = [{ features: null }, { error: 'no' }, [settings], 'features', null].map(good);
  const noRecords = [bad(settings), ...others];
  expect(noRecords.filter((response) => recordWith(response, 'features'))).toEqual([]);
});

const page = { body: null, failed: true, text: '<html>' };
const reason = 'Zip is too short';

test.each<[string, ServerResponse, string, string?]>([
  ['a saved record', good({ id: 1, errors: {} }), 'accepted, clear, acknowledged'],
  ['an empty record', good({}), 'unknown, acknowledged'],
  ['no errors and nothing else', good({ error: null, errors: {} }), 'unknown, acknowledged'],
  ['an empty body', { body: null, failed: false, status: 204 }, 'unknown, acknowledged'],
  ['an HTML page', { ...page, status: 200 }, 'unknown'],
  ['silence', { body: null, failed: true }, 'unknown'],
  ['a phone without a connection', { body: null, failed: true, isUnsent: true }, ''],
  ['an outage', bad({ error: 'Down' }), 'unknown'],
  ['a refusal', { ...bad({ errors: [reason] }), status: 422 }, 'clear, acknowledged', reason],
  ['a refusal in a good response', good({ error: reason }), 'clear, acknowledged', reason],
  ['a refusal without a reason', good({ success: false }), 'clear, acknowledged'],
  ['an expired token', { ...bad({ error: 'Expired' }), status: 401 }, '', 'Expired'],
  ['a busy server', { ...bad({ message: 'Later' }), status: 429 }, ''],
])('the meaning of %s', (_case, response, meaning, reason = '') => {
  const outcome = outcomeOf(response);
  const meanings = {
    accepted: outcome.isAccepted,
    clear: hasClearOutcome(response),
    unknown: isOutcomeUnknown(response),
    acknowledged: isAcknowledged(response),
  };
  const names = Object.entries(meanings).filter(([, is]) => is);
  expect(names.map(([name]) => name).join(', ')).toBe(meaning);
  expect(outcome.reason).toBe(reason);
});

test.each([
  ['No points left', 'No points left'],
  [['No points', 'No address'], 'No points, No address'],
  [{ last_name: ["can't be blank"], base: 'too late' }, "Last name can't be blank, Too late"],
  [{}, ''],
  [null, ''],
])('errors as a text: %j', (errors, text) => {
  expect(errorText(errors)).toBe(text);
});

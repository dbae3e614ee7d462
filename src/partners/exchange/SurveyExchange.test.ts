import { servers } from '../../../test/servers';
import { answered, type Services, startServices } from '../../../test/services';

const inbox = 'GET /messages.json';
const rewards = 'POST /rewards';
const survey = 'GET /api/v2/supply/getAllocatedSurveysBySurveyId/7';
const message = (id: number, goto = 'innovate') => ({ id, goto });

function start() {
  const services = startServices({ exchange_host: '', exchange_survey_id: '7' });
  services.Lib.Member.set({ id: 1, player_id: 11, points: 0 });
  return services;
}
const exchangeOf = ({ Lib }: Services) => {
  jest.spyOn(Lib.LinkingHelper, 'open').mockResolvedValue(true);
  return Lib.SurveyExchange;
};

beforeEach(() => {
  jest.useFakeTimers();
  servers.answer(rewards, { status: 'success', balance: 1000 });
  servers.answer('GET /member/rewards.json', []);
  servers.answer(inbox, { messages: [message(5, 'points'), message(6)] });
});

test('each message pays once after the app has opened a survey, even after a restart', async () => {
  let exchange = exchangeOf(start());
  expect(exchange.isOpened()).toBe(false);
  await exchange.open('https://exchange.example');

  exchange = exchangeOf(start());
  expect(exchange.isOpened()).toBe(true);
  servers.answer(rewards, { status: 'Not now' });
  await exchange.pay();
  await answered();
  expect(exchange.isOpened()).toBe(true);
  servers.answer(rewards, { status: 'success', balance: 1000 });
  await Promise.all([exchange.pay(), exchange.pay()]);
  expect(exchange.isOpened()).toBe(false);

  exchange = exchangeOf(start());
  await exchange.open('https://exchange.example');
  await exchange.pay();
  expect(servers.received(rewards)).toHaveLength(2);
  servers.answer(inbox, { messages: [message(8), message(6)] });
  await exchange.pay();
  expect(servers.received(rewards)).toHaveLength(3);
});

test('if the request fails, the next run of the app pays for the survey', async () => {
  const exchange = exchangeOf(start());
  await exchange.open('https://exchange.example');
  servers.silence(inbox);
  await exchange.pay();
  jest.clearAllTimers();

  servers.answer(inbox, { messages: [message(6)] });
  const { Lib, Trigger } = start();
  expect(Lib.SurveyExchange.isOpened()).toBe(false);
  Trigger.fire('Member.loaded');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(servers.received(rewards)).toHaveLength(1);
});

test('a survey is paid once if the app is closed before the response', async () => {
  const exchange = exchangeOf(start());
  await exchange.open('https://exchange.example');
  servers.answer(inbox, { messages: [message(9), message(6)] });
  const serve = globalThis.fetch;
  const silence = new Promise<never>(() => {});
  globalThis.fetch = (url, options) =>
    String(url).endsWith('/rewards') ? silence : serve(url, options);
  exchange.pay();
  await answered();
  jest.clearAllTimers();

  globalThis.fetch = serve;
  const { Lib, Trigger } = start();
  expect([
    Lib.SurveyExchange.isOpened(),
    Lib.Reward.isPending('Completed Innovate Survey'),
  ]).toEqual([false, true]);
  Trigger.fire('Member.loaded');
  await jest.advanceTimersByTimeAsync(120_000);
  expect(servers.received(rewards)).toHaveLength(1);
});

test('a survey opens only while an unpaid message leads there', async () => {
  const exchange = exchangeOf(start());
  const result = [{ entryLink: 'https://x.example?p=[%%pid%%]' }];
  servers.answer(survey, { apiStatus: 'success', result });
  expect(await exchange.getEntryLink()).toBe('https://x.example?p=1');
  servers.answer(survey, { apiStatus: 'success', result: [] });
  expect(await exchange.getEntryLink()).toBeNull();
  for (const body of [{ apiStatus: 'failure', result }, null]) {
    servers.answer(survey, body);
    expect(await exchange.getEntryLink()).toBeNull();
  }
  servers.silence(survey);
  expect(await exchange.getEntryLink()).toBeUndefined();

  servers.answer(survey, { apiStatus: 'success', result });
  await exchange.open('https://x.example');
  await exchange.pay();
  expect(await exchange.getEntryLink()).toBeNull();
});

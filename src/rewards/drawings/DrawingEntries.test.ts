import { servers } from '../../../test/servers';
import { type Services, startServices } from '../../../test/services';

const track = 'POST /track.json';
const hourly = 'GET /contests/get_hourly';

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
const tracked = (event: string) =>
  servers.received(track).filter(({ params }) => params.name === event);

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger } = startServices());
  Lib.Member.set({ id: 1, player_id: 11, guid: 'anna', features: [] });
  servers.answer('GET /contests/get_specials', []);
});

test.each([
  ['survey_complete', 'has counted it', 1, 1],
  ['fist_bump', 'has not', 0, 2],
])(
  'a %s enters the drawing once, whatever gets lost: the server %s',
  async (event, _case, counted, times) => {
    const drawing = { id: 7, entry_event_name: event, entry_event_count: 1 };
    servers.answer(hourly, { ...drawing, entry_count: 0 });
    Lib.OmEvent.track(event);
    await jest.advanceTimersByTimeAsync(1000);
    expect(tracked(event)).toHaveLength(1);

    servers.answer(hourly, { ...drawing, entry_count: counted });
    servers.answer(track, { status: 'ok' });
    await jest.advanceTimersByTimeAsync(120_000);
    expect(tracked(event)).toHaveLength(times);
  },
);

test('events without a connection count soon after it is back', async () => {
  servers.silence(hourly);
  for (let bump = 0; bump < 5; bump += 1) {
    Lib.OmEvent.track('fist_bump');
    await jest.advanceTimersByTimeAsync(10_000);
  }
  const lost = tracked('fist_bump').length;
  servers.answer(hourly, { id: 7, entry_event_name: 'fist_bump', event_count: 0 });
  servers.answer(track, { status: 'ok' });
  await jest.advanceTimersByTimeAsync(120_000);
  expect(tracked('fist_bump')).toHaveLength(lost + 5);
});

test('events of a phone that was offline count as soon as the connection is back', async () => {
  servers.silence(hourly);
  Lib.Network.info = { type: 'none' };
  Lib.OmEvent.track('fist_bump');
  Lib.OmEvent.track('fist_bump');
  await jest.advanceTimersByTimeAsync(1000);
  const unsent = tracked('fist_bump').length;
  servers.answer(hourly, { id: 7, entry_event_name: 'fist_bump', event_count: 0 });
  servers.answer(track, { status: 'ok' });
  Lib.Network.info = { type: 'wifi' };
  Trigger.fire('Connection.aquired');
  await jest.advanceTimersByTimeAsync(1000);
  expect(tracked('fist_bump')).toHaveLength(unsent + 2);
});

import { servers } from '../../../test/servers';
import { startServices } from '../../../test/services';

const track = 'POST /track.json';
const drawing = { id: 7, entry_event_name: 'survey_complete', entry_event_count: 1 };

test.each([
  ['has counted it', 1, 1],
  ['has not', 0, 2],
])(
  'a finished survey enters the drawing once, whatever gets lost: the server %s',
  async (...given) => {
    const [, counted, times] = given;
    jest.useFakeTimers();
    const { Lib } = startServices();
    Lib.Member.set({ id: 1, player_id: 11, guid: 'anna', features: [] });
    const entries = () =>
      servers.received(track).filter(({ params }) => params.name === 'survey_complete');
    servers.answer('GET /contests/get_specials', []);
    servers.answer('GET /contests/get_hourly', { ...drawing, entry_count: 0 });
    Lib.OmEvent.track('survey_complete');
    await jest.advanceTimersByTimeAsync(1000);
    expect(entries()).toHaveLength(1);

    servers.answer('GET /contests/get_hourly', { ...drawing, entry_count: counted });
    servers.answer(track, { status: 'ok' });
    await jest.advanceTimersByTimeAsync(120_000);
    expect(entries()).toHaveLength(times);
  },
);

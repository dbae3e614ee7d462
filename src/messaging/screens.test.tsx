/*
 * Renders the message screens and the settings for categories against simulated servers and a
 * replaced router. A test first sets what the servers answer, then shows a screen, lets the
 * pending answers arrive and checks the texts, the received requests or the calls of the router.
 * The clock is fixed, so that expiry dates give the same result on each run.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import type { MessageRecord } from './MessageModel';
import { MessageScreen } from './MessageScreen';

const optOuts = 'GET /categories/opt_out_list';
/**
 * The two times lie two hours before and two hours after the fixed clock, which stands at 12:00.
 */
const past = '2026-03-22T10:00:00Z';
const future = '2026-03-22T14:00:00Z';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-22T12:00:00Z') });
  Lib.Build.init();
  Theme.set();
  // The router only records calls to back and renderRoute, so no test leaves its screen.
  replaceServices({
    Router: { back: jest.fn(), getUrlParams: () => ({}), renderRoute: jest.fn() },
  });
});

const show = (message: MessageRecord) => showScreen(<Lib.MessageDetail message={message} />);

// Completion outranks expiry: the third bonus has both times in the past and still counts as
// completed. A bonus without expires_at does not expire.
test.each([
  ['offered', { expires_at: future }, 'BONUS:'],
  ['over', { expires_at: past }, 'BONUS EXPIRED'],
  ['earned in time', { expires_at: past, completed_at: past }, 'BONUS COMPLETED:'],
  ['offered without an end', {}, 'BONUS:'],
])('a bonus that is %s', async (_case, times, label) => {
  await show({ bonus: { points: 3600, ...times } });
  expect(screen.getByText(label)).toBeTruthy();
});

test('a completed message has no button, and a message is never embedded in another one', async () => {
  // The component names a route that could be rendered inside the message, so renderRoute would be
  // called if embedding were allowed.
  await show({ call_to_action: 'Go', completed_at: past, component: 'message_flow' });
  expect(screen.queryByText('Go')).toBeNull();
  expect(Lib.Router.renderRoute).not.toHaveBeenCalled();
});

test('"No" to the feedback question unsubscribes from the category', async () => {
  const optOut = 'POST /categories/5/opt_out';
  await show({ category: { id: 5, can_opt_out: true } });
  await press('No');
  expect(servers.received(optOut)).toHaveLength(1);
  expect(screen.getByText('Thank you for your feedback!')).toBeTruthy();
});

test('a missing message leads back', async () => {
  // The 404 is part of the answer's body here. The next test passes its 500 as a separate argument
  // instead, and there the screen must stay open and offer another try.
  servers.answer('GET /messages/5.json', { status: '404', error: 'no such message' });
  await showScreen(<MessageScreen id="5" />);
  await act(answered);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('a message that failed to load can be loaded again', async () => {
  servers.answer('GET /messages/6.json', { error: 'Later' }, 500);
  await showScreen(<MessageScreen id="6" />);
  await act(answered);
  // The new answer must be in place before the press, because the press sends the request again.
  servers.answer('GET /messages/6.json', { id: 6, title: 'Hello' });
  await press('Try Again');
  expect(screen.getByText('Hello')).toBeOnTheScreen();
  expect(Lib.Router.back).not.toHaveBeenCalled();
});

test('a message that opens again shows its new state', async () => {
  // Both rounds use the same id, so a first answer that was kept would show up in the second. The
  // button is expected once while completed_at is null, and not at all when it is set.
  for (const completed_at of [null, past]) {
    servers.answer('GET /messages/7.json', { id: 7, call_to_action: 'Go', completed_at });
    await showScreen(<MessageScreen id="7" />);
    await act(answered);
    expect(screen.queryAllByText('Go')).toHaveLength(completed_at ? 0 : 1);
    // The screen is removed first, so that the next round opens it anew instead of updating it.
    screen.unmount();
    jest.advanceTimersByTime(1000);
  }
});

describe('the settings', () => {
  const open = async () => {
    await showScreen(<Lib.MessagesSettings />);
    await act(answered);
  };
  const toggle = async (name: string, isOn: boolean) => {
    fireEvent(screen.getByLabelText(name), 'valueChange', isOn);
    await act(answered);
  };
  // Only the parent's opted_out changes between answers. The child stays in the list, so hiding it
  // is up to the screen.
  const groups = (opted_out: boolean) => [
    {
      parent: { id: 1, name: 'Sports', can_opt_out: true, opted_out },
      children: [{ id: 4, name: 'Game Start', parent_category_id: 1, can_opt_out: true }],
    },
  ];

  it('hide the sub-categories of a category that was turned off', async () => {
    servers.answer(optOuts, groups(false));
    await open();
    expect(screen.getByLabelText('Game Start')).toBeTruthy();
    // The servers' list changes before the switch is moved, so that loading it again after the
    // request agrees with the new position.
    servers.answer(optOuts, groups(true));
    await toggle('Sports', false);
    expect(servers.received('POST /categories/1/opt_out')).toHaveLength(1);
    expect(screen.queryByLabelText('Game Start')).toBeNull();
  });

  it('return to the old position if the request fails', async () => {
    servers.answer(optOuts, groups(false));
    await open();
    servers.silence(optOuts);
    await toggle('Sports', false);
    // The switch was moved to false, so true can only mean that the screen took the change back.
    expect(screen.getByLabelText('Sports').props.on).toBe(true);
  });

  it('can be loaded again after a failure', async () => {
    // This failure is an error object in the body, without a failing status as an argument.
    servers.answer(optOuts, { error: 'Later' });
    await open();
    servers.answer(optOuts, groups(false));
    await press('Try Again');
    expect(screen.getByLabelText('Sports')).toBeOnTheScreen();
  });
});

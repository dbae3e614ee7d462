import { crashReports } from '../platform/crashReports';
import { Trigger } from './Trigger';

const app = 'App.launch';
const other = 'App.pause';
let heard: string[];
const hear = (text: string) => () => void heard.push(text);

beforeEach(() => {
  heard = [];
  Trigger.reset();
  for (const key of ['a', 'b', 'c']) Trigger.remove([app, other], key);
});

test('a listener that is added after the event is called at once, or waits for the next time', () => {
  Trigger.fire(app);
  Trigger.on(app, 'a', hear('on'));
  Trigger.once(app, 'b', hear('once'));
  Trigger.next(app, 'c', hear('next'));
  expect(heard).toEqual(['on', 'once']);
  Trigger.fire(app);
  Trigger.fire(app);
  expect(heard).toEqual(['on', 'once', 'on', 'next', 'on']);
});

test('listeners are called in order, and one that is added again keeps its place', () => {
  Trigger.on([app, other], 'a', hear('old'));
  Trigger.on(app, 'b', hear('b'));
  Trigger.on(app, 'a', hear('new'));
  Trigger.fire(app);
  expect(heard).toEqual(['new', 'b']);
  Trigger.remove(app, 'a');
  Trigger.fire(app);
  Trigger.fire(other);
  expect(heard).toEqual(['new', 'b', 'b', 'old']);
});

test('during an event, removed listeners are not called any more, and new ones not yet', () => {
  Trigger.on(app, 'a', () => {
    Trigger.remove(app, 'b');
    Trigger.on(app, 'c', hear('c'), undefined, false, true);
  });
  Trigger.on(app, 'b', hear('b'));
  Trigger.fire(app);
  expect(heard).toEqual([]);
  Trigger.fire(app);
  expect(heard).toEqual(['c']);
});

test('a listener for the next time can add itself again', () => {
  const wait = () => Trigger.next(app, 'a', hearAndWait);
  const hearAndWait = () => {
    heard.push('next');
    wait();
  };
  wait();
  Trigger.fire(app);
  Trigger.fire(app);
  expect(heard).toEqual(['next', 'next']);
});

test('an error of a listener is reported, and the others are still called', () => {
  const report = jest.spyOn(crashReports, 'report').mockReturnValue();
  const error = new Error('broken');
  Trigger.next(app, 'a', () => {
    throw error;
  });
  Trigger.on(app, 'b', hear('b'));
  Trigger.fire(app);
  Trigger.fire(app);
  expect(heard).toEqual(['b', 'b']);
  expect(report.mock.calls).toEqual([[error]]);
});

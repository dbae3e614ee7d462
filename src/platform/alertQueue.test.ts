import { alertQueue } from './alertQueue';

const press = (text: string) => {
  const button = alertQueue.current()?.buttons.find((candidate) => candidate.text === text);
  if (!button) throw new Error(`There is no button "${text}"`);
  alertQueue.press(button);
  return button;
};

test('alerts wait until they can be drawn, and are shown one after the other', () => {
  const redeem = jest.fn();
  alertQueue.add({ title: 'Redeem?', buttons: [{ text: 'Yes', onPress: redeem }] });
  alertQueue.add({ title: 'Connection lost' });

  const listener = jest.fn();
  const stop = alertQueue.subscribe(listener);
  expect(alertQueue.current()?.title).toBe('Redeem?');
  const yes = press('Yes');
  alertQueue.press(yes);
  expect(redeem).toHaveBeenCalledTimes(1);
  expect(alertQueue.current()?.title).toBe('Connection lost');
  press('OK');
  expect(alertQueue.current()).toBeUndefined();
  expect(listener).toHaveBeenCalledTimes(2);
  stop();
});

test('the button of an alert can open the next alert', () => {
  const ask = () => alertQueue.add({ title: 'Really?' });
  alertQueue.add({ title: 'Sign out?', buttons: [{ text: 'Yes', onPress: ask }] });
  press('Yes');
  expect(alertQueue.current()?.title).toBe('Really?');
  press('OK');
});

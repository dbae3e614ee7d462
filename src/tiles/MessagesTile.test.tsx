import { act, screen } from '@testing-library/react-native';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import type { MessageModel } from '../messaging/MessageModel';
import { MessagesTile } from './MessagesTile';

const day = 86_400_000;
const at = (days: number) => new Date(Date.now() + days * day).toISOString();
const unread = { title: 'Unread' };
const read = { title: 'Read', viewed_at: at(-1) };
const bonus = { id: 1, expires_at: at(1) };

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['only what was read', [read], "You're all caught up on messages. 🎉"],
  [
    'a message, and a bonus that was read of',
    [unread, { ...read, bonus }],
    'You have 1 unread message and 1 active bonus.',
  ],
  [
    'bonuses that are over, or were earned',
    [
      unread,
      unread,
      { ...unread, bonus: { id: 2, expires_at: at(-1) } },
      { ...read, completed_at: at(-1), bonus },
    ],
    'You have 2 unread messages.',
  ],
])('sums up %s', async (_case, messages, summary) => {
  const inbox = messages.map((message, id) => ({ id: id + 1, ...message })) as MessageModel[];
  jest.spyOn(Lib.Message, 'index').mockResolvedValue(inbox);
  await showScreen(<MessagesTile />);
  await act(answered);
  screen.getByText(summary);
});

import { refuse } from '../request';
import type { Routes } from '../routes';
import { perMember } from '../world';
import { caller } from './caller';

interface Category {
  id: number;
  name: string;
  description: string;
  parent_category_id: number | null;
  can_opt_out: boolean;
}

const category = (
  id: number,
  name: string,
  description: string,
  parent_category_id: number | null = null,
  can_opt_out = true,
): Category => ({ id, name, description, parent_category_id, can_opt_out });

const categories = [
  category(1, 'Sports', 'Everything about your team.'),
  category(4, 'Game Start', 'Never miss a kickoff.', 1),
  category(5, 'Game End', 'Get final scores and post game specials!', 1),
  category(18, 'Bonuses', 'Extra points for a short time.'),
  category(19, 'Morning Specials', 'Start your day with special bonus point opportunities!', 18),
  category(20, 'Evening Specials', 'A last chance for today.', 18),
  category(30, 'Rewards', 'News about the rewards you ordered.', null, false),
];

const choicesOf = perMember(() => ({ optedOut: [] as number[] }));

/** The member's subscriptions to kinds of messages. */
export function register(routes: Routes): void {
  const messaging = routes.under('/messaging/api/v1');

  messaging.get('/categories/opt_out_list', (call) => {
    const { optedOut } = choicesOf(caller(call));
    const shown = categories.map((entry) => ({ ...entry, opted_out: optedOut.includes(entry.id) }));
    return shown
      .filter(({ parent_category_id }) => parent_category_id === null)
      .map((parent) => ({
        parent,
        children: shown.filter(({ parent_category_id }) => parent_category_id === parent.id),
      }));
  });

  messaging.post('/categories/opt_in', (call) => {
    const choices = choicesOf(caller(call));
    const wanted = call.params.number('category_id');
    choices.optedOut = choices.optedOut.filter((id) => id !== wanted);
  });

  messaging.post('/categories/:id/opt_out', (call) => {
    const choices = choicesOf(caller(call));
    const unwanted = categories.find(({ id }) => id === Number(call.path.id));
    if (!unwanted) refuse(404, 'no such category');
    if (!unwanted.can_opt_out) return { success: false, message: 'Cannot Opt Out' };
    choices.optedOut.push(unwanted.id);
    return undefined;
  });
}

import type { MemberChanges } from '../account/memberAccount';
import { Lib } from '../lib/Lib';

const address = (name: string) => `${name}@${Lib.Build.get('QA_EMAIL_DOMAIN')}`;

/** Actions that bring the member into a known state for tests. */
export const QaActions = {
  async stride_field_player() {
    QaActions.set_session(1);
    await change({ email: address('stridefield-qa') });
  },
  async new_player() {
    QaActions.set_session(1);
    await change({ email: address(`stridefield-qa-${Date.now()}`), age: 0 });
  },
  async existing_player() {
    QaActions.set_session(100);
    await change({ email: address(`qa-${Date.now()}`), points: 10_000, xp: 10_000, age: 10 });
  },

  inc_session: (count: number) => QaActions.set_session((Lib.Member.session().number ?? 0) + count),
  /** The number holds until the member is loaded again. */
  set_session(number: number) {
    Lib.Member.current.session = { ...Lib.Member.session(), number };
    Lib.Modals.alert(`Now on session ${number}`);
  },

  point_balance: (points: number) => change({ points, xp: points }),

  send_push: (title: string) => send({ title }),
  send_messpage_templage_push: (name: string) => send({ name }),

  trigger_event: (name: string) => Lib.Event.track(name),
};

async function change(fields: MemberChanges) {
  const body = await Lib.Member.update(fields);
  if (body?.status !== 'success') Lib.Member.handleRefusal(body);
}

async function send(request: { title: string } | { name: string }) {
  if ((await Lib.Message.create(request)) !== true) Lib.Developer.toastMessage('No message came.');
}

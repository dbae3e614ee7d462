import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import type { MemberReply } from './memberReply';

interface NewPlayer {
  first_name: string;
  last_name: string;
  email: string;
  password: string;
  gender: string;
}

/** Adds an e-mail address and a password to the account that each phone gets at the first start. */
export const AuthHelper = {
  async signup(player: NewPlayer): Promise<MemberReply> {
    const { AppsFlyer, Build, Event, JWT, Member, Modals, Remote } = Lib;
    Event.track('signup_submitted');
    const { body: received } = await Remote.post<MemberReply>('/login/email_signup', {
      appsflyer_id: AppsFlyer.appsFlyerUID(),
      sports_team_id: Build.get('SPORTS_TEAM_ID'),
      program_id: Build.get('PROGRAM_ID'),
      player,
    });
    const body = received?.id || received?.error ? received : { error: 'server error' };
    Debug.log('authentication', 'Signup Response:', Object.keys(body));
    if (body.error) {
      Event.track('signup_error');
      Modals.alert(body.error, 'Problem signing up');
    } else {
      Event.track('signup_completed');
      JWT.set(body.jwt);
      Member.signin(body);
    }
    return body;
  },

  /** Asks an anonymous member to sign up before something that needs an account. */
  loginPrompt(
    title = 'Sign In?',
    text = 'Do you want to create an account or connect to an existing account?',
  ) {
    const { Event, Modals, Router } = Lib;
    Event.track('login_prompt');
    Modals.confirm(
      text,
      title,
      () => {
        Event.track('signup_started');
        Router.goto('signup');
      },
      'Sign up / Sign in',
      () => {
        Event.track('stridefield_started');
        Router.goto('home');
      },
      'Not Now',
    );
  },

  stridefield: <Result>(action: () => Result) => action(),
};

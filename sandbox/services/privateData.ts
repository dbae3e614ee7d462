import type { Call, Routes } from '../routes';
import { type Member, perMember } from '../world';

/** The tokens with access to personal data. The member got them for a code from a text message. */
const verified = perMember(() => ({ tokens: [] as string[] }));

/** The response to requests for orders and personal data until the member has entered a code. */
export const CLOSED = { status: 'unauthorized' };

export const isClosed = ({ member, token }: Call) => !verified(member).tokens.includes(token);

export function openData(member: Member, token: string): void {
  verified(member).tokens.push(token);
}

export function register(routes: Routes): void {
  routes.control({
    name: 'open-data',
    section: 'Member',
    title: 'Verify the phone number',
    run(member) {
      for (const token of member.tokens) openData(member, token);
      return { personal_data: 'open until the next sign-in' };
    },
  });

  routes.control({
    name: 'close-data',
    section: 'Member',
    title: 'Ask to verify the phone again',
    run(member) {
      verified(member).tokens = [];
      return { personal_data: 'closed until a code is entered' };
    },
  });
}

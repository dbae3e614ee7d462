import type { Routes } from '../routes';
import { type Member, perMember } from '../world';

const access = perMember(() => ({ isClosed: false }));

/** What the servers answer about orders and personal data until the member has entered a code. */
export const CLOSED = { status: 'unauthorized' };

export const isClosed = (member: Member) => access(member).isClosed;

export function openData(member: Member): void {
  access(member).isClosed = false;
}

export function register(routes: Routes): void {
  routes.control({
    name: 'close-data',
    section: 'Member',
    title: 'Ask for the phone again',
    run(member) {
      access(member).isClosed = true;
      return { personal_data: 'closed until a code is entered' };
    },
  });
}

import { links } from './links';

export interface HelpDeskOptions {
  key: string;
  appId: string;
  /** The address of the account at the help desk. */
  url: string;
  clientId: string;
}

/** The help desk's SDK, with its own screens for articles and the member's tickets. */
export interface HelpDesk {
  init(options: HelpDeskOptions): void;
  setUserIdentity(identity: { name: string; email: string }): void;
  initChat(key: string): void;
  showHelpCenter(options: { ticketsOnly?: boolean }): void;
  setNotificationToken(token: string): void;
  refreshRequest(ticketId: string): Promise<unknown>;
  setPrimaryColor(color: string): void;
}

let address = '';

/**
 * This build doesn't include the SDK, so the help desk's web pages open instead. They don't know the member,
 * so they offer a new ticket in place of the list of tickets.
 */
export const helpDesk: HelpDesk = {
  init({ url }) {
    address = url;
  },
  setUserIdentity() {},
  initChat() {},
  showHelpCenter({ ticketsOnly }) {
    const page = ticketsOnly ? '/hc/requests/new' : '/hc';
    // On a phone without a browser, nothing happens.
    links.open(address + page).catch(() => {});
  },
  setNotificationToken() {},
  refreshRequest: async () => null,
  setPrimaryColor() {},
};

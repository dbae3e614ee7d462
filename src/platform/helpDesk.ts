import { links } from './links';

export interface HelpDeskOptions {
  key: string;
  appId: string;
  /** Of the account at the help desk. */
  url: string;
  clientId: string;
}

/** The help desk's own screens: articles and the member's tickets. */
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
 * No SDK is bound to this build: the help desk's web pages open. They don't know who comes, so they
 * take a new ticket where the SDK would list the member's own.
 */
export const helpDesk: HelpDesk = {
  init({ url }) {
    address = url;
  },
  setUserIdentity() {},
  initChat() {},
  showHelpCenter({ ticketsOnly }) {
    const page = ticketsOnly ? '/hc/requests/new' : '/hc';
    // A phone without a browser stays where it is.
    links.open(address + page).catch(() => {});
  },
  setNotificationToken() {},
  refreshRequest: async () => null,
  setPrimaryColor() {},
};

export interface HelpDeskOptions {
  key: string;
  appId: string;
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

/** No help desk is bound to this build: its screens do not open. */
export const helpDesk: HelpDesk = {
  init() {},
  setUserIdentity() {},
  initChat() {},
  showHelpCenter() {},
  setNotificationToken() {},
  refreshRequest: async () => null,
  setPrimaryColor() {},
};

import type { Attribution, ConversionEvent } from './attribution';

const origins = ['friend', 'source'];

const unavailable = async () => {
  throw new Error('A browser has no attribution service');
};

/**
 * In a browser, the page's address contains the source of a new member: `/?member=new&friend=3000017` is an
 * invitation by that player. It is reported once, at the first launch.
 */
export const attribution: Attribution = {
  start: unavailable,
  async onConversionData(listener) {
    const event = await firstLaunch();
    if (event) listener(event);
  },
  deviceId: unavailable,
  setInviteTemplate() {},
  inviteLink: unavailable,
  logEvent: unavailable,
  setUninstallToken() {},
};

async function firstLaunch(): Promise<ConversionEvent | undefined> {
  const address = new URL(location.href);
  const given = origins.flatMap((name) => {
    const value = address.searchParams.get(name);
    return value ? [[name, value]] : [];
  });
  if (!given.length) return undefined;
  for (const name of origins) address.searchParams.delete(name);
  history.replaceState(null, '', address);
  const answer = await fetch(`/attribution.json?${new URLSearchParams(given)}`).catch(() => null);
  if (!answer?.ok) return undefined;
  return { status: 'success', type: 'onInstallConversionDataLoaded', data: await answer.json() };
}

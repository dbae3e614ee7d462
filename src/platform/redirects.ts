import { fetch } from 'expo/fetch';
import { loadBeginning } from './loadBeginning';
import { refuseFiles } from './webAddress';

export interface WebPage {
  status: number;
  /** The final address, as browsers follow redirects by themselves. */
  url: string;
  /** The next address, from the response headers. */
  redirect: string | null;
  /** The text of the page. Long pages are cut off. */
  text: string;
}

/** Loads single steps of a redirect chain instead of following it. */
export interface Redirects {
  /** Rejects if no server responds, or when the signal aborts. */
  load(url: string, headers: Record<string, string>, signal: AbortSignal): Promise<WebPage>;
}

export const redirects: Redirects = {
  async load(url, headers, signal) {
    refuseFiles(url);
    const load = (until: AbortSignal) => fetch(url, { headers, redirect: 'manual', signal: until });
    const { response, text } = await loadBeginning(load, signal);
    return {
      status: response.status,
      url,
      redirect: response.headers.get('location') ?? response.headers.get('refresh'),
      text,
    };
  },
};

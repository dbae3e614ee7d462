import { fetch } from 'expo/fetch';
import { loadBeginning } from './loadBeginning';
import { refuseFiles } from './webAddress';

export interface WebPage {
  status: number;
  /** Where it lies: a browser may have followed redirects to it by itself. */
  url: string;
  /** What its header says about the next address. */
  redirect: string | null;
  /** Of a long page, the beginning. */
  text: string;
}

/** Requests that show where a server leads, instead of following. */
export interface Redirects {
  /** Rejects when no server answers, and with the signal. */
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

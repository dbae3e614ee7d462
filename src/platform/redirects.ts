import { fetch } from 'expo/fetch';

export interface WebPage {
  status: number;
  /** Where it lies: a browser may have followed redirects to it by itself. */
  url: string;
  /** What its header says about the next address. */
  redirect: string | null;
  text: string;
}

/** Requests that show where a server leads, instead of following. */
export interface Redirects {
  /** Rejects when no server answers. */
  load(url: string, headers: Record<string, string>, signal: AbortSignal): Promise<WebPage>;
}

export const redirects: Redirects = {
  async load(url, headers, signal) {
    const response = await fetch(url, { headers, redirect: 'manual', signal });
    return {
      status: response.status,
      url,
      redirect: response.headers.get('location') ?? response.headers.get('refresh'),
      text: await response.text(),
    };
  },
};

import { fetch } from 'expo/fetch';

export interface WebPage {
  status: number;
  /** Where it lies: a browser may have followed redirects to it by itself. */
  url: string;
  /** What its header says about the next address. */
  redirect: string | null;
  text: string;
}

/** Loads a page without following its redirects; rejects when no server answers. */
export async function loadPage(
  url: string,
  headers: Record<string, string>,
  signal: AbortSignal,
): Promise<WebPage> {
  const response = await fetch(url, { headers, redirect: 'manual', signal });
  return {
    status: response.status,
    url,
    redirect: response.headers.get('location') ?? response.headers.get('refresh'),
    text: await response.text(),
  };
}

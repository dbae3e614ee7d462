import { loadBeginning } from './loadBeginning';
import type { Redirects } from './redirects';

/** Browsers follow redirects by themselves, so only the final page can be seen. */
export const redirects: Redirects = {
  async load(url, headers, signal) {
    const load = (until: AbortSignal) => fetch(url, { headers, signal: until });
    const { response, text } = await loadBeginning(load, signal);
    return {
      status: response.status,
      url: response.url,
      redirect: response.headers.get('refresh'),
      text,
    };
  },
};

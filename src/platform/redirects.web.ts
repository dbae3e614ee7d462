import type { Redirects } from './redirects';

/** A browser hides redirects and follows them: only where they end can be seen. */
export const redirects: Redirects = {
  async load(url, headers, signal) {
    const response = await fetch(url, { headers, signal });
    return {
      status: response.status,
      url: response.url,
      redirect: response.headers.get('refresh'),
      text: await response.text(),
    };
  },
};

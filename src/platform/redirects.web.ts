import type { loadPage as Contract } from './redirects';

/** A browser hides redirects and follows them: only where they end can be seen. */
export const loadPage: typeof Contract = async (url, headers, signal) => {
  const response = await fetch(url, { headers, signal });
  return {
    status: response.status,
    url: response.url,
    redirect: response.headers.get('refresh'),
    text: await response.text(),
  };
};

// Before the browser tests: the app as it is now.
export { buildForBrowser as default } from '../scripts/tools.mjs';

// Builds the app before the browser tests.
export { buildForBrowser as default } from '../scripts/tools.mjs';

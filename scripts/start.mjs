// npm start: the app in the browser, with local servers.
import { buildForBrowser, installPackages, serve } from './tools.mjs';

installPackages();
await buildForBrowser();
serve('tsx', ['sandbox/main.ts']);

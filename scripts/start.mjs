// npm start: the app in the browser, with every server it talks to.
import { buildForBrowser, installPackages, serve } from './tools.mjs';

installPackages();
buildForBrowser();
serve('tsx', ['sandbox/main.ts']);

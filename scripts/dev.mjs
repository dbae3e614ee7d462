// npm run dev: a debug build on the simulated phone, which reloads after each change.
import { installPackages, serve } from './tools.mjs';

const port = process.env.PORT ?? '8080';
const metro = String(Number(port) + 1);

installPackages();
serve('expo', ['start', '--port', metro]);
serve('tsx', ['sandbox/main.ts'], {
  PORT: port,
  DEBUG: '1',
  DIST: `http://localhost:${metro}`,
});

// npm run dev: a debug build that reloads as you type, against the local servers.
import { installPackages, serve } from './tools.mjs';

installPackages();
const port = process.env.PORT ?? '8080';
serve('npx', ['tsx', 'sandbox/main.ts'], { PORT: port, DEBUG: '1' });
serve('npx', ['expo', 'start', '--web', '--port', String(Number(port) + 1)], { DEBUG: '1' });

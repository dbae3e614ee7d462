/*
 * Starts the sandbox with settings from environment variables and prints its address, or one line
 * about why the start failed.
 */
import { readEdition } from '../editions/readEdition';
import { startSandbox } from './server';

const { PORT = '8080', EDITION, DEBUG, TESTING, DIST } = process.env;
const write = (line: string) => process.stdout.write(`${line}\n`);

start().catch((error) => {
  const isTaken = error.code === 'EADDRINUSE';
  write(isTaken ? `Port ${PORT} is taken. Choose another one with PORT=9000.` : error.message);
  // Setting the code instead of calling `process.exit` lets pending output be written first.
  process.exitCode = 1;
});

async function start(): Promise<void> {
  readEdition(EDITION);
  const { address } = await startSandbox({
    port: Number(PORT),
    edition: EDITION,
    debug: DEBUG === '1',
    testing: TESTING === '1',
    dist: DIST,
    log: write,
  });
  write(`The app and its servers: ${address}`);
}

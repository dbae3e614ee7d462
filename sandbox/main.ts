import { startSandbox } from './server';

const { PORT = '8080', EDITION, DEBUG, DIST } = process.env;
const write = (line: string) => process.stdout.write(`${line}\n`);

startSandbox({ port: Number(PORT), edition: EDITION, debug: DEBUG === '1', dist: DIST, log: write })
  .then(({ address }) => write(`The app and its servers: ${address}`))
  .catch((error) => {
    write(error.message);
    process.exitCode = 1;
  });

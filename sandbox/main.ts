import { startSandbox } from './server';

const write = (line: string) => process.stdout.write(`${line}\n`);

startSandbox({ port: Number(process.env.PORT ?? 8080), log: write }).then(({ address }) =>
  write(`The app and its servers: ${address}`),
);

import { startSandbox } from './server';

startSandbox({ port: Number(process.env.PORT ?? 8080) }).then(({ address }) => {
  process.stdout.write(`The app and its servers: ${address}\n`);
});

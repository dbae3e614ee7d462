import { expectForgotten } from '../../test/upToDate';

test(
  'screens show a new account nothing that services should have forgotten',
  expectForgotten,
  120_000,
);

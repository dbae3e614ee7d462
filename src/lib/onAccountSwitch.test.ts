/*
 * Leaves the check to a shared helper, with two minutes to finish.
 */
import { expectForgotten } from '../../test/upToDate';

test(
  'after an account switch, no screen shows data of the previous account',
  expectForgotten,
  120_000,
);

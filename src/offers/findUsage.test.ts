import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { findUsage } from './findUsage';

interface Case {
  app?: InstalledApp;
  onPhone?: number;
  isPaid?: boolean;
  goal?: number;
  reported?: number;
  pending?: number;
}

const completed_at = '2026-03-01';

test.each<[string, Case, 'found' | 'outdated' | undefined]>([
  ['less than a day more', { onPhone: 600 }, undefined],
  ['a day more', { onPhone: 700 }, 'found'],
  ['a day more that was reported already', { onPhone: 700, reported: 700 }, undefined],
  ['less than a day more than was reported', { onPhone: 701, reported: 700 }, undefined],
  ['a day more than was reported', { onPhone: 880, reported: 700 }, 'found'],
  ['less than a day more than a day that waits', { onPhone: 701, pending: 700 }, undefined],
  ['less than was reported', { onPhone: 690, reported: 700 }, 'outdated'],
  ['any use when today is paid', { onPhone: 501, isPaid: true }, 'found'],
  ['no use when today is paid', { onPhone: 500, isPaid: true }, undefined],
  ['the time that a challenge asks for', { onPhone: 600, goal: 600 }, 'outdated'],
  ['a challenge that the server knows to be completed', { onPhone: 600, goal: 500 }, undefined],
  ['less than the server knows', { onPhone: 400 }, 'outdated'],
  ['two paid days without a total', { app: { step_count: 2, total_usage: null } }, 'outdated'],
  ['one paid day without a total', { app: { step_count: 1, total_usage: null } }, 'found'],
  ['an app that is finished', { app: { completed_at }, isPaid: true }, undefined],
  ['a challenge in it', { app: { completed_at }, isPaid: true, goal: 2000 }, 'found'],
  ['an app that was never used', { onPhone: 0 }, undefined],
])('%s', (_case, { app, onPhone = 1000, isPaid, goal, reported = 0, pending = 0 }, expected) => {
  const installed = { total_usage: 500, ...app };
  const { found, outdated } = findUsage([installed], {
    onPhone: () => onPhone,
    canCountToday: () => !isPaid,
    goal: () => goal,
    reported: () => reported,
    pending: () => pending,
    target: 180,
  });
  const use = { app: installed, total: onPhone };
  expect({ found, outdated }).toEqual({
    found: [],
    outdated: [],
    ...(expected && { [expected]: [use] }),
  });
});

/** The response with the friends whom a member invited: 26 friends, 11 of whom earned a gift card. */

const IN_PROGRESS = null;

/** The progress of each friend in percent, with the dates of install and completion. */
const progress: [number, string, string | null][] = [
  [100, '2019-06-24', '2021-03-01'],
  [100, '2021-03-02', '2021-03-02'],
  [80, '2021-03-03', IN_PROGRESS],
  [20, '2021-03-04', IN_PROGRESS],
  [0, '2021-03-05', IN_PROGRESS],
  [100, '2021-03-06', '2021-03-07'],
  [100, '2021-03-07', '2021-03-15'],
  [100, '2021-03-08', '2021-03-17'],
  [100, '2021-03-09', '2021-03-11'],
  [100, '2021-03-10', '2021-03-14'],
  [100, '2021-03-11', '2021-03-25'],
  [100, '2021-03-12', '2021-03-24'],
  [100, '2021-03-13', '2021-03-22'],
  [100, '2021-03-14', '2021-03-20'],
  [20, '2021-03-15', IN_PROGRESS],
  [60, '2021-03-16', IN_PROGRESS],
  [40, '2021-03-17', IN_PROGRESS],
  [20, '2021-03-18', IN_PROGRESS],
  [80, '2021-03-19', IN_PROGRESS],
  [60, '2021-03-20', IN_PROGRESS],
  [20, '2021-03-21', IN_PROGRESS],
  [40, '2021-03-22', IN_PROGRESS],
  [40, '2021-03-23', IN_PROGRESS],
  [60, '2021-03-24', IN_PROGRESS],
  [20, '2021-03-25', IN_PROGRESS],
  [80, '2021-03-29', IN_PROGRESS],
];

const withoutName = [3, 10, 16];

const recruits = progress.map(([percent, started, completed], index) => {
  const id = index + 1;
  const first_name = `Player${String.fromCharCode(64 + id)}`;
  return {
    id,
    recruitment_status: completed ? 'recruited' : 'in_progress',
    recruitment_progress: percent,
    recruitment_completed_at: completed && `${completed}T21:37:34.517Z`,
    recruitment_started_at: `${started}T21:37:34.517Z`,
    ...(withoutName.includes(id) ? {} : { first_name }),
  };
});

export const SampleRecruits = {
  success: true,
  conversions: 11,
  installs: 26,
  /** The dollars for the 10th, 20th, … 60th friend. */
  bonus_schedule: [10, 20, 30, 40, 50, 80],
  recruits,
};

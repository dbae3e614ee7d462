import { TimeHelper } from '../../lib/time/TimeHelper';

/** "9 AM", "12 PM"; "9:30 AM" in time zones that are half an hour off. */
export const hourText = (begins: Date) => TimeHelper.clock(begins).replace(':00', '');

/** "Jul 25, 2026 9:00 AM" */
export const battleTime = (date: Date) =>
  `${TimeHelper.month_name(date)} ${date.getDate()}, ${date.getFullYear()} ${TimeHelper.clock(date)}`;

/** "July 25th 2026, 9:00:05 am" */
export const updateTime = (date: Date) =>
  `${TimeHelper.date5(date)} ${date.getFullYear()}, ${date.toLocaleTimeString('en-US').toLowerCase()}`;

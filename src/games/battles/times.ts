import { TimeHelper } from '../../lib/time/TimeHelper';

/** "9 AM", "12 PM" */
export const hourText = (hour: number) => `${hour % 12 || 12} ${hour < 12 ? 'AM' : 'PM'}`;

/** What the server calls an hour of the day: "9am", "12pm". */
export const hourLabel = (hour: number) => hourText(hour).replace(' ', '').toLowerCase();

/** "Jul 25, 2026 9:00 AM" */
export const battleTime = (date: Date) =>
  `${TimeHelper.month_name(date)} ${date.getDate()}, ${date.getFullYear()} ${TimeHelper.clock(date)}`;

/** "July 25th 2026, 9:00:05 am" */
export const updateTime = (date: Date) =>
  `${TimeHelper.date5(date)} ${date.getFullYear()}, ${date.toLocaleTimeString('en-US').toLowerCase()}`;

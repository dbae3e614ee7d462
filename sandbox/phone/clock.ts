import { save, state } from './state';

const BrowserDate = Date;

/** Sets the clock of this page ahead of the browser's. */
export function setClock(ahead: number): void {
  state.ahead = ahead;
  save();
  startClock();
}

/** The page uses the browser's own clock until a control lets time pass. */
export function startClock(): void {
  if (!state.ahead || globalThis.Date !== BrowserDate) return;
  const now = () => BrowserDate.now() + state.ahead;
  globalThis.Date = new Proxy(BrowserDate, {
    apply: () => new BrowserDate(now()).toString(),
    construct: (target, values, newTarget) =>
      Reflect.construct(target, values.length ? values : [now()], newTarget),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
}

/** Returns the local date, `before` days ago. */
export function day(before = 0): string {
  const date = new Date();
  date.setDate(date.getDate() - before);
  return date.toDateString();
}

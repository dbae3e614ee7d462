/** Returns the result of a promise, or undefined if it takes longer than this number of milliseconds. */
export function withTimeout<Result>(
  result: Promise<Result>,
  milliseconds: number,
): Promise<Result | undefined> {
  let timer: ReturnType<typeof setTimeout>;
  const timeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), milliseconds);
  });
  return Promise.race([result, timeout]).finally(() => clearTimeout(timer));
}

/** Returns the result of a promise, or undefined if it takes longer than this number of milliseconds. */
export function withTimeout<Answer>(
  answer: Promise<Answer>,
  patience: number,
): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout>;
  const silence = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), patience);
  });
  return Promise.race([answer, silence]).finally(() => clearTimeout(timer));
}

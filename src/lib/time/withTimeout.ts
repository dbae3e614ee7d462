/** The answer, or nothing when it takes longer than so many milliseconds. */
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

/** Rejects with the signal. On some phones the rest of an answer is waited for whatever the signal says. */
export const whenAborted = (signal: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    signal.addEventListener('abort', () => reject(new Error('Nobody waits for it any more')));
  });

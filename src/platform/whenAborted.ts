/**
 * Returns a promise that rejects when the signal aborts. Some phones ignore the signal while they read a
 * response.
 */
export const whenAborted = (signal: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    signal.addEventListener('abort', () => reject(new Error('The request was aborted')));
  });

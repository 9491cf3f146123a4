/** Does one thing after the other, in the order in which they were asked for. One that fails holds up none. */
export function inTurn(): <T>(action: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (action) => {
    const outcome = last.then(action);
    last = outcome.catch(() => {});
    return outcome;
  };
}

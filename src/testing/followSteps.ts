/**
 * Has the test end when the browser stands still: a step through its history takes a while, and would meet the next
 * test's app.
 */
export function followSteps(): () => Promise<void> {
  let arrival = Promise.resolve();
  history.go = (steps) => {
    arrival = new Promise((resolve) => addEventListener('popstate', () => resolve(), { once: true }));
    History.prototype.go.call(history, steps);
  };
  return () => {
    Reflect.deleteProperty(history, 'go');
    return arrival;
  };
}

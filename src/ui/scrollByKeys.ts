/** How far they lead, in heights of what scrolls. */
const STEPS: Readonly<Record<string, number>> = {
  PageDown: 0.875,
  PageUp: -0.875,
  ArrowDown: 0.1,
  ArrowUp: -0.1,
  End: 1e5,
  Home: -1e5,
};

const canScroll = (box: Element) =>
  box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY);

/**
 * A browser scrolls only what lies around the focus. From anywhere else, such as the app bar, keys scroll the open
 * page.
 */
export function scrollByKeys(): () => void {
  const onKey = ({ key, target, defaultPrevented, altKey, ctrlKey, metaKey }: KeyboardEvent) => {
    const step = STEPS[key];
    if (!step || defaultPrevented || altKey || ctrlKey || metaKey || !(target instanceof Element)) return;
    if (target.matches('input, textarea') && !key.startsWith('Page')) return;
    for (let box: Element | null = target; box; box = box.parentElement) if (canScroll(box)) return;
    const view = target.closest('[role="dialog"]') ?? document.querySelector('[data-page-on-top]');
    const boxes = [...(view?.querySelectorAll('*') ?? [])].filter(canScroll);
    const largest = boxes.sort((a, b) => b.clientHeight - a.clientHeight)[0];
    largest?.scrollBy({ top: step * largest.clientHeight });
  };
  document.addEventListener('keydown', onKey);
  return () => document.removeEventListener('keydown', onKey);
}

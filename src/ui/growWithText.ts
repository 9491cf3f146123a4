/**
 * Before iOS 26.2, text areas are two lines high, however much is in them. They only become higher: the page around them
 * would jump.
 */
export function growWithText(area: HTMLTextAreaElement | null | undefined): void {
  if (!area || CSS.supports('field-sizing', 'content')) return;
  if (!area.value) area.style.height = '';
  const { scrollHeight, clientHeight, offsetHeight } = area;
  if (scrollHeight > clientHeight) area.style.height = `${scrollHeight + offsetHeight - clientHeight}px`;
}

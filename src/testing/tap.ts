let isAnswering = false;

// Posted with a tap, it arrives before whatever the app asks for then.
if (globalThis.window) {
  const { port1, port2 } = new MessageChannel();
  port1.onmessage = () => {
    isAnswering = false;
  };
  const onClick = ({ isTrusted }: Event) => {
    if (!isTrusted) return;
    isAnswering = true;
    port2.postMessage(undefined);
  };
  addEventListener('click', onClick, { capture: true });
}

/**
 * Whether the app is answering a tap, as an iPhone sees it: what waits for a reply, for code or for a timer comes too
 * late to open a window or to copy anything. In Node.js nobody taps, and all is allowed.
 */
export const isTapping = (): boolean => !globalThis.window || isAnswering;

export function needTap(): void {
  if (!isTapping()) throw new DOMException('The tap is forgotten: this has to be called within it', 'NotAllowedError');
}

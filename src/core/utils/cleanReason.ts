/** Staff end their reasons with a full stop or without; the app's sentence around them brings its own. */
export const cleanReason = (reason = ''): string => reason.replace(/[\s.]+$/, '').trim();

export const isApple = (): boolean => globalThis.navigator?.vendor?.startsWith('Apple') ?? false;

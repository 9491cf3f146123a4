/**
 * Gives TypeScript callers the type of the JavaScript function in `examples.mjs`.
 */
export function filledIn(path: string): string;

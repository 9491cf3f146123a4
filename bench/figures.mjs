/**
 * Sorts a copy and takes the upper middle: the third of four.
 */
export const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

export const ms = (value) => `${Math.round(value)} ms`;

/**
 * What is looked for: "plates" reads as little as it takes to find them, "everything" all words and numbers, and takes
 * several times as long.
 */
export type TextInterest = 'plates' | 'everything';

import type { Errand } from '../Errand';

/** Every file beside this one brings an errand. */
export const errands = Object.values(
  import.meta.glob<Errand>(['./*.ts', '!./index.ts'], { eager: true, import: 'default' }),
);

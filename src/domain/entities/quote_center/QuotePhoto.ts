import { filledText, onlyObject } from '~/core/utils/json';

/** One of the pictures that a customer sent. The picture itself is asked for by its id. */
export interface QuotePhoto {
  readonly id: string;
}

export const QuotePhoto = {
  tryParse(value: unknown): QuotePhoto | undefined {
    const id = filledText(onlyObject(value)?.id);
    return id === undefined ? undefined : { id };
  },
};

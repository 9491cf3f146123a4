import type { ShowcaseCardData } from '~/domain/entities/ShowcasePreview';

interface ShowcaseCardPreviewProps {
  card: ShowcaseCardData;
  note: string | undefined;
}

/** Placeholder. */
export const ShowcaseCardPreview = ({ card, note }: ShowcaseCardPreviewProps) => (
  <p>
    {card.name} {note}
  </p>
);

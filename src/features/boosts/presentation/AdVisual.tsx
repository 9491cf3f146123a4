import type { BoostPackage } from '~/domain/entities/BoostPackage';
import type { ShowcaseCardData } from '~/domain/entities/ShowcasePreview';

interface AdVisualProps {
  boostPackage: BoostPackage;
  card: ShowcaseCardData | undefined;
}

/** Placeholder. */
export const AdVisual = (_: AdVisualProps) => null;

/*
 * Mirrors the two campaign fields in a sample of the customer's card. It reads the form's own
 * controllers and keeps no copy, so there is nothing to bring into step.
 */
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { TextController } from '~/ui/form/TextController';
import { Text } from '~/ui/Text';
import classes from './ShowcaseCard.module.css';
import { SponsoredChip } from './SponsoredChip';

interface CampaignCardPreviewProps {
  businessName: string;
  title: TextController;
  text: TextController;
}

/** The campaign as customers see it, while it is being written. */
export function CampaignCardPreview({ businessName, title, text }: CampaignCardPreviewProps) {
  // Trimmed as the draft is when it is read, so outer spaces do not show here either. A title of
  // only spaces becomes empty and gives way to the placeholder.
  const shownTitle = useController(title).trim();
  const shownText = useController(text).trim();
  // Muted colour marks placeholder words; real words get undefined and keep the default colour.
  const toneOf = (words: string) => (words ? undefined : rvTokens.textMuted);
  return (
    <section className={classes.preview} data-key="campaign-card-preview">
      <h3 className={classes.heading}>Sitede böyle görünür</h3>
      <div className={classes.campaign}>
        <SponsoredChip label="Sponsorlu duyuru · Reklam" />
        <Text weight={800} color={toneOf(shownTitle)}>
          {shownTitle || 'Kampanya başlığı'}
        </Text>
        <Text color={toneOf(shownText)}>{shownText || 'Kampanya metni'}</Text>
        <Text size={13} weight={700}>
          {businessName}
        </Text>
      </div>
    </section>
  );
}

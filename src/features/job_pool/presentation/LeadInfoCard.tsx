/*
 * Shows the title, description and facts of a lead in one card, followed by notes that depend on
 * who is looking. Other workshops get the poster's trust badges, while the poster is told when the
 * lead is under review. The note about a lead that is open to the circle alone is worded
 * differently for each side.
 */
import visibilityOff from 'icon:visibility_off';
import { SignalColor } from '~/core/theme/SignalColor';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { Note } from '~/ui/Note';
import { leadFacts } from '../leadFacts';
import classes from './JobPool.module.css';
import { JobPoolTrustBadges } from './JobPoolTrustBadges';

export function LeadInfoCard({ lead }: { lead: JobPoolLead }) {
  const { title, description, isOwn, verification, availability, circleExclusive, hiddenAt } = lead;
  // Each fact uses its label as the React key, so leadFacts has to return distinct labels. The
  // time in hiddenAt serves as a mere flag here: its value is not shown, and a viewer who is not
  // the poster gets no hint of the review.
  return (
    <Card padding={16}>
      <h2 className={classes.title}>{title}</h2>
      {description && <p className={classes.text}>{description}</p>}
      <Divider height={24} />
      {leadFacts(lead).map(([label, value]) => (
        <InfoRow key={label} label={label} value={value} />
      ))}
      <div className={classes.notes}>
        {!isOwn && <JobPoolTrustBadges verification={verification} availability={availability} />}
        {circleExclusive && (
          <Note>
            {isOwn
              ? 'Bu ilan şu an yalnız Usta Çevrem listenizdeki işletmelere açık; pencere dolunca genel havuza geçer.'
              : 'Bu ilan şu an yalnız ilan sahibinin Usta Çevrem listesine açık.'}
          </Note>
        )}
        {isOwn && hiddenAt && (
          <>
            <RvPill label="İncelemede" icon={visibilityOff} color={SignalColor.orange} />
            <Note>
              İlanınız gelen şikayetler üzerine platform incelemesine alındı ve geçici olarak havuzda gösterilmiyor.
              İnceleme sonucunda yeniden yayına alınabilir.
            </Note>
          </>
        )}
      </div>
    </Card>
  );
}

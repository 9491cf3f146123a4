/*
 * Shows one submitted ad: its name and status, how far the review has come, and whatever there is
 * to say about the outcome. One accent, taken from the status, colours the pill, the stepper and
 * the box with the reason. The parts below the stepper depend on the submission, so a card may end
 * right after it.
 */
import openInNew from 'icon:open_in_new';
import { joined } from '~/core/utils/joined';
import { AdSubmissionItem, adStageOf } from '~/domain/entities/AdSubmissionItem';
import { RvPill } from '~/shared/widgets/RvPill';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { pointsNote, submissionAccent } from '../adSubmissionTexts';
import classes from './Boosts.module.css';
import { Stepper } from './Stepper';

interface AdSubmissionCardProps {
  submission: AdSubmissionItem;
  /** Opens the place where it can be corrected, for members who may go there. */
  onFix: (() => void) | undefined;
}

/** An ad on its way through the platform's review. */
export function AdSubmissionCard({ submission, onFix }: AdSubmissionCardProps) {
  const { id, packageName, status, label, headline, body, reviewPromise } = submission;
  // When neither headline nor body gives any text, the result is falsy and the note is left out
  // rather than drawn empty.
  const words = joined([headline, body], ' — ');
  // Worked out before the markup because it decides whether the line is shown and also fills it.
  const report = AdSubmissionItem.reportLine(submission);
  const accent = submissionAccent(status);
  return (
    <Card padding={14} dataKey={`ad-submission-${id}`}>
      <div className={classes.card}>
        <RvSplitWrap>
          <h2 className={classes.name}>{packageName}</h2>
          <RvPill solid label={label} color={accent} />
        </RvSplitWrap>
        {words && <Note>{words}</Note>}
        <Stepper stage={adStageOf(status)} accent={accent} />
        {AdSubmissionItem.showsReason(submission) && <Reason submission={submission} onFix={onFix} />}
        {status === 'in_review' && reviewPromise && (
          <Note>{reviewPromise} Onaylanmazsa puanınız aynen iade edilir.</Note>
        )}
        {report && (
          <Text size={13} dataKey={`ad-report-${id}`}>
            Rapor: {report}
          </Text>
        )}
      </div>
    </Card>
  );
}

/**
 * Rendered only when showsReason agrees, as it does not check for itself that there is a staff
 * note. Without onFix the reason and the note on points remain and just the button goes, so
 * members who cannot correct the ad still learn why it was turned back.
 */
const Reason = ({ submission, onFix }: AdSubmissionCardProps) => (
  <TintedBox color={submissionAccent(submission.status)} dataKey={`ad-reason-${submission.id}`}>
    <b>Ravelo'nun gerekçesi</b>
    <p>{submission.staffNote}</p>
    <Note>{pointsNote(submission)}</Note>
    {onFix && (
      <Button variant="text" icon={openInNew} onPressed={onFix} dataKey={`ad-fix-${submission.id}`}>
        Düzelt ve yeniden gönder (web panelinde)
      </Button>
    )}
  </TintedBox>
);

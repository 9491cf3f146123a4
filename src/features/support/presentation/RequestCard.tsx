import contentCopy from 'icon:content_copy';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Moment } from '~/core/utils/moment';
import type { SupportRequestRow } from '~/domain/entities/SupportRequestRow';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Icon } from '~/ui/Icon';
import classes from './RequestCard.module.css';
import { SupportBubble } from './SupportBubble';

const statusColors = new Map<string, AccentColor>([
  ['new', SignalColor.orange],
  ['in_progress', SignalColor.orange],
  ['answered', SignalColor.green],
]);

const day = (t: Moment | undefined) => (t ? FormatUtils.date(t) : '');
const time = (t: Moment | undefined) => (t ? FormatUtils.dateTime(t) : '');

/** One request, and what the support team has answered. */
export function RequestCard({ request }: { request: SupportRequestRow }) {
  const context = useAppContext();
  const { reference, categoryLabel, subject, status, statusLabel, createdAt, replies } = request;
  return (
    <Card padding={14} dataKey={`support-row-${reference}`}>
      <div className={classes.head}>
        <Button
          variant="text"
          icon={<Icon path={contentCopy} size={16} label="Kopyala" />}
          onPressed={() => void copyWithNotice(context, reference, 'Referans')}
          dataKey={`support-copy-${reference}`}
        >
          {reference}
        </Button>
        <span>{categoryLabel}</span>
        <span>{day(createdAt)}</span>
        <RvPill label={statusLabel} color={statusColors.get(status) ?? rvTokens.textSecondary} />
      </div>
      <div className={classes.talk}>
        {subject && (
          <SupportBubble
            mine
            meta={`Siz · ${day(createdAt)}`}
            body={subject}
            dataKey={`support-bubble-mine-${reference}`}
          />
        )}
        {replies.map((reply, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: replies have no name of their own, and never change places
          <SupportBubble key={i} mine={false} meta={`Ravelo Destek · ${time(reply.createdAt)}`} body={reply.body} />
        ))}
      </div>
    </Card>
  );
}

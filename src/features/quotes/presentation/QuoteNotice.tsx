import type { ReactNode } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './QuoteRequestParts.module.css';

interface QuoteNoticeProps {
  icon: string;
  children: ReactNode;
  dataKey: string;
}

export function QuoteNotice({ icon, children, dataKey }: QuoteNoticeProps) {
  return (
    <Card padding={14} dataKey={dataKey}>
      <div className={classes.notice}>
        <Icon path={icon} color={rvTokens.textMuted} />
        <p>{children}</p>
      </div>
    </Card>
  );
}

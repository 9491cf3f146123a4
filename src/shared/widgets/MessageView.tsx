import type { ReactNode } from 'react';
import classes from './MessageView.module.css';

interface MessageViewProps {
  art: ReactNode;
  title?: ReactNode;
  text?: string;
  action?: ReactNode;
  dataKey?: string;
}

/** What stands in the middle of a page that has nothing else to show. */
export function MessageView({ art, title, text, action, dataKey }: MessageViewProps) {
  return (
    <div className={classes.view} data-key={dataKey}>
      {art}
      {title && <div className={classes.title}>{title}</div>}
      {text && <p className={classes.text}>{text}</p>}
      {action && <div className={classes.action}>{action}</div>}
    </div>
  );
}

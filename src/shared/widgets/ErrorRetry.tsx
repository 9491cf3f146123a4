/*
 * Turns an error into a message with a retry button, either as a centred view or as one row.
 * Whether the error is a connection error picks the icon in both forms, and the default title in
 * the large one.
 */
import cloudOff from 'icon:cloud_off';
import errorCircle from 'icon:error';
import refresh from 'icon:refresh';
import wifiOff from 'icon:wifi_off';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { isConnectionError } from '~/core/network/HttpError';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import classes from './ErrorRetry.module.css';
import { MessageView } from './MessageView';

interface ErrorRetryProps {
  /**
   * Unknown, so that whatever was caught can be passed in; the helpers sort it out.
   */
  error: unknown;
  /**
   * Without it, the large form picks a title of its own, while the row shows the bare message.
   */
  title?: string;
  /** When absent, everything that shows server data loads anew. */
  onRetry?: () => void;
  /** It is being tried. */
  retrying?: boolean;
  /** One row, for a part of a page. */
  compact?: boolean;
}

/** Stands in the place of what could not be loaded. */
export function ErrorRetry({ error, title, onRetry, retrying, compact = false }: ErrorRetryProps) {
  const context = useAppContext();
  // A given `onRetry` replaces the reload of all server data and doesn't run in addition to it.
  const retry = onRetry ?? (() => bumpDataVersion(context));
  const offline = isConnectionError(error);
  const message = errorText(error);
  // A title goes before the reason in the same line, parted by a full stop.
  if (compact) {
    return (
      <div className={classes.row}>
        <Icon path={offline ? wifiOff : errorCircle} size={18} />
        <span className={classes.message}>
          {title ? (
            <>
              {title}. <span className={classes.reason}>{message}</span>
            </>
          ) : (
            message
          )}
        </span>
        <Button variant="text" busy={retrying} onPressed={retry} dataKey="error-retry">
          Tekrar dene
        </Button>
      </div>
    );
  }
  return (
    <MessageView
      art={<Icon path={offline ? wifiOff : cloudOff} size={56} color={rvTokens.textMuted} />}
      title={title ?? (offline ? 'Bağlantı yok' : 'Yüklenemedi')}
      text={message}
      action={
        <Button variant="outlined" icon={refresh} busy={retrying} onPressed={retry} dataKey="error-retry">
          Tekrar dene
        </Button>
      }
    />
  );
}

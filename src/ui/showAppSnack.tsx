/*
 * Shows a message in the snack bar with the tone, icon, time and haptic that belong to its type.
 * The type picks a row from one table, whose keys are also the types that callers may name. The
 * haptic starts first, then the messenger gets the finished content together with its time and
 * action.
 */
import checkCircle from 'icon:check_circle';
import error from 'icon:error';
import info from 'icon:info';
import warning from 'icon:warning';
import type { AppContext } from '~/core/router/AppContext';
import type { StatusTone } from '~/core/theme/StatusStyle';
import { AppHaptics } from '~/platform/AppHaptics';
import { Icon } from '~/ui/Icon';
import classes from './showAppSnack.module.css';

interface SnackLook {
  readonly tone: StatusTone;
  readonly icon: string;
  readonly durationMs: number;
  readonly haptic?: () => Promise<void>;
}

/**
 * `satisfies` checks the rows but keeps their keys, from which `AppSnackType` is derived: a new
 * row is at once a new type.
 */
const looks = {
  success: { tone: 'success', icon: checkCircle, durationMs: 3_000, haptic: AppHaptics.success },
  warning: { tone: 'warning', icon: warning, durationMs: 5_000 },
  error: { tone: 'danger', icon: error, durationMs: 7_000, haptic: AppHaptics.error },
  info: { tone: 'info', icon: info, durationMs: 4_000 },
} satisfies Record<string, SnackLook>;

export type AppSnackType = keyof typeof looks;

interface SnackOptions {
  actionLabel?: string;
  onAction?: () => void;
  dataKey?: string;
}

/** Takes the place of the snack bar that is there. One with an action stays until somebody closes it. */
export function showAppSnack(
  { messenger }: Pick<AppContext, 'messenger'>,
  message: string,
  type: AppSnackType,
  { actionLabel, onAction, dataKey }: SnackOptions = {},
): void {
  // The annotation lets `haptic` be read from rows that have none.
  const { tone, icon, durationMs, haptic }: SnackLook = looks[type];
  void haptic?.();
  // Only a label and a callback together make an action; with one of them alone, an 'info' bar
  // still goes after 4,000 ms.
  const action = actionLabel && onAction ? { label: actionLabel, onPressed: onAction } : undefined;
  messenger.show({
    content: (
      <div className={classes.row} data-tone={tone} data-key={dataKey}>
        <span className={classes.stripe} />
        <Icon path={icon} size={20} color="var(--rv-tone)" />
        <span className={classes.message}>{message}</span>
      </div>
    ),
    durationMs: action ? undefined : durationMs,
    action,
  });
}

export function showSaveSuccess(context: Pick<AppContext, 'messenger'>, message: string): void {
  showAppSnack(context, message, 'success');
}

import { type CSSProperties, createContext, type ReactNode, use } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import { textOn } from '~/core/theme/textOn';
import classes from './Button.module.css';
import { type IconSource, iconOf } from './iconOf';
import { ProgressRing } from './ProgressRing';
import { useClosing } from './useClosing';

/** Whether what was entered in the sheet or dialog around a button is on its way: none of them does anything then. */
export const IsSending = createContext(false);

interface ButtonProps {
  children: ReactNode;
  /** For screen readers, where several buttons have the same words: also says whom or what this one is about. */
  label?: string;
  variant?: 'filled' | 'tonal' | 'elevated' | 'outlined' | 'text';
  icon?: IconSource;
  onPressed?: () => void;
  enabled?: boolean;
  /**
   * Shows a ring in place of the label and takes no taps. The filled button of a sheet or dialog that sends does so,
   * too.
   */
  busy?: boolean;
  /** In place of the theme's: the ground of a filled button, else the label and its outline, in a readable tone. */
  color?: AccentColor;
  /** As wide as there is room. */
  wide?: boolean;
  type?: 'button' | 'submit';
  dataKey?: string;
}

export function Button({
  children,
  label,
  variant = 'filled',
  icon,
  onPressed,
  enabled = true,
  busy: hasBegun = false,
  color,
  wide = false,
  type = 'button',
  dataKey,
}: ButtonProps) {
  const isSending = use(IsSending);
  const busy = hasBegun || (isSending && enabled && variant === 'filled');
  const closing = useClosing(enabled && !busy && !isSending);
  const tone = variant === 'filled' ? color : color && accentText(color);
  const look = [classes.button, classes[variant], wide && classes.wide, color && classes.coloured];
  return (
    <button
      type={type}
      className={look.filter(Boolean).join(' ')}
      style={{ '--color': tone, '--text': color && textOn(color) } as CSSProperties}
      {...closing}
      aria-label={label}
      aria-busy={busy || undefined}
      onClick={onPressed}
      data-key={dataKey}
    >
      <span className={classes.label}>
        {iconOf(icon, 18)}
        <span className="rv-label">{children}</span>
      </span>
      {busy && (
        <span className={classes.ring}>
          <ProgressRing size={22} stroke={2.5} color="currentColor" />
        </span>
      )}
    </button>
  );
}

import type { ReactNode } from 'react';
import classes from '~/core/theme/motion/motion.module.css';
import { tapArea } from '~/ui/tapArea';

interface PressableScaleProps {
  children: ReactNode;
  onTap?: () => void;
  /** What the tap does, for screen readers; else they read the whole content. */
  label?: string;
  dataKey?: string;
}

/** Gives way a little under the finger. */
export function PressableScale({ children, onTap, label, dataKey }: PressableScaleProps) {
  return (
    <div className={classes.pressable} data-key={dataKey} {...tapArea(onTap, label)}>
      {children}
    </div>
  );
}

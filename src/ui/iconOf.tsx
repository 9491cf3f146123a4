import type { ReactElement } from 'react';
import { Icon } from './Icon';

/** An icon's drawing, or whatever stands in its place, such as a small `ProgressRing`. */
export type IconSource = string | ReactElement;

export function iconOf(icon: IconSource | undefined, size = 24) {
  return typeof icon === 'string' ? <Icon path={icon} size={size} /> : icon;
}

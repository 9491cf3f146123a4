/*
 * Fixes the kind of a Toggle; all other props pass through.
 */
import { Toggle, type ToggleProps } from './Toggle';

export function Switch(props: ToggleProps) {
  return <Toggle kind="switch" {...props} />;
}

import { Toggle, type ToggleProps } from './Toggle';

export function Checkbox(props: ToggleProps) {
  return <Toggle kind="checkbox" {...props} />;
}

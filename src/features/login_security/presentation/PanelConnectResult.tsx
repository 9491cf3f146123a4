/*
 * Shows the outcome of connecting to the panel, with a button that leaves the page. The caller
 * picks icon, colour and sentence, and `role="status"` marks the text as something for screen
 * readers to announce.
 */
import { useLayer } from '~/core/router';
import type { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './loginSecurity.module.css';

interface PanelConnectResultProps {
  icon: string;
  color: SignalColor;
  message: string;
  /** For what another scan may mend. */
  onRetry?: () => void;
}

/** How it ended. */
export function PanelConnectResult({ icon, color, message, onRetry }: PanelConnectResultProps) {
  const { leave } = useLayer();
  // The button for another scan depends on `onRetry`, which is passed for failures but not once an
  // answer has gone out.
  return (
    <div className={classes.centre} role="status">
      <Icon path={icon} size={56} color={color} />
      <Text size={16} weight={600} dataKey="panel-connect-result">
        {message}
      </Text>
      {onRetry && <Button onPressed={onRetry}>Yeniden okut</Button>}
      <Button variant="text" onPressed={() => leave('/dashboard')}>
        Kapat
      </Button>
    </div>
  );
}

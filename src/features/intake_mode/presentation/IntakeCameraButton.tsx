import photoCamera from 'icon:photo_camera';
import { Button } from '~/ui/Button';

interface IntakeCameraButtonProps {
  label: string;
  enabled: boolean;
  onPressed: () => void;
}

export function IntakeCameraButton({ label, enabled, onPressed }: IntakeCameraButtonProps) {
  return (
    <Button
      wide
      variant="outlined"
      icon={photoCamera}
      enabled={enabled}
      onPressed={onPressed}
      dataKey="intake-kabul-mode"
    >
      {label}
    </Button>
  );
}

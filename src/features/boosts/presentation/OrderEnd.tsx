import refresh from 'icon:refresh';
import stars from 'icon:stars';
import { useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { Text } from '~/ui/Text';
import type { AdOrdering } from '../useAdOrder';

interface OrderEndProps {
  ordering: AdOrdering;
  /** Whether the ad can be had for the workshop's points. */
  enabled: boolean;
  /** Without it, the button sends the form that it stands in. */
  onPressed?: () => void;
  dataKey: string;
}

/** The end of a sheet that orders an ad: what went wrong, and the buttons. */
export function OrderEnd({ ordering, enabled, onPressed, dataKey }: OrderEndProps) {
  const { dismiss } = useLayer();
  const { unsettled } = ordering;
  return (
    <>
      <OrderError ordering={ordering} />
      <Button
        wide
        type={onPressed ? 'button' : 'submit'}
        icon={unsettled ? refresh : stars}
        // It may have been paid already: then the points that are left say nothing.
        enabled={enabled || unsettled !== undefined}
        onPressed={onPressed}
        dataKey={dataKey}
      >
        {unsettled ? 'Tekrar dene' : 'Puanla Al'}
      </Button>
      <Button wide variant="text" onPressed={dismiss}>
        Vazgeç
      </Button>
    </>
  );
}

function OrderError({ ordering: { unsettled, error } }: { ordering: AdOrdering }) {
  if (!unsettled && !error) return null;
  return (
    <TintedBox color={SignalColor.red} role="alert" dataKey="purchase-error">
      <Text size={13}>
        {error ?? 'Önceki denemenizin sonucu alınamadı.'}
        {unsettled && ' Tekrar denerseniz aynı işlem gönderilir; puanınız iki kez düşmez.'}
      </Text>
    </TintedBox>
  );
}

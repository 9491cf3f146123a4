import badge from 'icon:badge';
import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { path } from '~/core/utils/path';
import { QrScanner } from '~/shared/widgets/QrScanner';
import { QrScannerView } from '~/shared/widgets/QrScannerView';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { Scaffold } from '~/ui/Scaffold';
import { TextField } from '~/ui/TextField';
import { CardProgramGate } from './CardProgramGate';
import classes from './cards.module.css';
import { ScannerTorchButton } from './ScannerTorchButton';
import { showCardActivateSheet } from './showCardActivateSheet';

interface CardScannerScreenProps {
  /** Which vehicle gets the card, and in the place of which one. */
  vehicleId?: string;
  reissueCardId?: string;
  isAwaited: boolean;
}

/**
 * Ends with what the first card holds that is scanned or typed: its serial number, or a link that ends in it. When the
 * phone has ended the app here, that leads back to the form for the vehicle's card.
 */
export function CardScannerScreen({ vehicleId, reissueCardId, isAwaited }: CardScannerScreenProps) {
  const context = useAppContext();
  const page = useLayer<string>();
  const serial = useTextController();
  const [scanner] = useState(() => new QrScanner('any'));

  const finish = (code = '') => {
    const scanned = code.trim();
    if (!scanned) return;
    if (isAwaited || !vehicleId) page.leave('/cards/credits', scanned);
    else if (page.replace(path`/vehicles/${vehicleId}`)) {
      void showCardActivateSheet(context, vehicleId, { reissueCardId, scanned });
    }
  };
  return (
    <CardProgramGate>
      <Scaffold
        title="Kartı Okut"
        actions={<ScannerTorchButton scanner={scanner} />}
        bottomBar={
          <RvBottomBar>
            <div className={classes.typed}>
              <TextField
                controller={serial}
                label="Seri no (RN-0001-0042)"
                icon={badge}
                autoCapitalize="characters"
                suggestions={false}
                enterKeyHint="done"
                onSubmitted={finish}
                dataKey="card-serial-input"
              />
              <Button onPressed={() => finish(serial.text)} dataKey="card-serial-submit">
                Tamam
              </Button>
            </div>
          </RvBottomBar>
        }
      >
        <QrScannerView
          scanner={scanner}
          onDetect={(texts) => finish(texts.find(Boolean))}
          hint="Kartın arka yüzündeki QR kodu çerçeveye alın."
          failure="Kamera açılamadı. Kamera iznini verin ya da seri numarasını aşağıya yazın."
        />
      </Scaffold>
    </CardProgramGate>
  );
}

import badge from 'icon:badge';
import { useState } from 'react';
import { useLayer } from '~/core/router';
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

/** Ends with what the first card holds that is scanned or typed: its serial number, or a link that ends in it. */
export function CardScannerScreen() {
  const page = useLayer<string>();
  const serial = useTextController();
  const [scanner] = useState(() => new QrScanner('any'));

  const finish = (code = '') => {
    if (code.trim()) page.leave('/cards/credits', code.trim());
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

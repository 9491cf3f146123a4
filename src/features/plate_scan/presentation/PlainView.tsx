/*
 * Fills the scanner's page when the camera's picture is not drawn: with a message, a progress
 * notice or the card of the plate that was read. The phases denied, failed and photoEmpty lead to
 * ScannerMessage; in other phases the progress notice shows until there is a card. Nothing is kept
 * here, as the phase and card come from the caller and presses go back through the callbacks or
 * the scanner.
 */
import type { ReactNode } from 'react';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { ProgressBar } from '~/ui/ProgressBar';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import type { PlateScanner, ScanPhase } from '../PlateScanner';
import classes from './PlainView.module.css';
import { PlateFrameGuide } from './PlateFrameGuide';
import { ScannerMessage } from './ScannerMessage';
import { ScannerTopBar } from './ScannerTopBar';

interface PlainViewProps {
  scanner: PlateScanner;
  phase: ScanPhase;
  /** To confirm the plate that was read. */
  card: ReactNode;
  onManual: () => void;
  onClose: () => void;
}

/** The scanner while there is no camera picture to show. */
export function PlainView({ scanner, phase, card, onManual, onClose }: PlainViewProps) {
  const loading = useController(scanner.readerLoading);
  // These three phases have to match the keys of the messages in ScannerMessage, since the phase
  // is passed on as its "about".
  const isMessage = phase === 'denied' || phase === 'failed' || phase === 'photoEmpty';
  return (
    <Scaffold appBar={<ScannerTopBar title="Plaka okut" onClose={onClose} />}>
      {isMessage && <ScannerMessage scanner={scanner} about={phase} onManual={onManual} />}
      {!isMessage && !card && <Progress phase={phase} loading={loading} />}
      {card && (
        <div className={classes.result}>
          <div className={classes.guide}>
            <PlateFrameGuide />
          </div>
          <div className={classes.card}>{card}</div>
        </div>
      )}
    </Scaffold>
  );
}

/**
 * Partial, as a phase without an entry falls back to the general scanning text in Progress.
 */
const progress: Partial<Record<ScanPhase, string>> = {
  starting: 'Kamera açılıyor...',
  gallery: 'Fotoğraf okunuyor...',
};

/**
 * The reader's loading text goes before the phase's own. In the phase gallery, for example, the
 * text about reading the photo appears once loading is undefined.
 */
function Progress({ phase, loading }: { phase: ScanPhase; loading?: string }) {
  return (
    <div className={classes.progress}>
      <PlateFrameGuide />
      <Text size={17} weight={700}>
        {loading ?? progress[phase] ?? 'Plaka taranıyor...'}
      </Text>
      <Text align="center" color={rvTokens.textSecondary}>
        Plaka cihaz üzerinde okunur; görüntü gönderilmez, saklanmaz.
      </Text>
      <div className={classes.bar}>
        <ProgressBar color={SignalColor.orange} />
      </div>
    </div>
  );
}

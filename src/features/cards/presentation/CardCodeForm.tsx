/*
 * Takes a card's code from typing, from the scanner page or from the scanned prop, and binds that
 * card to the vehicle. The paths meet in one text controller: a scanned code is entered there and
 * looked up at once, while a typed one is looked up on request. Looking up only informs, since
 * binding doesn't wait for it and sends whatever the field holds. Errors from both steps share one
 * state, and a successful binding hands its activation to onBound.
 */
import badge from 'icon:badge';
import link from 'icon:link';
import qrCodeScanner from 'icon:qr_code_scanner';
import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { errorText } from '~/core/utils/errorText';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import type { VehicleCard } from '~/domain/entities/VehicleCard';
import type { VehicleCardActivation } from '~/domain/entities/VehicleCardActivation';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { useChange } from '~/ui/saving/useChange';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { bindCardProvider } from '../bindCardProvider';
import classes from './cards.module.css';
import { FoundCard } from './FoundCard';

interface CardCodeFormProps {
  vehicleId: string;
  /**
   * The card to be replaced. When set, the sheet says that the old card will be cancelled, and the
   * id goes along with the binding and the scanner address.
   */
  reissueCardId?: string;
  /**
   * A code already read before the form opened; it is looked up on mount.
   */
  scanned?: string;
  onBound: (activation: VehicleCardActivation) => void;
}

/** Asks for the new card, by its QR code or its serial number. */
export function CardCodeForm({ vehicleId, reissueCardId, scanned, onBound }: CardCodeFormProps) {
  const context = useAppContext();
  const { container, router } = context;
  const code = useTextController();
  const isEmpty = useController(code).trim() === '';
  const { saving: checking, save: look } = useSave();
  const { saving: binding, change } = useChange();
  // Looking up and binding lock each other out, so the card can't be bound while its lookup is
  // still running, nor the other way round.
  const busy = checking || binding;
  const [card, setCard] = useState<VehicleCard>();
  const [error, setError] = useState<string>();

  const check = () => {
    // Pressing enter in the field comes here too, where no disabled button holds it back, so the
    // guard has to be in the function.
    if (busy || !code.text.trim()) return;
    setError(undefined);
    // The earlier result goes first; otherwise a failed lookup would leave the previous card
    // standing beneath the new error.
    setCard(undefined);
    // A lookup only reads, hence changesData is false. It passes the text as typed, whereas bind
    // trims it.
    void look(() => container.read(cardRepositoryProvider).lookup(code.text), {
      changesData: false,
      failed: errorText,
      onFailed: setError,
      onSaved: setCard,
    });
  };
  const bind = () => {
    setError(undefined);
    const wanted = { code: code.text.trim(), vehicleId, reissueCardId };
    change(() => container.read(bindCardProvider)(wanted), { onFailed: setError, onSaved: onBound });
  };
  const take = (scanned: string) => {
    // The code must be in the controller before check runs, because check takes no argument and
    // reads code.text.
    code.enter(scanned);
    check();
  };
  const scan = async () => {
    // Spreading an undefined reissueCardId adds nothing, which keeps the word "undefined" out of
    // the address: vehicle v1 alone gives vehicleId=v1, and with card c2 it gives
    // vehicleId=v1&reissueCardId=c2.
    const query = new URLSearchParams({ vehicleId, ...(reissueCardId && { reissueCardId }) });
    const found = await router.push<string>(`/cards/scan?${query}`, { extra: true });
    // Leaving the scanner without a code gives nothing to take, and the form may have closed
    // during the wait.
    if (found && context.mounted) take(found);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what the sheet was opened with
  useEffect(() => {
    // Runs on mount only, so a later render with another value can't overwrite what has been typed
    // since.
    if (scanned) take(scanned);
  }, []);

  return (
    <div className={classes.sheet}>
      <Text color={rvTokens.textSecondary}>
        {reissueCardId
          ? 'Eski kart iptal edilecek; yeni kartı okutun ya da seri numarasını yazın.'
          : "Tezgâhtaki kartlardan birini alın, QR'ını okutun ya da seri numarasını yazın; kart bu araca bağlanır."}
      </Text>
      <div className={classes.typed}>
        <TextField
          controller={code}
          label="Seri no ya da kart linki"
          hint="RN-0001-0042"
          icon={badge}
          autoCapitalize="characters"
          suggestions={false}
          enterKeyHint="search"
          onSubmitted={check}
          dataKey="card-code"
        />
        <Button variant="tonal" icon={qrCodeScanner} enabled={!busy} onPressed={() => void scan()} dataKey="card-scan">
          QR okut
        </Button>
      </div>
      <div className={classes.outcome} aria-live="polite">
        {error && (
          <p
            className={classes.note}
            style={{ color: accentText(SignalColor.red), background: tintedCard(SignalColor.red, 0.08) }}
          >
            {error}
          </p>
        )}
        {card && <FoundCard card={card} />}
      </div>
      <div className={classes.pair}>
        <Button variant="outlined" enabled={!busy} onPressed={check} dataKey="card-check">
          Kontrol et
        </Button>
        <Button icon={link} enabled={!busy && !isEmpty} onPressed={bind} dataKey="card-activate">
          {busy ? 'Bağlanıyor…' : 'Araca bağla'}
        </Button>
      </div>
    </div>
  );
}

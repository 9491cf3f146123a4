/*
 * Shows the poster the steps that fit the status of the lead, from publishing a draft to
 * cancelling. Publishing and cancelling first ask in a dialog and then act; extending acts at
 * once. The pool calls run through the shared take, which LeadOffers and CompletionStep receive as
 * well.
 */
import hourglass from 'icon:hourglass_top';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { askToConfirm } from '~/ui/askToConfirm';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { askCancelReason } from './askCancelReason';
import { CompletionStep } from './CompletionStep';
import classes from './JobPool.module.css';
import { LeadOffers } from './LeadOffers';
import type { LeadSteps } from './useLeadSteps';

const CHECKED = 'İçerikte müşteri adı, telefon, plaka, VIN veya belge bilgisi bulunmadığını kontrol ettim.';
/**
 * Any status outside this list hides the cancel button. An accepted lead, for example, can no
 * longer be cancelled from here.
 */
const CANCELLABLE = ['draft', 'open', 'reserved'];

interface PosterStepsProps {
  lead: JobPoolLead;
  steps: LeadSteps;
}

/** What the workshop can do that passes the job on. */
export function PosterSteps({ lead, steps }: PosterStepsProps) {
  const context = useAppContext();
  const { id, status, photoCount } = lead;
  const { enabled, take } = steps;
  // Decides both the wording of the confirmation and the photosConfirmed flag, so the poster
  // confirms photos exactly when the dialog has mentioned them.
  const hasPhotos = photoCount > 0;

  // The page may have been left while the dialog was open, hence the mounted check after the
  // await. Declining leaves the draft as it is.
  const publish = async () => {
    const isChecked = await askToConfirm(context, {
      title: 'Yayın öncesi son kontrol',
      message: hasPhotos ? `Fotoğrafları ve bilgileri karşı taraf GÖRECEK. ${CHECKED}` : CHECKED,
      label: 'Onaylıyorum, Yayınla',
      dataKey: 'pool-publish-confirm',
    });
    if (isChecked && context.mounted) take((pool) => pool.publish(id, { photosConfirmed: hasPhotos }));
  };
  // A dialog closed without a reason cancels nothing, since an empty or missing reason ends here.
  const cancel = async () => {
    const reason = await askCancelReason(context);
    if (reason && context.mounted) take((pool) => pool.cancel(id, reason));
  };

  // The blocks for draft, open and reserved exclude each other, and the cancel button joins each
  // of the three. Offers are listed only while the lead is open, so after a choice the waiting
  // tile takes their place. CompletionStep is rendered in every status and is given the lead to go
  // by.
  return (
    <div className={classes.steps}>
      {status === 'draft' && (
        <Button wide enabled={enabled} onPressed={() => void publish()} dataKey="pool-publish">
          Yayınla
        </Button>
      )}
      {status === 'open' && (
        <>
          <Button wide enabled={enabled} onPressed={() => take((pool) => pool.extend(id))} dataKey="pool-extend">
            Süreyi Uzat
          </Button>
          <LeadOffers lead={lead} steps={steps} />
        </>
      )}
      {status === 'reserved' && (
        <Card>
          <ListTile
            icon={hourglass}
            title="Seçilen teklifin onayı bekleniyor"
            subtitle="Onay penceresi dolarsa ilan yeniden açılır."
          />
        </Card>
      )}
      {CANCELLABLE.includes(status) && (
        <Button wide color={SignalColor.red} enabled={enabled} onPressed={() => void cancel()} dataKey="pool-cancel">
          İlanı İptal Et
        </Button>
      )}
      <CompletionStep lead={lead} steps={steps} />
    </div>
  );
}

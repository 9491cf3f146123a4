import { type AppContext, useLayer } from '~/core/router';
import { Dialog } from '~/ui/Dialog';
import { ListTile } from '~/ui/ListTile';
import classes from './cards.module.css';

const reasons = [
  { reason: 'lost', label: 'Kart kayboldu' },
  { reason: 'sold', label: 'Araç satıldı' },
  { reason: 'customer_request', label: 'Müşteri istedi' },
  { reason: undefined, label: 'Vazgeç' },
];

/** None when the card is to stay. */
export const askRevokeReason = ({ router }: AppContext, serial: string): Promise<string | undefined> =>
  router.show(<RevokeReasons serial={serial} />);

function RevokeReasons({ serial }: { serial: string }) {
  const { close } = useLayer<string>();
  return (
    <Dialog title={`${serial} iptal edilsin mi?`}>
      <div className={classes.reasons}>
        {reasons.map(({ reason, label }) => (
          <ListTile key={label} flush title={label} onTap={() => close(reason)} />
        ))}
      </div>
    </Dialog>
  );
}

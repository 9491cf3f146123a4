/*
 * Shows one shipment with its size, its state and, where there is one, a link to follow the
 * parcel. The status picks the right-hand side: a shipped batch offers the button that confirms
 * arrival to those who may manage cards, a delivered one shows a green check, and other statuses
 * show neither. Confirming goes through useChange, whose saving flag disables the button while the
 * call runs.
 */
import checkCircle from 'icon:check_circle';
import openInNew from 'icon:open_in_new';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { cardRepositoryProvider } from '~/data/providers/cardRepositoryProvider';
import { CardBatchInfo } from '~/domain/entities/CardBatchInfo';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Row } from '~/ui/Row';
import { useChange } from '~/ui/saving/useChange';
import classes from './cards.module.css';

interface BatchTileProps {
  batch: CardBatchInfo;
  mayManage: boolean;
}

/** One shipment. Whoever manages the cards confirms that it has arrived. */
export function BatchTile({ batch, mayManage }: BatchTileProps) {
  const context = useAppContext();
  const { saving, change } = useChange();
  const { id, quantity, sourceLabel, status, carrier, trackingNo, createdAt } = batch;
  const trackingUrl = CardBatchInfo.trackingUrl(batch);
  // A missing date or tracking number leaves a falsy entry, which joined receives as it is. The
  // carrier counts only next to a tracking number: with no carrier, number 123 reads "Kargo 123".
  const state = [
    CardBatchInfo.statusLabelTr(batch),
    createdAt && FormatUtils.date(createdAt),
    trackingNo && `${carrier || 'Kargo'} ${trackingNo}`,
  ];
  // Sends just the batch's id. The tile doesn't alter its own status, so the button goes when a
  // batch with another status is passed in.
  const confirm = () => change(() => context.container.read(cardRepositoryProvider).markReceived(id));
  return (
    <div className={classes.batch}>
      <div>
        <b>{`${quantity} kart · ${sourceLabel}`}</b>
        <Note>{joined(state)}</Note>
      </div>
      <Row align="center" justify="end" gap={0}>
        {trackingUrl && (
          <IconButton
            icon={openInNew}
            tooltip="Kargoyu takip et"
            onPressed={() =>
              void openExternalOrCopy(context, trackingUrl, trackingUrl, 'Takip sayfası açılamadı; adres')
            }
          />
        )}
        {mayManage && status === 'shipped' && (
          <Button variant="text" enabled={!saving} onPressed={confirm} dataKey={`batch-received-${id}`}>
            Teslim aldım
          </Button>
        )}
        {status === 'delivered' && <Icon path={checkCircle} size={18} color={SignalColor.green} />}
      </Row>
    </div>
  );
}

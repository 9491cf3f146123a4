import playlistAdd from 'icon:playlist_add';
import { useAppContext } from '~/core/router';
import { joined } from '~/core/utils/joined';
import { path } from '~/core/utils/path';
import { distanceLabel } from '~/domain/entities/distanceLabel';
import type { SupplierOffer } from '~/domain/entities/SupplierOffer';
import { IconButton } from '~/ui/IconButton';
import { addToSupplierCart } from '../addToSupplierCart';
import { SupplierCartLine } from '../SupplierCartLine';
import { partsPrice, stockText } from '../supplierTexts';
import classes from './OfferRow.module.css';

export function OfferRow({ offer, canOrder }: { offer: SupplierOffer; canOrder: boolean }) {
  const context = useAppContext();
  const { productId, supplierId, supplierName, distanceKm, proximity, price, stock } = offer;
  const isThere = stock > 0;
  return (
    <li className={classes.row} data-key={`offer-${productId}`}>
      <button
        type="button"
        className={classes.supplier}
        onClick={() => void context.router.push(path`/parts-suppliers/${supplierId}`)}
      >
        <b>{supplierName}</b>
        <span className={classes.place}>{joined([distanceLabel(distanceKm, proximity), stockText(stock)])}</span>
      </button>
      <div className={classes.end}>
        <b>{partsPrice(price)}</b>
        {canOrder && (
          <IconButton
            icon={playlistAdd}
            tooltip={isThere ? 'Talep listesine ekle' : 'Stokta yok'}
            enabled={isThere}
            onPressed={() => addToSupplierCart(context, SupplierCartLine.fromOffer(offer))}
            dataKey={`offer-add-${productId}`}
          />
        )}
      </div>
    </li>
  );
}

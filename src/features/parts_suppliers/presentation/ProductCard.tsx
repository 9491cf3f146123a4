import playlistAdd from 'icon:playlist_add';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { joined } from '~/core/utils/joined';
import type { SupplierCard } from '~/domain/entities/SupplierCard';
import type { SupplierProduct } from '~/domain/entities/SupplierProduct';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { addToSupplierCart } from '../addToSupplierCart';
import { mostOf, SupplierCartLine, withinStock } from '../SupplierCartLine';
import { comparisonText, partsPrice, stockText } from '../supplierTexts';
import classes from './ProductCard.module.css';
import { SupplierQuantityStepper } from './SupplierQuantityStepper';

interface ProductCardProps {
  product: SupplierProduct;
  /** None until it is known whose product this is; then nobody can order it. */
  supplier?: SupplierCard;
  canOrder: boolean;
  /** As chosen; the supplier may have less by now. */
  quantity: number;
  onQuantityChanged: (quantity: number) => void;
}

export function ProductCard({ product, supplier, canOrder, quantity, onQuantityChanged }: ProductCardProps) {
  const context = useAppContext();
  const { id, name, partNumber, brand, compatibleVehicles, price, stock, comparisons } = product;
  const comparison = comparisonText(comparisons);
  const isCheaperElsewhere = comparisons.some((offer) => offer.price < price);
  const wanted = withinStock(quantity, product);

  const add = (from: SupplierCard) => {
    addToSupplierCart(context, SupplierCartLine.fromProduct(product, from, wanted));
    onQuantityChanged(1);
  };
  return (
    <Card padding={14} dataKey={`supplier-product-${id}`}>
      <Row gap="4px 12px">
        <div className={classes.part}>
          <h3>{name}</h3>
          <Note>{joined([partNumber, brand])}</Note>
          {compatibleVehicles && <Note>Uyumlu: {compatibleVehicles}</Note>}
        </div>
        <div className={classes.price}>
          <Text size={16} weight={800}>
            {partsPrice(price)}
          </Text>
          <Text size={13} weight={700} color={stock < 1 ? rvTokens.dangerText : rvTokens.textSecondary}>
            {stockText(stock)}
          </Text>
        </div>
      </Row>
      {comparison && (
        <p
          className={classes.comparison}
          style={{ background: tintedCard(isCheaperElsewhere ? SignalColor.amber : SignalColor.blue, 0.08) }}
          data-key={`supplier-product-compare-${id}`}
        >
          {comparison}
        </p>
      )}
      {canOrder && supplier && stock < 1 && <Note align="end">Stokta olmadığı için talep listesine eklenemez.</Note>}
      {canOrder && supplier && stock > 0 && (
        <div className={classes.actions}>
          <SupplierQuantityStepper
            label={name}
            value={wanted}
            maximum={mostOf(product)}
            onChanged={onQuantityChanged}
            keyPrefix={`product-${id}`}
          />
          <Button icon={playlistAdd} onPressed={() => add(supplier)} dataKey={`product-add-${id}`}>
            Talep listesine ekle
          </Button>
        </div>
      )}
    </Card>
  );
}

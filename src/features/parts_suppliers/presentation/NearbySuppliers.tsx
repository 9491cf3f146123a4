import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { nearbySuppliersProvider } from '../supplierProviders';
import classes from './NearbySuppliers.module.css';
import { SupplierCardTile } from './SupplierCardTile';

export function NearbySuppliers() {
  return (
    <>
      <h2 className={classes.heading}>Yakındaki parçacılar</h2>
      <Loaded compact source={nearbySuppliersProvider}>
        {({ suppliers, hasLocation }) =>
          suppliers.length === 0 ? (
            <Card padding={16} dataKey="supplier-empty">
              Bölgende henüz parçacı yok.
            </Card>
          ) : (
            <>
              {!hasLocation && (
                <Note dataKey="supplier-no-location">Konumunuzu Vitrin'de işaretlerseniz mesafe görünür.</Note>
              )}
              {suppliers.map((supplier) => (
                <SupplierCardTile key={supplier.id} supplier={supplier} />
              ))}
            </>
          )
        }
      </Loaded>
    </>
  );
}

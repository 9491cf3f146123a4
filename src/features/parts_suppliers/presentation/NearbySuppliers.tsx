import { Card } from '~/ui/Card';
import { Text } from '~/ui/Text';
import { nearbySuppliersProvider } from '../supplierProviders';
import classes from './NearbySuppliers.module.css';
import { SupplierCardTile } from './SupplierCardTile';
import { SupplierSection } from './SupplierSection';
import { supplierMuted } from './supplierMuted';

export function NearbySuppliers() {
  return (
    <>
      <h2 className={classes.heading}>Yakındaki parçacılar</h2>
      <SupplierSection source={nearbySuppliersProvider}>
        {({ suppliers, hasLocation }) =>
          suppliers.length === 0 ? (
            <Card padding={16} dataKey="supplier-empty">
              Bölgende henüz parçacı yok.
            </Card>
          ) : (
            <>
              {!hasLocation && (
                <Text {...supplierMuted()} dataKey="supplier-no-location">
                  Konumunuzu Vitrin'de işaretlerseniz mesafe görünür.
                </Text>
              )}
              {suppliers.map((supplier) => (
                <SupplierCardTile key={supplier.id} supplier={supplier} />
              ))}
            </>
          )
        }
      </SupplierSection>
    </>
  );
}

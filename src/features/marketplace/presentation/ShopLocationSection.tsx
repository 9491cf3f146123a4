/*
 * Shows where the shop is recorded to be and offers two ways to set it: from its address or from
 * the position of the device. Both run through locate and share one saving flag, which disables
 * the two buttons together. The address path asks for confirmation before it writes, while the
 * device path writes as soon as it has a position. Either way the result of the save goes into the
 * profile provider, from which the status line is meant to follow.
 */
import homeWork from 'icon:home_work';
import myLocation from 'icon:my_location';
import { useAppContext } from '~/core/router';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { useChange } from '~/ui/saving/useChange';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { deviceShopPosition } from '../deviceShopPosition';
import { shopLocationLine } from '../shopLocationLine';
import { confirmAddressCandidate } from './confirmAddressCandidate';
import classes from './Showcase.module.css';

/** Where customers are led to. */
export function ShopLocationSection({ profile }: { profile: MarketplaceProfile | undefined }) {
  const context = useAppContext();
  const { saving, change } = useChange();
  // This return has to stay below the hooks: React needs them called in the same order whether or
  // not there is a profile yet.
  if (!profile) {
    return (
      <Text size={13} dataKey="shop-location-need-profile">
        Dükkân konumu: önce profili kaydedin; ardından adresinizden bulabilir ya da dükkândan alabilirsiniz.
      </Text>
    );
  }
  const { container } = context;
  const marketplace = container.read(marketplaceRepositoryProvider);
  // Yields undefined so that a write can tell the user why it stopped and end without an outcome
  // in a single return.
  const giveUp = (words: string) => {
    if (context.mounted) showAppSnack(context, words, 'info');
    return undefined;
  };
  // The words a write resolves to are passed on as its outcome. Undefined stands for a run that
  // saved nothing.
  const locate = (write: () => Promise<string | undefined>) => change(write, { done: (outcome) => outcome });
  const fromAddress = () =>
    locate(async () => {
      const candidate = await marketplace.locateFromAddress();
      // The address lookup may outlast the page. With nobody left to confirm the candidate, it is
      // dropped unsaved.
      if (!context.mounted) return undefined;
      if (!(await confirmAddressCandidate(context, candidate))) return giveUp('Konum kaydedilmedi.');
      const { lat, lng, source } = candidate;
      // The source of the candidate is stored with its coordinates; the device path sends
      // coordinates only. The profile that the save resolves to is handed straight to the
      // provider, so no separate request for it is made here.
      container.answer(marketplaceProfileProvider, await marketplace.saveDeviceLocation(lat, lng, { source }));
      return 'Konum kaydedildi.';
    });
  const fromPhone = () =>
    locate(async () => {
      const position = await deviceShopPosition(context);
      // Nothing is written without a position, and the message points to the other button as the
      // way that remains.
      if (!position) return giveUp('Konum alınmadı; "Adresten bul"u kullanabilirsiniz.');
      const { latitude, longitude } = position;
      container.answer(marketplaceProfileProvider, await marketplace.saveDeviceLocation(latitude, longitude));
      return 'Konum dükkândan alındı ve kaydedildi.';
    });

  const { status, note } = shopLocationLine(profile);
  return (
    <section className={classes.tight} aria-label="Dükkân konumu" data-key="marketplace-location">
      <h3 className={classes.heading}>Dükkân konumu</h3>
      <Text weight={600} dataKey="shop-location-line">
        {status}
      </Text>
      <Note>{note}</Note>
      <Row>
        <Button
          variant="outlined"
          icon={homeWork}
          enabled={!saving}
          onPressed={fromAddress}
          dataKey="shop-location-address"
        >
          Adresten bul
        </Button>
        <Button
          variant="outlined"
          icon={myLocation}
          enabled={!saving}
          onPressed={fromPhone}
          dataKey="shop-location-device"
        >
          Dükkândayım, konumumu al
        </Button>
      </Row>
      <Note>
        “Adresten bul”: işletme bilgilerinizdeki herkese açık adres (açık adres, ilçe, il) konum bulmak için Google’ın
        adres arama hizmetine (Google Maps Platform, yurt dışı) gönderilir; bulunan konum siz “Bu konumu kaydet” demeden
        kaydedilmez. “Dükkândayım”: konum yalnız bu düğmeye basınca bir kez alınır ve vitrininize yazılır. Müşteri size
        uzaklığını görür; mesafe müşterinin telefonunda hesaplanır.
      </Note>
    </section>
  );
}

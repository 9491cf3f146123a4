import myLocation from 'icon:my_location';
import storefront from 'icon:storefront';
import type { AppContext } from '~/core/router/AppContext';
import { useLayer } from '~/core/router/useLayer';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';

interface Disclosure {
  readonly name: string;
  readonly icon: string;
  readonly title: string;
  readonly paragraphs: readonly string[];
  readonly note?: string;
}

const staffAndParking: Disclosure = {
  name: 'location-disclosure',
  icon: myLocation,
  title: 'Konum kullanımı',
  paragraphs: [
    'Neden: Vardiya takibi (İş Başı ile İş Sonu arasında ekibin nerede olduğunu işletmenizin Canlı Ekip ekranında göstermek) ve aracın park yerini kaydetmek.',
    'Ne: Kesin ve yaklaşık konum. Vardiya açıkken uygulama kapalı ya da arka planda olsa da yaklaşık 5 dakikada bir alınır; bu sürede telefonda bildirim ya da konum göstergesi görünür. Park konumu yalnız siz istediğinizde bir kez alınır.',
    "Nasıl: Konum yalnız işletmenizle paylaşılır; yalnız son konum tutulur, rota geçmişi tutulmaz. İş Sonu'nda paylaşım durur, vardiya kapalıyken konum alınmaz. Konum üçüncü taraflara satılmaz, reklam için kullanılmaz.",
  ],
  note: 'Kabul etmezseniz uygulama konumsuz çalışmaya devam eder; bu açıklamayı İş Başı ya da park konumu adımında yeniden görürsünüz.',
};

const shop: Disclosure = {
  name: 'shop-location-disclosure',
  icon: storefront,
  title: 'Dükkân konumu',
  paragraphs: [
    'Neden: Vitrininizde dükkânınızın yerini kaydetmek; müşteri size uzaklığını ve yol tarifini görür.',
    'Ne: Kesin konum, yalnız bu düğmeye bastığınızda BİR KEZ alınır. Arka planda alınmaz, takip edilmez; vardiya konum paylaşımıyla ilgisi yoktur.',
    'Nasıl: Konum işletmenizin herkese açık vitrin konumu olarak kaydedilir. Dükkânda değilseniz bunun yerine "Adresten bul"u kullanın.',
  ],
};

/** Explains what shifts and parking do with the location, before the phone asks for it. True when the user accepts. */
export function showLocationDisclosure(context: AppContext): Promise<boolean> {
  return show(context, staffAndParking);
}

/** Explains why the public showcase needs the shop's place, before the phone asks for it. True when the user accepts. */
export function showShopLocationDisclosure(context: AppContext): Promise<boolean> {
  return show(context, shop);
}

async function show({ router }: AppContext, disclosure: Disclosure): Promise<boolean> {
  return (await router.show<boolean>(<DisclosureDialog {...disclosure} />)) ?? false;
}

function DisclosureDialog({ name, icon, title, paragraphs, note }: Disclosure) {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      icon={icon}
      title={title}
      barrierDismissible={false}
      dataKey={name}
      actions={
        <>
          <Button variant="text" dataKey={`${name}-decline`} onPressed={() => close(false)}>
            Şimdi değil
          </Button>
          <Button dataKey={`${name}-accept`} onPressed={() => close(true)}>
            Kabul et
          </Button>
        </>
      }
    >
      <Stack gap={10}>
        {paragraphs.map((paragraph) => (
          <p key={paragraph}>{paragraph}</p>
        ))}
        {note && <Text size={13}>{note}</Text>}
      </Stack>
    </Dialog>
  );
}

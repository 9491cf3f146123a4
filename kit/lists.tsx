/*
 * Presents list rows, cards, layout helpers and text as one exported Group of named samples.
 * Everything is static: no sample holds state through Live, and the handlers are a shared no-op.
 * Elements and data used more than once, or too bulky to write inline, are made once at the top
 * while the module loads and then placed into the samples. Amounts, dates and counts are finished
 * strings typed by hand, so nothing is formatted or added up here. The last exhibit differs in
 * scale, feeding thousands of generated rows to a virtual list.
 */
import call from 'icon:call';
import directionsCar from 'icon:directions_car';
import edit from 'icon:edit';
import person from 'icon:person';
import receiptLong from 'icon:receipt_long';
import { SignalColor } from '~/core/theme/SignalColor';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { Badge } from '~/ui/Badge';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Chip } from '~/ui/Chip';
import { Divider } from '~/ui/Divider';
import { ExpansionTile } from '~/ui/ExpansionTile';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { SwipeRow } from '~/ui/SwipeRow';
import { Text } from '~/ui/Text';
import { VirtualList } from '~/ui/VirtualList';
import type { Group } from './Exhibit';
import classes from './kit.module.css';

/**
 * Gives rows and cards a handler without an effect. Passing it still matters: a sample with onTap
 * and one without it, such as the first ListTile, can be compared as tappable and plain versions
 * of the same widget.
 */
const tap = () => {};
/**
 * One element placed in two samples, as the trailing part of a ListTile and as a child of a Row.
 * React elements are only descriptions, so each place gets its own mounted button, and a change
 * made here shows in both.
 */
const callButton = <IconButton icon={call} tooltip="Ara" onPressed={tap} />;

/**
 * An array of elements, used directly as the children of a Row. React needs a key on each entry of
 * such an array, and the name serves as one, so adding the same part twice would produce duplicate
 * keys.
 */
const PARTS = ['Balata', 'Fren diski', 'Amortisör', 'Debriyaj', 'Triger seti'].map((name) => (
  <Chip key={name} label={name} />
));

/**
 * Builds 5000 distinct plates, numbered from 1 and padded to four digits: index 0 gives '34 RV
 * 0001', index 41 gives '34 RV 0042' and index 4999 gives '34 RV 5000'. They must stay distinct
 * because the virtual list uses the plate itself as the key. The array is made once at load, so
 * the list receives the same one on each render.
 */
const VEHICLES = Array.from({ length: 5_000 }, (_, i) => `34 RV ${String(i + 1).padStart(4, '0')}`);

/**
 * Figures that belong together have to be kept in step by hand. In the amounts sample 1.250 plus
 * 18.400,50 makes the 19.650,50 shown as the remainder, with a dot for thousands and a comma for
 * decimals; changing one line means changing the last one as well. The name of the virtual list
 * sample likewise repeats the length of VEHICLES. That list is told a row height of 56, which
 * makes 280,000 for all its rows, and it sits in a div styled by the scroller class.
 */
export const lists: Group = {
  title: 'Listeler',
  exhibits: [
    {
      name: 'ListTile',
      wide: true,
      states: {
        title: <ListTile title="Ayşe Yılmaz" />,
        'icon, subtitle, trailing': (
          <ListTile icon={person} title="Ayşe Yılmaz" subtitle="3 araç" trailing="Dün" onTap={tap} />
        ),
        'trailing düğme': <ListTile icon={person} title="Ayşe Yılmaz" trailing={callButton} onTap={tap} />,
        dense: <ListTile dense icon={receiptLong} title="Fatura" trailing="₺1.250" onTap={tap} />,
        'enabled={false}': (
          <ListTile icon={receiptLong} title="Fatura" subtitle="Yetkiniz yok" enabled={false} onTap={tap} />
        ),
        'uzun metin': (
          <ListTile
            icon={directionsCar}
            title="Elektromekanik diferansiyel kilidi değiştirilenlerden"
            subtitle="Afyonkarahisar Kocatepe Sanayi Sitesi Kaportacılar ve Boyacılar Çarşısı"
            trailing={<Badge label={12} />}
            onTap={tap}
          />
        ),
      },
    },
    {
      name: 'ExpansionTile',
      wide: true,
      states: {
        'icon, subtitle': (
          <ExpansionTile icon={receiptLong} title="Geçen ay" subtitle="3 iş">
            <ListTile title="Balata değişimi" trailing="₺1.250" />
          </ExpansionTile>
        ),
      },
    },
    {
      name: 'Card',
      wide: true,
      states: {
        children: <Card padding={16}>Sol ön amortisör değişti.</Card>,
        onTap: (
          <Card padding={16} onTap={tap}>
            Dokunulabilen kart
          </Card>
        ),
        'color, borderColor': (
          <Card padding={16} color="var(--rv-surface-muted)" borderColor="var(--rv-accent)">
            Renkli kart
          </Card>
        ),
      },
    },
    {
      name: 'Stack',
      wide: true,
      states: {
        gap: (
          <Stack gap={12}>
            <Text weight={700}>Ayşe Yılmaz</Text>
            <Text>Sol ön amortisör değişti.</Text>
          </Stack>
        ),
      },
    },
    {
      name: 'Row',
      wide: true,
      states: {
        gap: <Row gap="4px 12px">{PARTS}</Row>,
        'align, justify': (
          <Row align="center" justify="end">
            <Text>Ayşe Yılmaz</Text>
            {callButton}
          </Row>
        ),
        'wrap={false}': (
          <Row wrap={false} align="center">
            <Icon path={receiptLong} />
            <Text>Fatura, iş emri kapatıldıktan sonra müşteriye gönderilir.</Text>
          </Row>
        ),
      },
    },
    {
      name: 'SwipeRow',
      wide: true,
      states: {
        'left, right': (
          <SwipeRow
            left={{ icon: call, label: 'Müşteriyi ara', color: SignalColor.green, run: tap }}
            right={{ icon: edit, label: 'Düzenle', color: SignalColor.orange, run: tap }}
          >
            <Card padding={16}>Yana kaydırılabilen kart</Card>
          </SwipeRow>
        ),
      },
    },
    {
      name: 'SectionCard, InfoRow',
      wide: true,
      states: {
        'subtitle, trailing': (
          <SectionCard
            title="Araç"
            icon={directionsCar}
            subtitle="Son kabul: 14.03.2025"
            trailing={<StatusChip status="inProgress" compact />}
          >
            <InfoRow label="Marka" value="Bilinmiyor" />
            <InfoRow label="Bağlantı elemanları" value="Değiştirilebilirliği değerlendirilecek" />
            <InfoRow label="Ödeme" value="Ödenmedi" valueColor={SignalColor.red} />
          </SectionCard>
        ),
        'InfoRow numeric': (
          <SectionCard title="Tutar" icon={receiptLong}>
            <InfoRow numeric label="İşçilik" value="₺1.250" />
            <InfoRow numeric label="Parça" value="₺18.400,50" />
            <InfoRow numeric label="Kalan" value="₺19.650,50" valueColor={SignalColor.orange} />
          </SectionCard>
        ),
        'trailing düğme': (
          <SectionCard
            title="Müşterinin bildirdiği şikâyetler"
            icon={edit}
            trailing={<IconButton icon={edit} tooltip="Düzenle" onPressed={tap} />}
          >
            Frenlerden ses geliyor.
          </SectionCard>
        ),
        'uzun trailing': (
          <SectionCard
            title="Değiştirilecek parçalar"
            icon={receiptLong}
            trailing={
              <Button variant="text" onPressed={tap}>
                Tedarikçiden fiyat iste
              </Button>
            }
          >
            Ön fren diskleri, balatalar.
          </SectionCard>
        ),
      },
    },
    {
      name: 'Text, Divider',
      wide: true,
      states: {
        'size, weight, color, align, maxLines': (
          <>
            <Text heading size={22} weight={800}>
              Başlık
            </Text>
            <Text>Sıradan metin</Text>
            <Divider />
            <Text size={13} color="var(--rv-text-muted)" align="end">
              Küçük ve sönük
            </Text>
            <Text maxLines={1}>
              Tek satıra sığmayan uzun bir açıklama, sonunda üç nokta ile kesilir ve devam etmez.
            </Text>
          </>
        ),
      },
    },
    {
      name: 'VirtualList',
      wide: true,
      states: {
        '5.000 araç': (
          <div className={classes.scroller}>
            <VirtualList label="Araçlar" items={VEHICLES} keyOf={(plate) => plate} itemHeight={56}>
              {(plate) => <ListTile icon={directionsCar} title={plate} onTap={tap} />}
            </VirtualList>
          </div>
        ),
      },
    },
  ],
};

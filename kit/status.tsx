/*
 * Gathers sample drawings of the app's status widgets (chips, cards, plates, progress, empty and
 * error states) into one group for a kit of exhibits. Each exhibit pairs a name with a record of
 * states, where a key names the case and the value is a finished React element. Where a widget
 * follows a vocabulary, such as the order statuses or the signal colours, the states are derived
 * from it, so a new member gets its own state without an edit here. The other states are written
 * out by hand. The elements are made once, when the module loads.
 */
import directionsCar from 'icon:directions_car';
import notifications from 'icon:notifications';
import speed from 'icon:speed';
import type { ReactNode } from 'react';
import { HttpError } from '~/core/network/HttpError';
import { SignalColor } from '~/core/theme/SignalColor';
import { type StatusTone, statusToneColors } from '~/core/theme/StatusStyle';
import { enumValues } from '~/core/utils/enums';
import { PaymentStatus } from '~/domain/enums/PaymentStatus';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PaymentStatusChip } from '~/shared/widgets/PaymentStatusChip';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { QrCode } from '~/shared/widgets/QrCode';
import { RatingStars } from '~/shared/widgets/RatingStars';
import { RvPill } from '~/shared/widgets/RvPill';
import { StatCard } from '~/shared/widgets/StatCard';
import { StatusChip } from '~/shared/widgets/StatusChip';
import { ToneChip } from '~/shared/widgets/ToneChip';
import { VoiceWaveform } from '~/shared/widgets/VoiceWaveform';
import { Badge } from '~/ui/Badge';
import { Icon } from '~/ui/Icon';
import { ProductionErrorWidget } from '~/ui/ProductionErrorWidget';
import { ProgressBar } from '~/ui/ProgressBar';
import { ProgressRing } from '~/ui/ProgressRing';
import { SkeletonList } from '~/ui/SkeletonList';
import type { Exhibit, Group } from './Exhibit';

/**
 * Stands in wherever a widget takes a handler (`onTap`, `onAction`, `onRetry`), so that the sample
 * can show its button or pressable form while a press changes nothing.
 */
const tap = () => {};

/** One state for each member of a vocabulary. */
function each<Name extends string>(names: readonly Name[], draw: (name: Name) => ReactNode): Exhibit['states'] {
  // Calls `draw` once for each name and keys the result by that name: `['a', 'b']` becomes `{ a:
  // draw('a'), b: draw('b') }`. The names have to differ, as a repeated one keeps just its last
  // drawing. An empty list gives an exhibit without states.
  return Object.fromEntries(names.map((name) => [name, draw(name)]));
}

/**
 * `Object.keys` is typed as plain strings, so the cast brings back the names that may index
 * `SignalColor`. It holds as long as that object has nothing but colours in it. A colour added
 * there appears in both RvPill exhibits and in StatCard.
 */
const SIGNALS = Object.keys(SignalColor) as (keyof typeof SignalColor)[];
/**
 * Made-up loudness for the waveform: 24 values from 0 to 1, the same on each load because nothing
 * is random. The absolute value folds the negative half of the sine upwards: the first are 0,
 * about 0.64 and 0.99, and the sixth, sin(3.5) ≈ -0.35, becomes 0.35.
 */
const LEVELS = Array.from({ length: 24 }, (_, i) => Math.abs(Math.sin(i * 0.7)));

/**
 * Where derived and handwritten states meet, the spread comes first, so a handwritten key would
 * replace a derived one of the same name. ToneChip keeps one colour and icon throughout, so that
 * its states differ by tone alone. Fixed widths set the room a widget gets: 110 pixels to squeeze
 * a plate, 200 for the bars. The eight `bars` match the eight weeks in their caption, and one is 0
 * to show an empty week.
 */
export const status: Group = {
  title: 'Durumlar',
  exhibits: [
    { name: 'StatusChip', states: each(enumValues(ServiceOrderStatus), (of) => <StatusChip status={of} />) },
    {
      name: 'StatusChip compact',
      states: each(enumValues(ServiceOrderStatus), (of) => <StatusChip status={of} compact />),
    },
    { name: 'PaymentStatusChip', states: each(enumValues(PaymentStatus), (of) => <PaymentStatusChip status={of} />) },
    {
      name: 'ToneChip',
      states: each(Object.keys(statusToneColors) as StatusTone[], (tone) => (
        <ToneChip status={{ tone, color: SignalColor.slate, icon: notifications }} label="Bilgi" />
      )),
    },
    {
      name: 'RvPill',
      states: {
        ...each(SIGNALS, (name) => <RvPill color={SignalColor[name]} label="Garantide" icon={speed} />),
        'uzun metin': (
          <RvPill color={SignalColor.blue} label="Değiştirilmesi gereken bağlantı elemanları bekleniyor" icon={speed} />
        ),
      },
    },
    {
      name: 'RvPill solid',
      states: each(SIGNALS, (name) => <RvPill solid color={SignalColor[name]} label="Garantide" />),
    },
    {
      name: 'StatCard',
      states: {
        ...each(SIGNALS, (name) => (
          <StatCard title="Toplam Ciro" value="₺12.400" icon={speed} color={SignalColor[name]} />
        )),
        'onTap, bars, barsCaption, highlighted': (
          <StatCard
            title="Açık İş Emirleri"
            value="17"
            icon={speed}
            color={SignalColor.orange}
            onTap={tap}
            bars={[4, 7, 0, 9, 6, 8, 11, 7]}
            barsCaption="Gelen iş · son 8 hafta"
            highlighted
          />
        ),
      },
    },
    {
      name: 'Badge',
      states: {
        label: <Badge label={3} />,
        'label="99+"': <Badge label="99+" />,
      },
    },
    {
      name: 'PlateWidget',
      states: {
        'size={13}': <PlateWidget plate="34 ABC 123" size={13} />,
        'size={18}': <PlateWidget plate="06 RV 4567" size={18} />,
        'size={26}': <PlateWidget plate="35 AB 12345" size={26} />,
        'dar yerde': (
          <div style={{ width: 110 }}>
            <PlateWidget plate="34 ABC 123" size={18} />
          </div>
        ),
      },
    },
    {
      name: 'ProgressRing, ProgressBar',
      states: {
        ring: <ProgressRing />,
        'ring value': <ProgressRing value={0.6} track="var(--rv-border)" />,
        bar: (
          <div style={{ width: 200 }}>
            <ProgressBar />
          </div>
        ),
        'bar value': (
          <div style={{ width: 200 }}>
            <ProgressBar value={0.6} />
          </div>
        ),
      },
    },
    {
      name: 'TouchTooltip',
      states: {
        title: (
          <span title="Son altı ayın ortalaması">
            <Icon path={speed} label="Ortalama" />
          </span>
        ),
      },
    },
    { name: 'VoiceWaveform', wide: true, states: { samples: <VoiceWaveform samples={LEVELS} /> } },
    {
      name: 'EmptyState',
      wide: true,
      states: {
        'subtitle, action': (
          <EmptyState
            icon={directionsCar}
            title="Henüz araç yok"
            subtitle="İlk aracı kabul edince burada görünür."
            actionLabel="Araç Kabul"
            onAction={tap}
          />
        ),
        'art={<BosPlaka />}': <EmptyState icon={directionsCar} art={<BosPlaka />} title="Garajınız boş" />,
      },
    },
    {
      name: 'ErrorRetry',
      wide: true,
      states: {
        'bağlantı yok': <ErrorRetry error={new HttpError('connectionError')} onRetry={tap} />,
        'sunucu hatası': <ErrorRetry error={new HttpError('badResponse', { status: 500 })} onRetry={tap} />,
        compact: (
          <ErrorRetry compact title="Fotoğraflar yüklenemedi" error={new HttpError('connectionError')} onRetry={tap} />
        ),
      },
    },
    { name: 'ErrorLine', wide: true, states: { text: <ErrorLine text="Tarih seçin." /> } },
    { name: 'RatingStars', states: { 'rating={4}': <RatingStars rating={4} color={SignalColor.amber} /> } },
    { name: 'QrCode', wide: true, states: { text: <QrCode text="https://ravelo.example" label="Davet kodu" /> } },
    {
      name: 'ProductionErrorWidget',
      wide: true,
      states: { 'bir bölümün yerinde': <ProductionErrorWidget onRetry={tap} /> },
    },
    { name: 'SkeletonList', wide: true, states: { 'count={2}': <SkeletonList count={2} /> } },
  ],
};

/*
 * Builds a catalogue of button-like widgets as plain data: one exported Group whose exhibits each
 * map a state name to a ready-made element. The elements are created once, while the module loads,
 * so no component render is involved in making them. Their handlers are mostly a shared no-op. The
 * selectable chip and the enabled segmented button instead sit inside Live, whose render function
 * receives the current value and a setter, so a handler there can feed its result back into the
 * sample.
 */
import add from 'icon:add';
import call from 'icon:call';
import del from 'icon:delete';
import edit from 'icon:edit';
import photoCamera from 'icon:photo_camera';
import share from 'icon:share';
import { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Fab } from '~/ui/Fab';
import { IconButton } from '~/ui/IconButton';
import { Menu } from '~/ui/Menu';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { type Group, Live } from './Exhibit';

/**
 * Stands in wherever a sample needs a handler but no effect. It declares no parameters, and
 * TypeScript still accepts it for callbacks that pass some, so whatever they pass is dropped. The
 * disabled segmented button shows the result: its value is the literal 'week', and no call to this
 * handler could change it.
 */
const tap = () => {};
/**
 * Both segmented samples use this one array. Its values are also written out below as literals,
 * 'day' as the starting value in Live and 'week' in the disabled sample, so renaming a value here
 * means changing them too. The labels can change freely.
 */
const RANGES = [
  { value: 'day', label: 'Gün' },
  { value: 'week', label: 'Hafta' },
  { value: 'month', label: 'Ay' },
];

/**
 * State names are object keys, so they must differ within one exhibit, and those that aren't
 * identifiers, such as 'enabled={false}', need quotes. The selected chip starts at true: a tap
 * calls set(!on) and stores false, the next stores true again. The segmented sample passes set
 * straight to onChanged, so the value it receives becomes the next range.
 */
export const buttons: Group = {
  title: 'Düğmeler',
  exhibits: [
    {
      name: 'Button',
      states: {
        filled: <Button onPressed={tap}>Kaydet</Button>,
        tonal: (
          <Button variant="tonal" onPressed={tap}>
            Taslak
          </Button>
        ),
        elevated: (
          <Button variant="elevated" onPressed={tap}>
            Ara
          </Button>
        ),
        outlined: (
          <Button variant="outlined" onPressed={tap}>
            Düzenle
          </Button>
        ),
        text: (
          <Button variant="text" onPressed={tap}>
            Vazgeç
          </Button>
        ),
        icon: (
          <Button icon={photoCamera} onPressed={tap}>
            Fotoğraf çek
          </Button>
        ),
        busy: <Button busy>Kaydet</Button>,
        'enabled={false}': <Button enabled={false}>Kaydet</Button>,
        'outlined, enabled={false}': (
          <Button variant="outlined" enabled={false}>
            Düzenle
          </Button>
        ),
        color: (
          <Button color={SignalColor.red} onPressed={tap}>
            Fotoğrafı Sil
          </Button>
        ),
        'outlined, color': (
          <Button variant="outlined" color={SignalColor.red} icon={del} onPressed={tap}>
            Kaydı sil
          </Button>
        ),
        'uzun metin': (
          <Button icon={edit} onPressed={tap}>
            Amortisör bağlantı elemanlarını değiştirilenler listesine ekle
          </Button>
        ),
      },
    },
    {
      name: 'IconButton',
      states: {
        plain: <IconButton icon={edit} tooltip="Düzenle" onPressed={tap} />,
        tonal: <IconButton variant="tonal" icon={call} tooltip="Ara" onPressed={tap} />,
        filled: <IconButton variant="filled" icon={add} tooltip="Ekle" onPressed={tap} />,
        'enabled={false}': <IconButton icon={edit} tooltip="Düzenle" enabled={false} />,
        'filled, enabled={false}': <IconButton variant="filled" icon={add} tooltip="Ekle" enabled={false} />,
      },
    },
    {
      name: 'Fab',
      states: {
        extended: <Fab icon={add} label="Yeni İş Emri" onPressed={tap} />,
        'extended={false}': <Fab icon={add} label="Yeni İş Emri" extended={false} onPressed={tap} />,
      },
    },
    {
      name: 'Chip',
      states: {
        label: <Chip label="Periyodik bakım" />,
        selected: (
          <Live initial={true}>
            {(on, set) => <Chip label="Yalnız açık olanlar" selected={on} onTap={() => set(!on)} />}
          </Live>
        ),
        icon: <Chip icon={share} label="Paylaş" onTap={tap} />,
        onDeleted: <Chip label="34 ABC 123" deleteTooltip="Filtreyi kaldır" onDeleted={tap} />,
        'enabled={false}': <Chip label="Paylaş" enabled={false} onTap={tap} />,
      },
    },
    {
      name: 'SegmentedButton',
      wide: true,
      states: {
        segments: (
          <Live initial="day">
            {(range, set) => <SegmentedButton label="Dönem" segments={RANGES} value={range} onChanged={set} />}
          </Live>
        ),
        'enabled={false}': (
          <SegmentedButton label="Dönem" segments={RANGES} value="week" enabled={false} onChanged={tap} />
        ),
      },
    },
    {
      name: 'Menu',
      states: {
        entries: (
          <Menu
            tooltip="Diğer işlemler"
            entries={[
              { label: 'Düzenle', icon: edit, onSelected: tap },
              { label: 'Müşteriye gönderilmiş teklifi paylaş', icon: share, onSelected: tap },
              { label: 'Ara', icon: call, enabled: false, onSelected: tap },
              { label: 'Sil', icon: del, color: 'var(--rv-danger-text)', onSelected: tap },
            ]}
          />
        ),
      },
    },
  ],
};

/*
 * Renders a trade change preview as one card: a verification warning where needed, then either a
 * line saying that no module changes or up to two chip lists, one for modules that open and one
 * for those that close. It only reads the preview that it is handed, holds no state and loads
 * nothing. Both lists go through the same local component, which turns module keys into labels.
 */
import addCircle from 'icon:add_circle';
import removeCircle from 'icon:do_not_disturb_on';
import verifiedUser from 'icon:verified_user';
import { SignalColor } from '~/core/theme/SignalColor';
import type { TradeChangePreview } from '~/domain/entities/TradeChangePreview';
import { Card } from '~/ui/Card';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';

/**
 * A key that is missing here is shown as it came, so an unknown module still gets a chip: 'tasks'
 * reads 'Görevler', while 'stock' would read 'stock'.
 */
const MODULES: Readonly<Record<string, string>> = {
  parts: 'Parça Takibi',
  tasks: 'Görevler',
  vehicle_segment: 'Araç Segmenti',
};

/** What the app would show more, and what no more, with the chosen trades. */
export function TradePreviewCard({ preview }: { preview: TradeChangePreview }) {
  // The warning depends on its flag alone, so it can also stand above the line that says no module
  // changes. The note on kept records belongs to the closing list and appears only with it.
  const { modulesAdded, modulesRemoved, genelServisRequiresVerification } = preview;
  return (
    <Card padding={14} dataKey="trade-preview-card">
      <Stack>
        <Text heading weight={800}>
          Değişiklik Önizlemesi
        </Text>
        {genelServisRequiresVerification && (
          <Row wrap={false} dataKey="trade-genel-servis-warning">
            <Icon path={verifiedUser} size={20} color={SignalColor.orange} />
            <Note faint>
              Genel Servis, yönetici doğrulaması gerektirir; onaylanınca Mekanik ve Oto Elektrik işleri de açılır.
            </Note>
          </Row>
        )}
        {modulesAdded.length + modulesRemoved.length === 0 && <p>Modül değişikliği yok.</p>}
        {modulesAdded.length > 0 && (
          <Modules title="Açılacak modüller:" keys={modulesAdded} icon={addCircle} color={SignalColor.green} />
        )}
        {modulesRemoved.length > 0 && (
          <>
            <Modules title="Kapanacak modüller:" keys={modulesRemoved} icon={removeCircle} color={SignalColor.red} />
            <Note faint dataKey="trade-readonly-note">
              Kapanan modüllerdeki mevcut kayıtlarınız silinmez; salt okunur kalır.
            </Note>
          </>
        )}
      </Stack>
    </Card>
  );
}

interface ModulesProps {
  title: string;
  /**
   * Also used as React keys of the chips, so a key may not occur twice in one list.
   */
  keys: readonly string[];
  icon: string;
  color: SignalColor;
}

const Modules = ({ title, keys, icon, color }: ModulesProps) => (
  <div>
    <p>{title}</p>
    <Chips>
      {keys.map((key) => (
        <Chip key={key} icon={<Icon path={icon} size={18} color={color} />} label={MODULES[key] ?? key} />
      ))}
    </Chips>
  </div>
);

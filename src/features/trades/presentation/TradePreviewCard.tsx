import addCircle from 'icon:add_circle';
import removeCircle from 'icon:do_not_disturb_on';
import verifiedUser from 'icon:verified_user';
import type { ReactElement } from 'react';
import { SignalColor } from '~/core/theme/SignalColor';
import type { TradeChangePreview } from '~/domain/entities/TradeChangePreview';
import { Card } from '~/ui/Card';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './trades.module.css';

const MODULES: Readonly<Record<string, string>> = {
  parts: 'Parça Takibi',
  tasks: 'Görevler',
  vehicle_segment: 'Araç Segmenti',
};

/** What the app would show more, and what no more, with the chosen trades. */
export function TradePreviewCard({ preview }: { preview: TradeChangePreview }) {
  const { modulesAdded, modulesRemoved, genelServisRequiresVerification } = preview;
  return (
    <Card padding={14} dataKey="trade-preview-card">
      <div className={classes.card}>
        <Text weight={800}>Değişiklik Önizlemesi</Text>
        {genelServisRequiresVerification && (
          <div className={classes.row} data-key="trade-genel-servis-warning">
            <Icon path={verifiedUser} size={20} color={SignalColor.orange} />
            <p className={classes.muted}>
              Genel Servis, yönetici doğrulaması gerektirir; onaylanınca Mekanik ve Oto Elektrik işleri de açılır.
            </p>
          </div>
        )}
        {modulesAdded.length + modulesRemoved.length === 0 && <p>Modül değişikliği yok.</p>}
        {modulesAdded.length > 0 && (
          <div className={classes.block}>
            <p>Açılacak modüller:</p>
            <Modules keys={modulesAdded} icon={<Icon path={addCircle} size={18} color={SignalColor.green} />} />
          </div>
        )}
        {modulesRemoved.length > 0 && (
          <div className={classes.block}>
            <p>Kapanacak modüller:</p>
            <Modules keys={modulesRemoved} icon={<Icon path={removeCircle} size={18} color={SignalColor.red} />} />
            <p className={classes.muted} data-key="trade-readonly-note">
              Kapanan modüllerdeki mevcut kayıtlarınız silinmez; salt okunur kalır.
            </p>
          </div>
        )}
      </div>
    </Card>
  );
}

const Modules = ({ keys, icon }: { keys: readonly string[]; icon: ReactElement }) => (
  <div className={classes.chips}>
    {keys.map((key) => (
      <Chip key={key} icon={icon} label={MODULES[key] ?? key} />
    ))}
  </div>
);

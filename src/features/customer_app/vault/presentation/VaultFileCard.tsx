import image from 'icon:image';
import pdf from 'icon:picture_as_pdf';
import { useRef } from 'react';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { VaultFile, vaultSize } from '~/domain/entities/VaultState';
import { Card } from '~/ui/Card';
import { ListTile } from '~/ui/ListTile';
import { Menu } from '~/ui/Menu';
import type { useVault } from './useVault';
import classes from './vault.module.css';

interface VaultFileCardProps {
  file: VaultFile;
  /** The page's own: one thing at a time. */
  vault: ReturnType<typeof useVault>;
}

/** A paper. A tap shows a picture, and hands everything else to an app that can open it. */
export function VaultFileCard({ file, vault }: VaultFileCardProps) {
  const { title, kindLabel, vehicleLabel, uploadedAt, sizeBytes } = file;
  const card = useRef<HTMLDivElement>(null);
  const isImage = VaultFile.isImage(file);
  const name = title ?? kindLabel;
  const details = [title && kindLabel, vehicleLabel, uploadedAt && FormatUtils.date(uploadedAt), vaultSize(sizeBytes)];
  const view = () => void vault.view(file);
  const share = () => void vault.share(file, card.current?.getBoundingClientRect());
  return (
    <div ref={card}>
      <Card dataKey={`vault-file-${file.id}`}>
        <ListTile
          icon={isImage ? image : pdf}
          title={<span className={classes.name}>{name}</span>}
          subtitle={joined(details)}
          onTap={isImage ? view : share}
          trailing={
            <Menu
              tooltip={`${name} seçenekleri`}
              enabled={!vault.busy}
              entries={[
                ...(isImage ? [{ label: 'Görüntüle', onSelected: view }] : []),
                { label: 'Kaydet / Paylaş', onSelected: share },
                { label: 'Sil', onSelected: () => void vault.remove(file) },
              ]}
            />
          }
        />
      </Card>
    </div>
  );
}

/*
 * Shows one share link with its end date, how often it was opened and whether it includes photos,
 * and offers to copy, share or close it. Copying and sharing use the address at hand and stay
 * enabled throughout. Closing goes through the section's garage, so it waits its turn and asks
 * first.
 */
import close from 'icon:close';
import contentCopy from 'icon:content_copy';
import link from 'icon:link';
import shareIcon from 'icon:share';
import { useAppContext } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { parseMoment } from '~/core/utils/parseMoment';
import type { ShareLink } from '~/domain/entities/ShareLink';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { IconButton } from '~/ui/IconButton';
import { ListTile } from '~/ui/ListTile';
import { openShareSheet } from '~/ui/openShareSheet';
import type { useGarage } from '../useGarage';
import classes from './garage.module.css';

interface ShareCardProps {
  link: ShareLink;
  /** The section's own: one thing at a time. Copying and sharing don't wait for it. */
  garage: ReturnType<typeof useGarage>;
}

export function ShareCard({ link: { id, url = '', expiresAt, viewCount, includePhotos }, garage }: ShareCardProps) {
  const context = useAppContext();
  // Only a confirmed answer reaches the server, since closing can't be undone. The card may have
  // left the screen while the question stood open, so mounted is checked after the wait and before
  // act. The link is named by its id, not by its address.
  const revoke = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Bağlantı kapatılsın mı? Verdiğin kişiler artık açamaz; geri alınamaz.',
      message: '',
      label: 'Kapat',
    });
    if (isSure && context.mounted) await garage.act((source, token) => source.revokeShare(token, id));
  };
  // The card takes nothing off the screen by itself after a revoke; which links are shown is up to
  // the list that the section passes down.
  return (
    <Card dataKey={`garage-share-${id}`}>
      <ListTile
        icon={link}
        title={`Bitiş: ${FormatUtils.date(parseMoment(expiresAt ?? ''))}`}
        subtitle={joined([`${viewCount} kez açıldı`, includePhotos && 'fotoğraflı'])}
      />
      <div className={classes.cardActions}>
        <IconButton
          icon={contentCopy}
          tooltip="Bağlantıyı kopyala"
          onPressed={() => void copyWithNotice(context, url, 'Bağlantı', { notice: 'Bağlantı kopyalandı.' })}
        />
        <IconButton
          icon={shareIcon}
          tooltip="Paylaş"
          onPressed={() => void attempt(() => openShareSheet(context, { text: url }), '[Garage] paylaşılamadı: ')}
        />
        <IconButton icon={close} tooltip="Bağlantıyı kapat" enabled={!garage.acting} onPressed={() => void revoke()} />
      </div>
    </Card>
  );
}

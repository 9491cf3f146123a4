import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { AppSettings } from '~/core/constants/AppSettings';
import { bumpDataVersion } from '~/core/data/dataVersion';
import { type AppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import type { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { openChat } from '~/ui/openChat';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { approvalMessage } from '../approvalDraft';
import { checkStillWaits } from '../seenApprovals';
import classes from './showApprovalLink.module.css';

/** Lets the user send the customer the page on which to answer; `again` for a request that was made before. */
export async function showApprovalLink(
  context: AppContext,
  orderId: string,
  approval: ApprovalRequest,
  { again = false }: { again?: boolean } = {},
): Promise<void> {
  if (approval.publicToken) {
    await showAppSheet(context, <ApprovalLink page={context} orderId={orderId} approval={approval} again={again} />);
  } else if (again) showAppSnack(context, 'Onay bağlantısı alınamadı. Tekrar deneyin.', 'error');
  else showSaveSuccess(context, 'Onay talebi oluşturuldu.');
}

interface ApprovalLinkProps {
  /** The one below, which says what has happened once the sheet is closed. */
  page: AppContext;
  orderId: string;
  approval: ApprovalRequest;
  again: boolean;
}

function ApprovalLink({ page, orderId, approval: { id, publicToken, amount }, again }: ApprovalLinkProps) {
  const { close } = useLayer();
  const { saving, save } = useSave();
  const link = AppSettings.webSite + path`/onay/${publicToken}`;
  const message = approvalMessage(amount, link);

  /** A colleague's newer request may have taken its place. */
  const ifItWaits = (share: (check: Promise<void>) => Promise<void>) =>
    save(() => share(checkStillWaits(page.container, orderId, id)), {
      changesData: false,
      failed: errorText,
      onFailed: (words) => {
        close();
        bumpDataVersion(page);
        showAppSnack(page, words, 'error');
      },
    });
  const send = () =>
    ifItWaits((check) => {
      const text = check.then(() => ({ text: message }));
      return openChat(page, text, 'WhatsApp açılamadı; onay mesajı');
    });
  const copy = () =>
    ifItWaits(async (check) => {
      const checked = check.then(() => link);
      if (await copyWithNotice(page, checked, 'Bağlantı', { notice: 'Bağlantı kopyalandı.' })) close();
    });

  return (
    <AppSheetBody title={again ? 'Onay bağlantısı' : 'Onay talebi oluşturuldu'}>
      <div className={classes.content}>
        <p>
          {again
            ? 'Talep açılırken üretilen bağlantının aynısıdır (önceden gönderdiyseniz o da geçerli); talep cevaplanana ya da süresi dolana dek çalışır.'
            : 'Müşteri bu bağlantıdan onaylayabilir. Sonra da talep satırındaki "Bağlantıyı paylaş" ile yeniden gönderebilirsiniz (talep bekledikçe).'}
        </p>
        <p className={classes.link}>{link}</p>
        <Button wide icon={chat} enabled={!saving} onPressed={() => void send()} dataKey="approval-share-whatsapp">
          WhatsApp'tan gönder
        </Button>
        <Button wide variant="outlined" icon={contentCopy} enabled={!saving} onPressed={() => void copy()}>
          Bağlantıyı kopyala
        </Button>
        <Button wide variant="text" onPressed={() => close()}>
          Sonra
        </Button>
      </div>
    </AppSheetBody>
  );
}

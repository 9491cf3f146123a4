import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { AppSettings } from '~/core/constants/AppSettings';
import { type AppContext, useLayer } from '~/core/router';
import { path } from '~/core/utils/path';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { AppSheetBody } from '~/core/widgets/AppSheetBody';
import { copyWithNotice } from '~/core/widgets/copyWithNotice';
import { openExternalOrCopy } from '~/core/widgets/openExternalOrCopy';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import type { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { Button } from '~/ui/Button';
import { approvalMessage } from '../approvalDraft';
import classes from './showApprovalLink.module.css';

/** Lets the user send the customer the page on which to answer; `again` for a request that was made before. */
export async function showApprovalLink(
  context: AppContext,
  { publicToken, amount }: ApprovalRequest,
  { again = false }: { again?: boolean } = {},
): Promise<void> {
  if (publicToken) {
    const link = AppSettings.webSite + path`/onay/${publicToken}`;
    await showAppSheet(context, <ApprovalLink page={context} link={link} amount={amount} again={again} />);
  } else if (again) showAppSnack(context, 'Onay bağlantısı alınamadı. Tekrar deneyin.', 'error');
  else showSaveSuccess(context, 'Onay talebi oluşturuldu.');
}

interface ApprovalLinkProps {
  /** The one below, which says what has happened once the sheet is closed. */
  page: AppContext;
  link: string;
  amount: number;
  again: boolean;
}

function ApprovalLink({ page, link, amount, again }: ApprovalLinkProps) {
  const { close } = useLayer();
  const message = approvalMessage(amount, link);

  const send = () => openExternalOrCopy(page, WhatsAppUtils.waUri(message), message, 'WhatsApp açılamadı; onay mesajı');
  const copy = async () => {
    if (await copyWithNotice(page, link, 'Bağlantı', { notice: 'Bağlantı kopyalandı.' })) close();
  };

  return (
    <AppSheetBody title={again ? 'Onay bağlantısı' : 'Onay talebi oluşturuldu'}>
      <div className={classes.content}>
        <p>
          {again
            ? 'Talep açılırken üretilen bağlantının aynısıdır (önceden gönderdiyseniz o da geçerli); talep cevaplanana ya da süresi dolana dek çalışır.'
            : 'Müşteri bu bağlantıdan onaylayabilir. Sonra da talep satırındaki "Bağlantıyı paylaş" ile yeniden gönderebilirsiniz (talep bekledikçe).'}
        </p>
        <p className={classes.link}>{link}</p>
        <Button wide icon={chat} onPressed={() => void send()} dataKey="approval-share-whatsapp">
          WhatsApp'tan gönder
        </Button>
        <Button wide variant="outlined" icon={contentCopy} onPressed={() => void copy()}>
          Bağlantıyı kopyala
        </Button>
        <Button wide variant="text" onPressed={() => close()}>
          Sonra
        </Button>
      </div>
    </AppSheetBody>
  );
}

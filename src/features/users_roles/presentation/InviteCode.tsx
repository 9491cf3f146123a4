/*
 * Shows the invitation code of a role in a dialog and copies it on request. The code comes in
 * ready made, so nothing is asked of the server here.
 */
import contentCopy from 'icon:content_copy';
import { type AppContext, useLayer } from '~/core/router';
import type { RoleRow } from '~/domain/entities/RoleRow';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { Text } from '~/ui/Text';
import classes from './staff.module.css';

interface InviteCodeProps {
  /**
   * The copy notice is given this context and not the dialog's, since the dialog closes right
   * after copying.
   */
  page: AppContext;
  role: RoleRow;
  code: string;
}

export function InviteCode({ page, role, code }: InviteCodeProps) {
  const { close } = useLayer();
  // Closes only when copying has worked; otherwise the code stays in view and can be written down.
  const copy = async () => {
    if (await copyWithNotice(page, code, 'Davet kodu')) close();
  };
  return (
    <Dialog
      title={`${role.label} Davet Kodu`}
      actions={
        <>
          <Button variant="text" onPressed={() => close()} dataKey="invite-code-close">
            Kapat
          </Button>
          <Button wide icon={contentCopy} onPressed={() => void copy()}>
            Kopyala ve Kapat
          </Button>
        </>
      }
    >
      <p className={classes.code}>{code}</p>
      <Text size={13}>
        Personeliniz uygulamayı indirip "Personel misiniz?" bölümünden bu kodla katılır. Kod 7 gün geçerlidir.
      </Text>
    </Dialog>
  );
}

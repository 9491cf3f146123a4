/*
 * Tells the workshop whether its old records are still in the shared history and, while they are,
 * offers to withdraw them. Those who may not do so get a note in place of the button. The card
 * keeps no copy of `legacyEnabled`, so the status text and the button change only when new
 * settings are passed in.
 */
import history from 'icon:history';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { StateError } from '~/core/utils/errors';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { SharedHistorySettings } from '~/domain/entities/SharedHistorySettings';
import { useRight } from '~/features/auth/useRight';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';

/** The records from before sharing became compulsory, which the workshop may take back for good. */
export function LegacyRecordsCard({ settings: { legacyEnabled, canEdit } }: { settings: SharedHistorySettings }) {
  // One of two conditions for the button: this is the member's own right, while `canEdit` comes
  // with the settings. If either is missing, the note is shown.
  const mayManage = useRight(RolePermissions.canAccessBusinessSettings);
  return (
    <Card padding={16}>
      <Stack>
        <Text heading size={15} weight={700}>
          Eski kayıtlar
        </Text>
        <Text color={rvTokens.textMuted} dataKey="shared-history-legacy-status">
          {legacyEnabled
            ? 'Yürürlük öncesi kayıtlarınız eski ayarınızla ortak geçmişte görünüyor.'
            : 'Yürürlük öncesi kayıtlarınız ortak geçmişte yer almaz.'}
        </Text>
        {legacyEnabled && (mayManage && canEdit ? <WithdrawButton /> : <WhoMayWithdraw />)}
      </Stack>
    </Card>
  );
}

function WhoMayWithdraw() {
  return <Note faint>Eski kayıtları «İşletme ayarları» yetkisi olanlar çekebilir.</Note>;
}

function WithdrawButton() {
  const context = useAppContext();
  // `saving` disables the button, so a second press cannot start another withdrawal while one is
  // running.
  const { saving, save } = useSave();

  const withdraw = async () => {
    const confirmed = await confirmDestructive(context, {
      title: 'Eski kayıtları çek',
      message:
        'Yürürlük öncesi kayıtlarınız ortak geçmişten çıkar. Bu işlem geri alınmaz; yeni kayıtlarınız katılmaya devam eder.',
      label: 'Eski kayıtları ortak geçmişten çek',
    });
    // The page may have been left while the dialog was open. In that case nothing is withdrawn,
    // even after a yes.
    if (!confirmed || !context.mounted) return;
    await save(() => context.container.read(businessRepositoryProvider).withdrawLegacySharedHistory(), {
      // The message of a `StateError` is shown as it is; any other error gets a general sentence.
      failed: (error) => (error instanceof StateError ? error.message : 'İşlem yapılamadı.'),
      onSaved: () => showAppSnack(context, 'Yürürlük öncesi kayıtlarınız ortak geçmişten çekildi.', 'info'),
    });
  };

  return (
    <Button
      variant="outlined"
      wide
      icon={history}
      enabled={!saving}
      onPressed={withdraw}
      dataKey="shared-history-withdraw-legacy"
    >
      Eski kayıtları ortak geçmişten çek
    </Button>
  );
}

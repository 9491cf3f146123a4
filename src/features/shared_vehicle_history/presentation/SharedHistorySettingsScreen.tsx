/*
 * Loads the shared history settings through LoadedPage and hands the same value to three cards:
 * the terms of taking part, the older records, and whether this workshop may read. The reading
 * card also watches the current business, so its answer can come from either source.
 */
import checkCircle from 'icon:check_circle';
import hub from 'icon:hub';
import lock from 'icon:lock';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { SharedHistorySettings } from '~/domain/entities/SharedHistorySettings';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { sharedHistorySettingsProvider } from '../sharedHistorySettingsProvider';
import { IconNote } from './IconNote';
import { LegacyRecordsCard } from './LegacyRecordsCard';
import classes from './SharedHistorySettingsScreen.module.css';

/** What the workshop shares with others, and what it may see of theirs. */
export function SharedHistorySettingsScreen() {
  return (
    <LoadedPage title="Ortak araç geçmişi" source={sharedHistorySettingsProvider}>
      {(settings) => (
        <>
          <ParticipationCard since={SharedHistorySettings.mandatorySinceLabel(settings)} />
          <LegacyRecordsCard settings={settings} />
          <ReadingCard settings={settings} />
        </>
      )}
    </LoadedPage>
  );
}

/**
 * `since` arrives as a finished label and is the only part of this text that varies.
 */
function ParticipationCard({ since }: { since: string }) {
  return (
    <Card padding={16}>
      <Stack gap={10}>
        <h2 className={classes.title}>
          <Icon path={hub} size={22} color={rvTokens.accent} />
          <span>Katılım zorunlu ve anonim</span>
        </h2>
        <p data-key="shared-history-mandatory-info">
          Ortak araç geçmişine katılım zorunludur. {since} ve sonrasında hazır ya da teslim edilen işlerinizin yapılan
          iş kalemleri, tarihi, aracın marka/model/yılı ve km bilgisi; işletme adınız ve tutar olmadan, anonim olarak
          ortak geçmişe katılır. Diğer servisler bu kayıtları yalnız kendi kayıtlı araçlarının plakasıyla görebilir.
          Müşteri adı, telefonu, ödeme, notlar ve fotoğraflar paylaşılmaz.
        </p>
        <Text size={13.5} color={rvTokens.textMuted}>
          Tek bir işi gizlemek için iş emri ayrıntısındaki "Bu işi ortak geçmişte gizle" seçeneğini kullanın.
        </Text>
      </Stack>
    </Card>
  );
}

/**
 * Falls back with `||`, not `??`, because a message of spaces trims to an empty string. '   ' thus
 * gives the standard sentence, where `??` would leave the card blank.
 */
export function sharedHistoryLockedText(message?: string): string {
  return message?.trim() || 'Ortak araç geçmişi hesabınızda açık değil.';
}

/**
 * A message in the settings goes before that of the business, which is used only if the settings
 * have none at all. A blank one in the settings still counts as present, so it leads to the
 * standard sentence and not to the message of the business.
 */
function ReadingCard({ settings }: { settings: SharedHistorySettings }) {
  const business = useWatch(currentBusinessProvider);
  // One source that grants the right is enough: `false` in the settings does not outweigh `true`
  // on the business.
  const canRead = settings.canRead || business?.canReadSharedHistory;
  return (
    <Card padding={16}>
      <IconNote
        icon={canRead ? checkCircle : lock}
        color={canRead ? SignalColor.green : undefined}
        dataKey="shared-history-read-status"
      >
        {canRead
          ? 'Kayıtlı araçlarınızın ortak geçmişini görebilirsiniz.'
          : sharedHistoryLockedText(settings.message ?? business?.sharedHistoryMessage)}
      </IconNote>
    </Card>
  );
}

/*
 * Shows the update that androidUpdateProvider has found and opens its download page in the
 * browser. Putting it off works twice: local state hides the card at once, and the stored version
 * code makes the provider hold the same build back when it runs again. A mandatory update skips
 * both, so it has no button for later and stays on screen.
 */
import mobileArrowDown from 'icon:mobile_arrow_down';
import openInBrowser from 'icon:open_in_browser';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { tintedCard } from '~/core/theme/tintedCard';
import { platform } from '~/platform';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { showAppSnack } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { androidUpdateProvider, dismissAndroidUpdate } from '../androidUpdateProvider';
import classes from './AndroidUpdateCard.module.css';

/** Tells of a newer build of the app; takes no room while there is none. */
export function AndroidUpdateCard() {
  const context = useAppContext();
  const { value: info } = useWatch(androidUpdateProvider);
  // Dismissing only writes a preference, which doesn't change the value already being watched, so
  // the card has to remember it by itself.
  const [dismissed, setDismissed] = useState(false);
  if (!info || (dismissed && !info.mandatory)) return null;
  const { versionName, notes, mandatory, pageUrl } = info;
  const tone = mandatory ? rvTokens.warningText : rvTokens.infoText;

  const download = async () => {
    // A launcher that throws counts the same as one that answers false.
    const opened = await platform.urlLauncher.open(pageUrl).catch(() => false);
    // The card may be gone by the time the launcher answers, hence the check. The message carries
    // the address so that it can be opened by hand.
    if (!opened && context.mounted) showAppSnack(context, `Tarayıcı açılamadı: ${pageUrl}`, 'error');
  };
  const putOff = () => {
    // Doesn't wait for the write, whose failure dismissAndroidUpdate swallows; the card then stays
    // hidden only as long as this state lives.
    setDismissed(true);
    void dismissAndroidUpdate(info);
  };

  return (
    <Card color={tintedCard(tone, 0.08)} dataKey="android-update-card">
      <div className={classes.content}>
        <Row wrap={false} align="center">
          <Icon path={mobileArrowDown} color={tone} />
          <Text size={16} weight={800} heading>
            Yeni sürüm var ({versionName})
          </Text>
        </Row>
        {notes && <p className={classes.notes}>{notes}</p>}
        {mandatory && (
          <Text weight={700} dataKey="android-update-mandatory">
            Bu güncelleme gerekli. Lütfen en kısa sürede kurun.
          </Text>
        )}
        <Text color={rvTokens.textSecondary}>İndirme sayfası tarayıcıda açılır; kurulum adımları orada.</Text>
        <Row justify="end" gap={4}>
          {!mandatory && (
            <Button variant="text" onPressed={putOff} dataKey="android-update-later">
              Sonra
            </Button>
          )}
          <Button icon={openInBrowser} onPressed={download} dataKey="android-update-open">
            İndir
          </Button>
        </Row>
      </div>
    </Card>
  );
}

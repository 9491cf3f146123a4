/*
 * Lists the workshop's submitted ads and leads to the web panel, where they are written and
 * corrected. A single right decides both the button at the top and the one on the cards, and both
 * run the same openPanel. Pulling down refreshes the provider that the list is loaded from.
 */
import campaign from 'icon:campaign';
import openInNew from 'icon:open_in_new';
import { useAppContext } from '~/core/router';
import type { AdSubmissionItem } from '~/domain/entities/AdSubmissionItem';
import { useRight } from '~/features/auth/useRight';
import { platform } from '~/platform';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { showAppSnack } from '~/ui/showAppSnack';
import { panelUri } from '../adSubmissionTexts';
import { adSubmissionsProvider } from '../boostProviders';
import { AdSubmissionCard } from './AdSubmissionCard';
import classes from './Boosts.module.css';

/** How far the workshop's ads are in their review. They are made on a computer. */
export function AdSubmissionsScreen() {
  const context = useAppContext();
  // Compared with true, so that a missing access object counts as no right.
  const usesPanel = useRight((access) => access?.canUseWebPanel === true);
  const openPanel = async () => {
    // A launch that throws becomes false, so it ends in the same message as one that reports
    // failure.
    const isOpen = await platform.urlLauncher.open(panelUri()).catch(() => false);
    // The page may have been left while the launch was awaited, and a message needs a context that
    // is still mounted.
    if (!isOpen && context.mounted) showAppSnack(context, 'Bağlantı açılamadı.', 'error');
  };
  return (
    <Scaffold title="Reklamlarım" contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => context.container.refresh(adSubmissionsProvider)}>
        <div className={classes.intro}>
          <Note dataKey="ad-wizard-on-web">
            Reklam hazırlamak ve düzeltmek şimdilik web panelinde: görsel yükleme, canlı önizleme ve gönderim orada.
            Buradan durumu ve Ravelo'nun gerekçesini görebilirsiniz.
          </Note>
          {usesPanel ? (
            <Button variant="outlined" icon={openInNew} onPressed={openPanel} dataKey="ad-open-panel">
              Web panelinde hazırla / düzelt
            </Button>
          ) : (
            <Note dataKey="ad-web-panel-roles">
              Reklamı yalnız işletme sahibi (Patron) web panelinden hazırlar ya da düzeltir.
            </Note>
          )}
        </div>
        <Loaded compact source={adSubmissionsProvider}>
          {(submissions) => <Submissions submissions={submissions} onFix={usesPanel ? openPanel : undefined} />}
        </Loaded>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

interface SubmissionsProps {
  submissions: readonly AdSubmissionItem[];
  /**
   * Undefined takes the correcting button off every card in the list.
   */
  onFix: (() => void) | undefined;
}

function Submissions({ submissions, onFix }: SubmissionsProps) {
  // Reached only once Loaded has handed over a list, so the empty state means that there are no
  // submissions, not that they are still on their way.
  if (submissions.length === 0) {
    return <EmptyState icon={campaign} title="Henüz reklam başvurunuz yok." dataKey="ad-submissions-empty" />;
  }
  return submissions.map((submission) => (
    <AdSubmissionCard key={submission.id} submission={submission} onFix={onFix} />
  ));
}

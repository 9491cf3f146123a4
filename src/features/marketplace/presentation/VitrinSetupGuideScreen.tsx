/*
 * Loads the marketplace profile and hands it to SetupSteps, leaving failure and retry to
 * LoadedPage. A load that succeeds without a profile gets an empty state with a way to the
 * dashboard, so the user is not stuck there.
 */
import close from 'icon:close';
import home from 'icon:home';
import storefront from 'icon:storefront';
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { useRouter } from '~/core/router';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { IconButton } from '~/ui/IconButton';
import { SetupSteps } from './SetupSteps';

/** Leads a new workshop to its first showcase. */
export function VitrinSetupGuideScreen() {
  const container = useContainer();
  const router = useRouter();
  // Fixed at the first render, so later changes of the page stack don't make the close button come
  // or go. Only a guide with no page beneath it gets that button.
  const [isFirstPage] = useState(() => !router.canPop);
  const toDashboard = () => router.go('/dashboard');
  return (
    <LoadedPage
      title="Vitrininizi kuralım"
      actions={isFirstPage && <IconButton icon={close} tooltip="Kapat" onPressed={toDashboard} />}
      source={marketplaceProfileProvider}
      failedTitle="Vitrin bilgileri yüklenemedi"
      onRetry={() => container.invalidate(marketplaceProfileProvider)}
    >
      {(profile) =>
        profile ? (
          <SetupSteps profile={profile} />
        ) : (
          <EmptyState
            icon={storefront}
            title="Vitrin bilgileri henüz hazır değil"
            subtitle="Biraz sonra yeniden dene; bu arada ana ekranı kullanabilirsin."
            actionLabel="Ana ekrana dön"
            actionIcon={home}
            onAction={toDashboard}
          />
        )
      }
    </LoadedPage>
  );
}

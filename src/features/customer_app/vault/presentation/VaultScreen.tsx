import folder from 'icon:folder';
import folderOff from 'icon:folder_off';
import noteAdd from 'icon:note_add';
import { useEffect } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { VaultState } from '~/domain/entities/VaultState';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Fab } from '~/ui/Fab';
import { ProgressBar } from '~/ui/ProgressBar';
import { Scaffold } from '~/ui/Scaffold';
import { showAppSheet } from '~/ui/showAppSheet';
import { garageProvider } from '../../garage/garageProviders';
import { AccountLoaded } from '../../session/AccountLoaded';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { vaultProvider } from '../vaultProvider';
import { vaultTempFilesProvider } from '../vaultTempFilesProvider';
import { AddPaperSheet } from './AddPaperSheet';
import { useVault } from './useVault';
import { VaultFileCard } from './VaultFileCard';
import { VaultUsage } from './VaultUsage';
import classes from './vault.module.css';

const TITLE = 'Belge kasası';

/** A vehicle owner's papers. */
export function VaultScreen() {
  const container = useContainer();
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  useEffect(() => void container.read(vaultTempFilesProvider).sweep(), [container]);
  if (isSignedIn) return <Vault />;
  return (
    <SignInFirst
      title={TITLE}
      icon={folder}
      heading="Belgelerin hesabında durur"
      subtitle="Belge kasasını görmek için giriş yapman gerekiyor."
    />
  );
}

function Vault() {
  const context = useAppContext();
  const { container } = context;
  const { value: known } = useWatch(vaultProvider);
  // The sheet for a new paper offers the vehicles: those that come late would move its buttons.
  useWatch(garageProvider);
  const vault = useVault();
  const add = ({ kinds }: VaultState) => void showAppSheet(context, <AddPaperSheet kinds={kinds} />);
  return (
    <Scaffold
      title={TITLE}
      contentWidth={640}
      fab={
        known?.canUpload && (
          <Fab
            icon={noteAdd}
            label="Belge ekle"
            enabled={!vault.busy}
            onPressed={() => add(known)}
            dataKey="vault-add"
          />
        )
      }
    >
      {vault.busy && (
        <div className={classes.busy}>
          <ProgressBar />
        </div>
      )}
      <AccountLoaded source={vaultProvider} failure="Belgeler yüklenemedi">
        {(state) =>
          VaultState.visible(state) ? (
            <PlateRefreshIndicator onRefresh={() => container.refresh(vaultProvider)}>
              <VaultUsage state={state} />
              {state.files.length === 0 && (
                <p className={classes.empty}>
                  Kasan boş. Fatura, poliçe ya da ruhsatının fotoğrafını ya da PDF'ini ekle.
                </p>
              )}
              {state.files.map((file) => (
                <VaultFileCard key={file.id} file={file} vault={vault} />
              ))}
            </PlateRefreshIndicator>
          ) : (
            <EmptyState icon={folderOff} title="Belge kasası bu hesapta açık değil" />
          )
        }
      </AccountLoaded>
    </Scaffold>
  );
}

import { rvTokens } from '~/core/theme/RaveloTokens';
import { VaultState, vaultSize } from '~/domain/entities/VaultState';
import { Note } from '~/ui/Note';
import { ProgressBar } from '~/ui/ProgressBar';
import { Text } from '~/ui/Text';
import classes from './vault.module.css';

/** How much room is left. */
export function VaultUsage({ state }: { state: VaultState }) {
  const { quotaBytes, usedBytes } = state;
  if (quotaBytes < 1) {
    return (
      <Text color={rvTokens.textSecondary}>
        Bu hesapta yeni belge eklenemiyor. Kasandaki belgeleri görüntüleyebilir, paylaşabilir ve silebilirsin.
      </Text>
    );
  }
  return (
    <div className={classes.usage}>
      <Text weight={700}>
        {vaultSize(usedBytes)} / {vaultSize(quotaBytes)} dolu
      </Text>
      <ProgressBar value={VaultState.usedFraction(state)} label="Kasa doluluğu" />
      <Note>
        Belgelerini yalnız sen görürsün. Fotoğraftaki konum bilgisi yüklenirken silinir; PDF olduğu gibi saklanır.
      </Note>
    </div>
  );
}

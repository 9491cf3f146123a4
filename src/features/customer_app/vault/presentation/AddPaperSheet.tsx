import checkCircle from 'icon:check_circle';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import pdf from 'icon:picture_as_pdf';
import { useEffect, useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { vaultRepositoryProvider } from '~/data/providers/vaultRepositoryProvider';
import { type VaultKind, vaultSize } from '~/domain/entities/VaultState';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useEntry } from '~/ui/form/useEntry';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { garageProvider } from '../../garage/garageProviders';
import { useCustomerAction } from '../../session/useCustomerAction';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import { NewPaper } from '../NewPaper';
import { vaultErrorText } from '../vaultErrorText';
import { vaultTempFilesProvider } from '../vaultTempFilesProvider';
import { PaperChips } from './PaperChips';
import classes from './vault.module.css';

/** Adds a paper to the vault: a photograph or a PDF. */
export function AddPaperSheet({ kinds }: { kinds: readonly VaultKind[] }) {
  const { container } = useAppContext();
  const { close } = useLayer();
  const { acting: saving, act } = useCustomerAction(vaultRepositoryProvider);
  const [paper] = useState(() => new NewPaper(container.read(vaultTempFilesProvider), kinds));
  useEffect(() => paper.open(), [paper]);
  const { file, error } = useController(paper);
  const touch = useEntry({ read: () => file });
  const pick = (choose: () => Promise<void>) => {
    touch();
    void choose();
  };

  const save = () => {
    const { wish } = paper;
    if (!wish) return;
    // Chosen, and deleted from the garage on another phone since.
    const vehicle = container.read(garageProvider).value?.find(({ id }) => id === wish.vehicleId);
    const upload = { ...wish, vehicleId: vehicle?.id };
    void act((vault, token) => paper.send(async () => ({ message: await vault.upload(token, upload) })), {
      failed: vaultErrorText,
      onSaved: () => close(),
      onFailed: (words) => paper.change({ error: words }),
    });
  };
  return (
    <AppSheetBody title="Belge ekle" busy={saving}>
      <div className={classes.sheet}>
        <Text color={rvTokens.textSecondary}>
          Belgenin fotoğrafını çek, galeriden seç ya da PDF'ini ekle (en çok 15 MB).
        </Text>
        <Row>
          <Button
            variant="outlined"
            icon={photoCamera}
            enabled={!saving}
            onPressed={() => pick(() => paper.pickPhoto('camera'))}
          >
            Fotoğraf çek
          </Button>
          <Button
            variant="outlined"
            icon={photoLibrary}
            enabled={!saving}
            onPressed={() => pick(() => paper.pickPhoto('gallery'))}
          >
            Galeriden seç
          </Button>
          <Button variant="outlined" icon={pdf} enabled={!saving} onPressed={() => pick(() => paper.pickPdf())}>
            PDF seç
          </Button>
        </Row>
        {file && (
          <p className={classes.chosen} role="status">
            <Icon path={checkCircle} color={rvTokens.successText} />
            {file.pdfBytes === undefined ? 'Fotoğraf seçildi' : `PDF seçildi (${vaultSize(file.pdfBytes)})`}
          </p>
        )}
        <PaperChips paper={paper} kinds={kinds} enabled={!saving} />
        <TextField
          controller={paper.title}
          label="Başlık (isteğe bağlı)"
          hint="Kasko poliçesi 2027"
          autoCapitalize="sentences"
          maxLength={80}
          enabled={!saving}
        />
        <ErrorLine text={error} />
        <NewTermsCard />
        <Button enabled={paper.wish !== undefined && !saving} onPressed={save} dataKey="vault-save">
          {saving ? 'Yükleniyor' : 'Kaydet'}
        </Button>
      </div>
    </AppSheetBody>
  );
}

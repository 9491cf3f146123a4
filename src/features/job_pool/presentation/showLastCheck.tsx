import { type CSSProperties, useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { AppTheme } from '~/core/theme/AppTheme';
import { cssVariable } from '~/core/theme/RaveloTokens';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { PhotoDialog } from '~/shared/widgets/PhotoDialog';
import { PicturePages } from '~/shared/widgets/PicturePages';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import type { LeadPosting } from '../LeadPosting';
import classes from './Posting.module.css';

/** The controls stand on black in either theme: they take whatever looks different in the dark one. */
const ON_BLACK = Object.fromEntries(
  Object.entries(AppTheme.dark.values)
    .filter(([name, look]) => look !== AppTheme.light.values[name])
    .map(([name, look]) => [cssVariable(name), look]),
) as CSSProperties;

/** Has the member look at everything that others will see. */
export async function showLastCheck({ router }: AppContext, posting: LeadPosting): Promise<boolean> {
  return (await router.show<boolean>(<LastCheck posting={posting} />)) ?? false;
}

function LastCheck({ posting }: { posting: LeadPosting }) {
  const { close } = useLayer<boolean>();
  const [index, setIndex] = useState(0);
  const [isChecked, setIsChecked] = useState(false);
  const { photos } = posting.state;
  const pages = photos.map(({ id, bytes }, i) => ({
    key: String(id),
    label: `Fotoğraf ${i + 1} / ${photos.length}`,
    picture: <LoadedPicture load={async () => bytes} fit="contain" />,
  }));
  return (
    <PhotoDialog
      title="Yayın Öncesi Son Kontrol"
      footer={
        <div className={classes.check} style={ON_BLACK}>
          <p className={classes.checkTitle}>{posting.title.text.trim() || '(Başlık)'}</p>
          <p className={classes.summary}>{posting.summary}</p>
          <p className={classes.warning}>
            Karşı taraf bu fotoğrafları ve bilgileri GÖRECEK. Plaka, yüz veya belge görünüyorsa geri dönüp karartın.
          </p>
          <CheckboxTile
            dense
            flush
            title="İçerikte müşteri adı, telefon, plaka, VIN veya belge bilgisi bulunmadığını kontrol ettim."
            value={isChecked}
            onChanged={setIsChecked}
            dataKey="pool-post-content-check"
          />
          <div className={classes.buttons}>
            <Button variant="outlined" onPressed={() => close(false)}>
              Geri Dön
            </Button>
            <Button enabled={isChecked} onPressed={() => close(true)} dataKey="pool-post-final-confirm">
              Onaylıyorum, Yayınla
            </Button>
          </div>
        </div>
      }
    >
      <PicturePages pages={pages} index={index} onTurned={setIndex} />
    </PhotoDialog>
  );
}

/*
 * Shows the photos of a posting page by page, with its title, summary and a warning below, before
 * it is published. The result is true only when the member has ticked the box and pressed the
 * publish button. The caller must publish on true alone.
 */
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { PhotoDialog } from '~/shared/widgets/PhotoDialog';
import { PicturePages } from '~/shared/widgets/PicturePages';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import type { LeadPosting } from '../LeadPosting';
import classes from './Posting.module.css';

/** Has the member look at everything that others will see. */
export async function showLastCheck({ router }: AppContext, posting: LeadPosting): Promise<boolean> {
  // Going back by the button gives false, and closing the dialog without an answer gives
  // undefined, which becomes false here.
  return (await router.show<boolean>(<LastCheck posting={posting} />)) ?? false;
}

function LastCheck({ posting }: { posting: LeadPosting }) {
  const { close } = useLayer<boolean>();
  const [index, setIndex] = useState(0);
  // Lives only as long as the dialog, so each new check begins unticked and needs its own
  // confirmation.
  const [isChecked, setIsChecked] = useState(false);
  const { photos } = posting.state;
  // The bytes are already in the posting, so load has nothing to fetch. Labels count from one: the
  // second of three photos reads 'Fotoğraf 2 / 3'.
  const pages = photos.map(({ id, bytes }, i) => ({
    key: String(id),
    label: `Fotoğraf ${i + 1} / ${photos.length}`,
    picture: <LoadedPicture load={async () => bytes} fit="contain" />,
  }));
  // A title that is empty or only spaces shows as '(Başlık)', so the line is not blank.
  return (
    <PhotoDialog
      title="Yayın Öncesi Son Kontrol"
      footer={
        <div className={classes.check} data-theme="dark">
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

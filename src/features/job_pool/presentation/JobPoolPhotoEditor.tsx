/*
 * Lets the member crop a photo and black out parts of it, by hand or by a search for plates, and
 * closes with the marks; the picture itself is not altered here. All marks live in one
 * StateController, which the canvas draws and which the searches read again after waiting. Both
 * the search button and the finish button call findPlates, so a plate is looked for even if the
 * member never asks. The layer closes only from finish, after the found plates are covered and,
 * where needed, the member has vouched for the photo.
 */
import blurOn from 'icon:blur_on';
import cropIcon from 'icon:crop';
import search from 'icon:search';
import { useState } from 'react';
import { StateController, useController } from '~/core/container';
import { useAppContext, useLayer } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { askToConfirm } from '~/ui/askToConfirm';
import { Button } from '~/ui/Button';
import { Scaffold } from '~/ui/Scaffold';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { showAppSnack } from '~/ui/showAppSnack';
import type { JobPoolPhotoEditResult } from '../JobPoolPhotoEditResult';
import type { NormRect } from '../NormRect';
import classes from './JobPoolPhotoEditor.module.css';
import { PhotoCanvas, type PhotoMarks } from './PhotoCanvas';

type Tool = 'crop' | 'blackout';

const TOOLS = [
  { value: 'crop' as const, label: 'Kırp', icon: cropIcon },
  { value: 'blackout' as const, label: 'Karart', icon: blurOn },
];

const HINTS: Readonly<Record<Tool, string>> = {
  crop: 'Parmağınızla sürükleyerek paylaşılacak alanı seçin. Boş bırakırsanız fotoğrafın tamamı kullanılır.',
  blackout:
    'Plaka, yüz ve belge alanlarını sürükleyerek KARARTIN. Karartma kalıcıdır; karşı taraf bu fotoğrafı görecek.',
};

const SEARCHING = 'Plakalar aranıyor… İlk seferinde yarım dakika sürebilir.';

const VOUCH =
  'Bu fotoğrafta plaka, yüz veya okunabilir belge yer almadığını onaylıyor musunuz? Varsa geri dönüp karartın — karşı taraf bu fotoğrafı görecek.';

/**
 * For a search that ran and found nothing on a photo without marks.
 */
const NOTHING_COVERED = { title: 'Karartılan alan yok', message: VOUCH, cancelLabel: 'Geri dön' };
/**
 * For a search that failed. It is asked even if areas were marked by hand, since there may be
 * plates that neither the phone nor the member has covered.
 */
const NOT_SEARCHED = {
  title: 'Plakalar otomatik aranamadı',
  cancelLabel: 'Elle karart',
  isRisky: true,
  message: `Elle karartmadığınız her plaka bu fotoğrafta OKUNUR. ${VOUCH}`,
};

interface JobPoolPhotoEditorProps {
  picture: Blob;
  /**
   * May be called several times, by either button. Finish compares the rects by identity, so it
   * should give the same objects again, as plateSearch does once a search has succeeded.
   */
  findPlates: () => Promise<readonly NormRect[]>;
}

/** Has the member mark what others may see of a photo. Closes with the marks; none when it is left. */
export function JobPoolPhotoEditor({ picture, findPlates }: JobPoolPhotoEditorProps) {
  const context = useAppContext();
  const { close } = useLayer<JobPoolPhotoEditResult>();
  const [tool, setTool] = useState<Tool>('crop');
  // Marks can be drawn while the plates are looked for: whoever has waited needs the latest.
  const [marks] = useState(() => new StateController<PhotoMarks>({ blackouts: [] }));
  const { crop, blackouts } = useController(marks);
  const [isSearching, setIsSearching] = useState(false);
  const [isFinishing, setIsFinishing] = useState(false);

  const change = (changed: Partial<PhotoMarks>) => {
    // Builds on marks.state and not on the values of the last render, so a mark drawn during a
    // wait is not lost.
    marks.state = { ...marks.state, ...changed };
  };
  // Adds to the end, which is what lets "Geri Al" take back the latest area by dropping the last
  // one.
  const cover = (areas: readonly NormRect[]) => change({ blackouts: [...marks.state.blackouts, ...areas] });
  const coverFound = (plates: readonly NormRect[]) => {
    cover(plates);
    showAppSnack(context, `${plates.length} olası alan işaretlendi; kontrol edin.`, 'info');
  };
  const markPlates = async () => {
    setIsSearching(true);
    // A failure leaves plates undefined, while an empty array means that the search ran and found
    // none. The messages below depend on that difference.
    const plates = await attempt(findPlates, 'No look for plates: ');
    setIsSearching(false);
    // The member may have left during the search; there is then no page to mark or to show a
    // message on.
    if (!context.mounted) return;
    if (plates?.length) return coverFound(plates);
    // The next finger on the picture is to cover the plate, not to cut it out.
    setTool('blackout');
    if (plates) showAppSnack(context, 'Plaka benzeri alan bulunamadı — lütfen elle işaretleyin.', 'info');
    else showAppSnack(context, 'Otomatik tespit çalıştırılamadı — elle işaretleyin.', 'warning');
  };
  const vouch = (why: typeof NOTHING_COVERED) =>
    askToConfirm(context, { ...why, label: 'Onaylıyorum', dataKey: 'pool-photo-no-sensitive' });
  /** Whatever plate the phone finds is covered, marked or not. Where it can't look, the member has to vouch for it. */
  const finish = async () => {
    setIsFinishing(true);
    const plates = await attempt(findPlates, 'No look for plates: ');
    setIsFinishing(false);
    if (!context.mounted) return;
    // Read after the wait, so areas drawn while the search ran count as marks.
    const isMarked = marks.state.blackouts.length > 0;
    // Nobody has seen these yet.
    if (!isMarked && plates?.length) return coverFound(plates);
    // An empty array is truthy, so marks and a finished search need no question, even if it found
    // no plate. No marks and no plates asks with NOTHING_COVERED, a failed search with
    // NOT_SEARCHED. A refusal keeps the editor open with the blackout tool in hand.
    if (!(isMarked && plates) && !(await vouch(plates ? NOTHING_COVERED : NOT_SEARCHED))) return setTool('blackout');
    // A plate that was taken back comes in again here: with three found and one undone, two are
    // still marked and the third is missing, so the photo closes with three. includes compares
    // objects, so an equal rect in a new object would be added a second time.
    const missing = plates?.filter((plate) => !marks.state.blackouts.includes(plate)) ?? [];
    close({ ...marks.state, blackouts: [...marks.state.blackouts, ...missing] });
  };

  return (
    <Scaffold
      title="Fotoğrafı Hazırla"
      bottomBar={
        <div className={classes.actions}>
          <Button
            variant="outlined"
            icon={search}
            enabled={!isSearching}
            onPressed={() => void markPlates()}
            dataKey="pool-photo-find-plate"
          >
            Plakayı Bul
          </Button>
          {tool === 'blackout' && blackouts.length > 0 && (
            <Button variant="text" onPressed={() => change({ blackouts: blackouts.slice(0, -1) })}>
              Geri Al
            </Button>
          )}
          {tool === 'crop' && crop && (
            <Button variant="text" onPressed={() => change({ crop: undefined })}>
              Sıfırla
            </Button>
          )}
          <span className={classes.done}>
            <Button busy={isFinishing} onPressed={() => void finish()} dataKey="pool-photo-done">
              Bitti
            </Button>
          </span>
        </div>
      }
    >
      <div className={classes.editor}>
        <SegmentedButton label="Araç" segments={TOOLS} value={tool} onChanged={setTool} />
        <p className={classes.hint} role="status">
          {isSearching || isFinishing ? SEARCHING : HINTS[tool]}
        </p>
        <PhotoCanvas
          picture={picture}
          marks={{ crop, blackouts }}
          drawsBlackout={tool === 'blackout'}
          onDrawn={(area) => (tool === 'crop' ? change({ crop: area }) : cover([area]))}
        />
      </div>
    </Scaffold>
  );
}

import blurOn from 'icon:blur_on';
import crop from 'icon:crop';
import search from 'icon:search';
import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { Button } from '~/ui/Button';
import { Scaffold } from '~/ui/Scaffold';
import { SegmentedButton } from '~/ui/SegmentedButton';
import type { NormRect } from '../NormRect';
import type { JobPoolPhotoEditResult } from '../processJobPoolPhoto';
import { askToConfirm } from './askToConfirm';
import classes from './JobPoolPhotoEditor.module.css';
import { PhotoCanvas, type PhotoMarks } from './PhotoCanvas';

type Tool = 'crop' | 'blackout';

const TOOLS = [
  { value: 'crop' as const, label: 'Kırp', icon: crop },
  { value: 'blackout' as const, label: 'Karart', icon: blurOn },
];

const HINTS: Readonly<Record<Tool, string>> = {
  crop: 'Parmağınızla sürükleyerek paylaşılacak alanı seçin. Boş bırakırsanız fotoğrafın tamamı kullanılır.',
  blackout:
    'Plaka, yüz ve belge alanlarını sürükleyerek KARARTIN. Karartma kalıcıdır; karşı taraf bu fotoğrafı görecek.',
};

const VOUCH =
  'Bu fotoğrafta plaka, yüz veya okunabilir belge yer almadığını onaylıyor musunuz? Varsa geri dönüp karartın — karşı taraf bu fotoğrafı görecek.';

interface JobPoolPhotoEditorProps {
  picture: Blob;
  findPlates: () => Promise<readonly NormRect[]>;
}

/** Has the member mark what others may see of a photo. Closes with the marks; none when it is left. */
export function JobPoolPhotoEditor({ picture, findPlates }: JobPoolPhotoEditorProps) {
  const context = useAppContext();
  const { close } = useLayer<JobPoolPhotoEditResult>();
  const [tool, setTool] = useState<Tool>('crop');
  const [marks, setMarks] = useState<PhotoMarks>({ blackouts: [] });
  const [isSearching, setIsSearching] = useState(false);
  const [isFinishing, setIsFinishing] = useState(false);
  const { blackouts } = marks;

  const cover = (areas: readonly NormRect[]) =>
    setMarks((now) => ({ ...now, blackouts: [...now.blackouts, ...areas] }));
  const mark = (area: NormRect) => {
    if (tool === 'crop') setMarks({ ...marks, crop: area });
    else cover([area]);
  };
  const markPlates = async () => {
    setIsSearching(true);
    try {
      const plates = await findPlates();
      if (!context.mounted) return;
      cover(plates);
      const found = `${plates.length} olası alan işaretlendi; kontrol edin.`;
      const none = 'Plaka benzeri alan bulunamadı — lütfen elle işaretleyin.';
      showAppSnack(context, plates.length > 0 ? found : none, 'info');
    } catch {
      if (context.mounted) showAppSnack(context, 'Otomatik tespit çalıştırılamadı — elle işaretleyin.', 'warning');
    } finally {
      setIsSearching(false);
    }
  };
  const finish = async () => {
    setIsFinishing(true);
    // Covers those that nobody has marked, too. Where the phone can't look for them, the member has to vouch for it.
    const plates = await attempt(findPlates, 'No look for plates: ');
    setIsFinishing(false);
    if (!context.mounted) return;
    const isSafe =
      (plates && blackouts.length > 0) ||
      (await askToConfirm(context, {
        title: blackouts.length > 0 ? 'Plakalar otomatik aranamadı' : 'Karartılan alan yok',
        message: VOUCH,
        cancelLabel: 'Geri dön',
        label: 'Onaylıyorum',
        dataKey: 'pool-photo-no-sensitive',
      }));
    if (isSafe) close({ ...marks, blackouts: [...blackouts, ...(plates ?? [])] });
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
            <Button variant="text" onPressed={() => setMarks({ ...marks, blackouts: blackouts.slice(0, -1) })}>
              Geri Al
            </Button>
          )}
          {tool === 'crop' && marks.crop && (
            <Button variant="text" onPressed={() => setMarks({ blackouts })}>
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
        <p className={classes.hint}>{HINTS[tool]}</p>
        <PhotoCanvas picture={picture} marks={marks} drawsBlackout={tool === 'blackout'} onDrawn={mark} />
      </div>
    </Scaffold>
  );
}

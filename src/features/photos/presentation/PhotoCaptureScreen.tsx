import arrowForward from 'icon:arrow_forward';
import lightbulb from 'icon:lightbulb';
import notes from 'icon:notes';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext, useBackGuard, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { isTrue, onlyText } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { RolePermissions } from '~/core/utils/RolePermissions';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import { flashShutter } from '~/core/widgets/flashShutter';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { useKeptForm } from '~/features/providers/useKeptForm';
import { readForm, writtenForm } from '~/features/providers/writtenForm';
import { OrderVehicleField } from '~/features/service_orders/presentation/OrderVehicleField';
import { platform } from '~/platform';
import type { PictureLimits } from '~/platform/PictureLimits';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { pickFailureText } from '../pickFailureText';
import { CategoryStrip } from './CategoryStrip';
import classes from './PhotoCaptureScreen.module.css';
import { StoredPhotos } from './StoredPhotos';
import { showPhotoTipsSheet } from './showPhotoTipsSheet';
import { UploadStatus } from './UploadStatus';
import { usePhotoUploads } from './usePhotoUploads';

const LIMITS: PictureLimits = { quality: 80, maxWidth: 1920, maxHeight: 1920 };

const CHOICES = {
  vehicleId: onlyText,
  category: (category: unknown) => readEnum(PhotoCategory, category, 'front'),
  showAll: isTrue,
  sharesWithCustomer: isTrue,
};

interface PhotoCaptureScreenProps {
  /** Chosen on the page when absent. */
  vehicleId?: string;
  /** The photos are of the vehicle alone when absent. */
  orderId?: string;
}

/** Takes photos of a vehicle, one after the other: each is sent while the next is taken. */
export function PhotoCaptureScreen({ vehicleId: givenVehicleId, orderId }: PhotoCaptureScreenProps) {
  const context = useAppContext();
  const page = useLayer();
  const user = useWatch(currentUserProvider);
  const [vehicleId, setVehicleId] = useState(givenVehicleId);
  const [category, setCategory] = useState<PhotoCategory>('front');
  const [showAll, setShowAll] = useState(false);
  const [sharesWithCustomer, setSharesWithCustomer] = useState(false);
  const [picksSeveral, setPicksSeveral] = useState(false);
  /** Of the files that were last picked together. */
  const [unreadable, setUnreadable] = useState(0);
  const caption = useTextController();
  const { queue, lastUploadedId, areLostWithApp, add, giveUpFailed } = usePhotoUploads();
  const { pendingCount, failedCount } = queue;
  useKeptForm('photos', {
    write: () => writtenForm({ vehicleId, category, showAll, sharesWithCustomer }, CHOICES, { caption }),
    restore: (written) => {
      const chosen = readForm(written, CHOICES, { caption });
      setVehicleId(chosen.vehicleId);
      setCategory(chosen.category);
      setShowAll(chosen.showAll);
      setSharesWithCustomer(chosen.sharesWithCustomer);
    },
  });

  const isDocument = category === 'document';
  const mayShare = orderId !== undefined && RolePermissions.canManageVehicles(user?.access);

  const newPhoto = (ofVehicle: string, localPath: string, index = 0): VehiclePhoto => {
    const takenAt = AppClock.now();
    return {
      id: `${takenAt.epochNanoseconds / 1000n}${index}`,
      vehicleId: ofVehicle,
      serviceOrderId: orderId,
      localPath,
      category,
      takenAt,
      uploadedBy: user?.fullName ?? '',
      syncStatus: 'localOnly',
      isShareable: mayShare && sharesWithCustomer && !isDocument,
    };
  };
  /** Asked before the camera opens: a photo of no vehicle would be lost. */
  const chosenVehicle = () => {
    if (!vehicleId) showAppSnack(context, 'Önce araç seçin.', 'warning');
    return vehicleId;
  };
  const take = async (source: 'camera' | 'gallery') => {
    const ofVehicle = chosenVehicle();
    if (!ofVehicle) return;
    try {
      const picture = await platform.picturePicker.pick(source, LIMITS);
      if (!picture) return;
      flashShutter();
      add([{ ...newPhoto(ofVehicle, picture), caption: caption.text.trim() || undefined }]);
      caption.text = '';
    } catch (error) {
      if (context.mounted) showAppSnack(context, pickFailureText(error, source), 'error');
    }
  };
  const pickSeveral = async () => {
    const ofVehicle = chosenVehicle();
    if (!ofVehicle) return;
    setPicksSeveral(true);
    setUnreadable(0);
    try {
      const picked = await platform.picturePicker.pickSeveral(LIMITS);
      add(picked.pictures.map((picture, i) => newPhoto(ofVehicle, picture, i)));
      setUnreadable(picked.unreadable);
    } catch {
      if (context.mounted) showAppSnack(context, 'Galeri kullanılamıyor.', 'error');
    } finally {
      setPicksSeveral(false);
    }
  };

  const mayLeave = async () => {
    if (pendingCount + failedCount === 0) return true;
    const sentences = [
      pendingCount > 0 &&
        `${pendingCount} fotoğraf hâlâ gönderiliyor; çıkarsanız gönderim sürer ama bir hata olursa göremezsiniz.`,
      failedCount > 0 && `${failedCount} fotoğraf yüklenemedi; çıkarsanız gönderilmez.`,
    ];
    const message = sentences.filter(Boolean).join(' ');
    const question = { title: 'Yüklenmemiş fotoğraf var', message, label: 'Yine de Çık' };
    const isSure = await confirmDestructive(context, question);
    if (isSure) giveUpFailed();
    return isSure;
  };
  useBackGuard(pendingCount + failedCount === 0, async () => {
    if (await mayLeave()) page.leave('/dashboard');
  });
  const backToOrder = async (id: string) => {
    if (await mayLeave()) page.replace(path`/orders/${id}`);
  };

  const { label } = PhotoCategory[category];
  return (
    <Scaffold
      title="Fotoğraf Ekle"
      contentWidth={560}
      actions={
        <IconButton
          icon={lightbulb}
          tooltip="Nasıl çekilir?"
          onPressed={() => showPhotoTipsSheet(context)}
          dataKey="photo-tips-open"
        />
      }
    >
      <div className={classes.page}>
        {!givenVehicleId && <OrderVehicleField id={vehicleId} onChanged={setVehicleId} />}
        <div>
          <Text heading weight={700} dataKey="photo-category-title">
            Fotoğraf türü: {label}
          </Text>
          <Text size={13} color={rvTokens.textSecondary}>
            Çekmeden önce aşağıdan türü seçin (sağa kaydırın).
          </Text>
        </div>
        <CategoryStrip value={category} onChanged={setCategory} showAll={showAll} onShowAll={setShowAll} />
        {mayShare && (
          <SwitchTile
            flush
            title="Müşterinin takip sayfasında göster"
            subtitle={
              isDocument
                ? 'Ruhsat/belge fotoğrafları müşteriyle paylaşılmaz; kişisel veri içerir.'
                : 'Kapalıysa fotoğraf yalnız işletmede kalır.'
            }
            value={sharesWithCustomer && !isDocument}
            onChanged={setSharesWithCustomer}
            enabled={!isDocument}
            dataKey="photo-share-switch"
          />
        )}
        <TextField
          controller={caption}
          label="Açıklama (opsiyonel)"
          hint="Örn: Sağ ön çamurluk çizik"
          icon={notes}
          autoCapitalize="sentences"
        />
        <div className={classes.buttons}>
          <Button icon={photoCamera} onPressed={() => void take('camera')}>
            Kamera
          </Button>
          <Button variant="outlined" icon={photoLibrary} onPressed={() => void take('gallery')}>
            Galeri
          </Button>
        </div>
        <Button variant="outlined" icon={photoLibrary} busy={picksSeveral} onPressed={() => void pickSeveral()}>
          Galeriden Toplu Yükle
        </Button>
        <Text size={13} color={rvTokens.textSecondary} dataKey="photo-bulk-hint">
          {`Seçilen fotoğraflar "${label}" olarak eklenir; sonra küçük resme dokunup türünü tek tek değiştirebilirsiniz.`}
        </Text>
        {unreadable > 0 && (
          <div role="alert">
            <Text color={rvTokens.dangerText} weight={700}>
              {`${unreadable} dosya fotoğraf olarak açılamadı.`}
            </Text>
          </div>
        )}
        <UploadStatus queue={queue} areLostWithApp={areLostWithApp} onDiscard={giveUpFailed} />
        <Text heading size={15} weight={800}>
          Eklenen Fotoğraflar
        </Text>
        <StoredPhotos vehicleId={vehicleId} orderId={orderId} newestId={lastUploadedId} offersAllCategories={showAll} />
        {orderId && (
          <Button variant="text" icon={arrowForward} onPressed={() => void backToOrder(orderId)}>
            İş Emrine Dön
          </Button>
        )}
      </div>
    </Scaffold>
  );
}

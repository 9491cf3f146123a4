import description from 'icon:description';
import notifications from 'icon:notifications';
import photoLibrary from 'icon:photo_library';
import policy from 'icon:policy';
import supportAgent from 'icon:support_agent';
import type { ReactElement } from 'react';
import type { Business } from '~/domain/entities/Business';
import { replayToursTile } from '~/features/tours/replayToursTile';
import { VehicleAiConsentTile } from '~/features/vehicle_recognition/presentation/VehicleAiConsentTile';
import type { SettingsTile } from './SettingsTile';

/** What concerns the app itself, and who stands behind it. */
export const generalTiles = (business: Business): readonly (SettingsTile | ReactElement)[] => [
  {
    icon: notifications,
    title: 'Bildirim Ayarları',
    subtitle: 'Varsayılan kanal, KVKK koruması, imza',
    opens: '/settings/notifications',
  },
  {
    icon: photoLibrary,
    title: 'Fotoğraf arşivi',
    subtitle: 'Fotoğraf ve veri kullanımı',
    opens: '/settings/storage',
  },
  ...(business.vehiclePhotoRecognitionAvailable ? [<VehicleAiConsentTile key="vehicle-ai-consent" />] : []),
  { icon: policy, title: 'KVKK Aydınlatma Metni', opens: '/kvkk' },
  {
    icon: supportAgent,
    title: 'Destek',
    subtitle: 'Bize yazın, taleplerinizi izleyin',
    opens: '/support',
    dataKey: 'settings-support',
  },
  replayToursTile,
  {
    icon: description,
    title: 'Sözleşmeler',
    subtitle: 'Kullanım Koşulları, Aydınlatma Metni, Veri İşleme Sözleşmesi',
    searchText: 'kullanım koşulları aydınlatma',
    opens: '/legal-docs',
    dataKey: 'settings-legal-docs',
  },
];

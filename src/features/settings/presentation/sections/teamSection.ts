/*
 * Describes the team part of the settings page: a label, an icon and a function that turns the
 * member's access into entries. Entries that do not apply stay in the list with `shown` false, so
 * whoever draws or searches the list has to look at that flag.
 */
import badge from 'icon:badge';
import groups from 'icon:groups';
import shareLocation from 'icon:share_location';
import workHistory from 'icon:work_history';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { SettingsSection } from '../SettingsEntry';

export const teamSection: SettingsSection = {
  label: 'Ekip',
  icon: groups,
  // The first two entries ask for the same right in opposite senses, so exactly one of them is
  // shown. A member who is not the owner but may manage users gets three: users, shift and live
  // team.
  entries: ({ access }) => [
    {
      shown: !RolePermissions.canManageUsers(access),
      icon: badge,
      title: 'Roller ve yetkiler',
      subtitle: 'Hangi rol neler yapabilir',
      opens: '/users/roles',
    },
    {
      shown: RolePermissions.canManageUsers(access),
      icon: badge,
      title: 'Kullanıcılar ve Roller',
      subtitle: 'Personel davet edin, rol atayın',
      opens: '/users',
    },
    {
      shown: !access.isOwner,
      icon: workHistory,
      title: 'Vardiyam',
      subtitle: "İş Başı / İş Sonu ve KVKK'lı konum paylaşımı",
      opens: '/shift',
      dataKey: 'settings-shift',
    },
    {
      shown: RolePermissions.canManageUsers(access),
      icon: shareLocation,
      title: 'Canlı Ekip',
      subtitle: "Vardiyadaki personelin son konumu (KVKK'lı)",
      opens: '/team/live',
      dataKey: 'settings-live-team',
      searchText: "Vardiyadaki personelin son konumu (KVKK'lı) harita",
    },
  ],
};

/*
 * Shows the workshop's name, place and phone in one tile. For a member who may edit, the tile also
 * opens the profile form in a sheet.
 */
import edit from 'icon:edit';
import store from 'icon:store';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Business } from '~/domain/entities/Business';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { showAppSheet } from '~/ui/showAppSheet';
import { BusinessProfileForm } from './BusinessProfileForm';

interface BusinessCardProps {
  business: Business;
  /**
   * Decides both the pencil and the tap; the two must go together, or the tile would promise an
   * edit that does nothing.
   */
  canEdit: boolean;
}

export function BusinessCard({ business, canEdit }: BusinessCardProps) {
  const router = useRouter();
  const { name, district, city, phone } = business;
  // The router is passed along because the sheet is opened from an event handler, where hooks
  // can't be called.
  const editProfile = () => void showAppSheet({ router }, <BusinessProfileForm business={business} />);
  return (
    <Card>
      <ListTile
        icon={<Icon path={store} color={rvTokens.infoText} />}
        title={<span style={{ fontWeight: 800 }}>{name}</span>}
        subtitle={`${district}/${city} • ${FormatUtils.phone(phone)}`}
        trailing={canEdit && <Icon path={edit} />}
        onTap={canEdit ? editProfile : undefined}
      />
    </Card>
  );
}

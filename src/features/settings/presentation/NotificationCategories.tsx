/*
 * Shows a switch for each notification category that the member's access makes visible. The
 * preferences store muted events, not enabled categories, so the component translates both ways:
 * from muted events to a switch position, and from a switch to a new list of muted events.
 */
import { Fragment } from 'react';
import { useWatch } from '~/core/container';
import { type NotificationCategory, visibleNotificationCategories } from '~/domain/entities/NotificationCategory';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { SwitchTile } from '~/ui/SwitchTile';
import { notificationAccess } from '../notificationAccess';
import type { PreferenceCardProps } from './PreferenceCardProps';

const CALENDAR_NEWS = '; takvim randevusu değişince ya da yanıtsız düşünce ve sabah bugünün randevuları';

export function NotificationCategories({ preferences, saving, onChanged }: PreferenceCardProps) {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  // A set for the lookups below; the list itself is still needed for building the next one.
  const muted = new Set(preferences.effectiveMuted);

  const toggle = ({ events }: NotificationCategory, isOn: boolean) => {
    // The category's events are taken out first, so that switching off adds them once even if some
    // were muted before. With a and x muted and a category of a and b, off gives x, a, b and on
    // gives x. Events of categories that aren't visible stay muted.
    const others = preferences.effectiveMuted.filter((event) => !events.includes(event));
    onChanged({ effectiveMuted: isOn ? others : [...others, ...events] });
  };
  return (
    <Card dataKey="notif-categories">
      {visibleNotificationCategories(notificationAccess(user, business)).map((category, i) => {
        const { key, title, description, events } = category;
        // The longer description applies to appointments in a workshop with a booking calendar.
        const hasCalendar = key === 'appointments' && business?.bookingCalendar;
        return (
          <Fragment key={key}>
            {i > 0 && <Divider height={1} />}
            <SwitchTile
              title={<b>{title}</b>}
              subtitle={hasCalendar ? description + CALENDAR_NEWS : description}
              value={events.some((event) => !muted.has(event))}
              enabled={!saving}
              onChanged={(isOn) => toggle(category, isOn)}
              dataKey={`notif-cat-${key}`}
            />
          </Fragment>
        );
      })}
    </Card>
  );
}

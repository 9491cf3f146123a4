/*
 * Invites a guest to open an account, with a list of benefits above the buttons for signing in and
 * registering. Benefits that name a capability are checked against guestCapabilitiesProvider, so
 * the list can grow when its value arrives.
 */
import calendar from 'icon:calendar_month';
import directionsCar from 'icon:directions_car';
import favorite from 'icon:favorite';
import photoCamera from 'icon:photo_camera';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Stack } from '~/ui/Stack';
import { type GuestCapability, guestCapabilitiesProvider } from '../guestCapabilitiesProvider';
import classes from './CustomerAccountScreen.module.css';

interface Benefit {
  readonly icon: string;
  readonly text: string;
  /** Stands there only while the server has this switched on. */
  readonly needs?: GuestCapability;
}

/**
 * The texts are the keys of the list items, so no two may be alike. Entries without needs are
 * shown in any case: when only booking_calendar is switched on, three of the four remain and the
 * one about photos is gone.
 */
const BENEFITS: readonly Benefit[] = [
  { icon: photoCamera, text: 'Fotoğraf çek, ustalardan fiyat al', needs: 'quote_center' },
  { icon: calendar, text: 'Online randevu al', needs: 'booking_calendar' },
  { icon: directionsCar, text: "Araçların ve servis geçmişin Garajım'da" },
  { icon: favorite, text: 'Beğendiğin ustaları kaydet' },
];

/** What a guest would have of an account. */
export function SignedOutCard() {
  const router = useRouter();
  // Without a value this is undefined, and so is the optional call in the filter. Both benefits
  // that need a capability then stay hidden, so nothing is promised before it is known to be
  // there.
  const { value: capabilities } = useWatch(guestCapabilitiesProvider);
  return (
    <Card padding={16}>
      <h2 className={classes.cardTitle}>Ücretsiz hesabını aç</h2>
      <ul className={classes.benefits}>
        {BENEFITS.filter(({ needs }) => !needs || capabilities?.has(needs)).map(({ icon, text }) => (
          <li key={text}>
            <Icon path={icon} size={20} color={rvTokens.accentStrong} />
            <span>{text}</span>
          </li>
        ))}
      </ul>
      <Stack>
        <Button wide onPressed={() => router.push('/m/giris')}>
          Giriş yap
        </Button>
        <Button wide variant="outlined" onPressed={() => router.push('/m/kayit')}>
          Kayıt ol
        </Button>
      </Stack>
    </Card>
  );
}

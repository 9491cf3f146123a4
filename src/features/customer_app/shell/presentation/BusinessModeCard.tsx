/*
 * Draws the card that leads from the customer side of the app to the business side. Three sources
 * feed it: the business sign-in, the customer's id and the state of their application.
 * `businessActions` turns these into an ordered list of actions, and `ENTRIES` gives each one its
 * label, look and what it does when pressed. The buttons share one `save`, so while one is at work
 * none can be pressed.
 */
import addBusiness from 'icon:add_business';
import dashboard from 'icon:dashboard';
import edit from 'icon:edit';
import storefront from 'icon:storefront';
import type { ComponentProps } from 'react';
import { useWatch } from '~/core/container';
import { type AppContext, useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import {
  openBusinessPath,
  openVitrinEditor,
  switchToBusiness,
} from '~/features/customer_app/app_mode/switchToBusiness';
import { businessApplicationProvider } from '~/features/customer_app/business_application/businessApplicationProvider';
import { businessSignupIntentProvider } from '~/features/customer_app/business_application/openBusinessSignup';
import { customerIdProvider } from '~/features/customer_app/session/customerSessionProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { type BusinessAction, businessActions } from '../businessActions';
import classes from './CustomerAccountScreen.module.css';

/**
 * Shared by `addShop`, `apply` and `seeApplication`.
 */
const APPLICATION = '/m/isletme-hesabi';

/**
 * The picked props are handed to `Button` as they are. `run` may return a promise, and the card
 * then stays busy until it settles.
 */
interface Entry extends Pick<ComponentProps<typeof Button>, 'variant' | 'icon' | 'color' | 'dataKey'> {
  readonly label: string;
  readonly run: (context: AppContext) => unknown;
}

/**
 * Being a `Record` over `BusinessAction`, this fails to compile when an action has no entry.
 */
const ENTRIES: Readonly<Record<BusinessAction, Entry>> = {
  openSoftware: {
    label: 'Yazılımı aç',
    icon: dashboard,
    dataKey: 'account-open-software',
    // Offered only while no business session is open; `toBusinessMode` leads to the same path for
    // those who have one.
    run: (context) => switchToBusiness(context, '/dashboard'),
  },
  setUpShowcase: {
    label: 'Vitrinimi kur',
    variant: 'outlined',
    icon: storefront,
    dataKey: 'account-open-vitrin-guide',
    run: (context) => switchToBusiness(context, '/vitrin-rehberi'),
  },
  editShowcase: {
    label: 'Vitrinimi düzenle',
    variant: 'outlined',
    icon: edit,
    dataKey: 'account-edit-vitrin',
    run: openVitrinEditor,
  },
  addShop: {
    label: 'Dükkânımı ekle',
    variant: 'outlined',
    icon: addBusiness,
    color: rvTokens.accentStrong,
    dataKey: 'account-add-shop',
    run({ container, router }) {
      // Set before the push, so that the flag is already in place when the next page opens.
      container.read(businessSignupIntentProvider.controller).state = true;
      void router.push(APPLICATION);
    },
  },
  apply: {
    label: 'İşletme hesabı aç',
    dataKey: 'account-apply-business',
    run: ({ router }) => void router.push(APPLICATION),
  },
  seeApplication: {
    label: 'Başvurumu gör',
    dataKey: 'account-apply-business',
    // The same `dataKey` as `apply` causes no clash, since `businessActions` gives at most one of
    // the two.
    run: ({ router }) => void router.push(APPLICATION),
  },
  toBusinessMode: {
    label: 'İşletme moduna geç',
    run: (context) => openBusinessPath(context, '/dashboard'),
  },
  signInAsStaff: {
    label: 'İşletme girişi',
    variant: 'outlined',
    run: ({ router }) => router.go('/login'),
  },
};

/** The way over to the workshops' half of the app. */
export function BusinessModeCard() {
  const context = useAppContext();
  const { saving: busy, save } = useSave();
  const inBusiness = useWatch(authControllerProvider, AuthState.isSignedIn);
  // Compared with undefined and not tested for truth, so an id of 0 would count as a customer too.
  const isCustomer = useWatch(customerIdProvider) !== undefined;
  const { value: application } = useWatch(businessApplicationProvider);
  // The application counts only while a customer is signed in; for a guest, whatever the provider
  // holds is left out. While it is still loading, a customer without a business session gets just
  // 'signInAsStaff'.
  const actions = businessActions({
    inBusiness,
    isCustomer,
    application: isCustomer ? application?.status : undefined,
  });

  return (
    <Card
      padding={16}
      color={tintedCard(SignalColor.orange, 0.1)}
      borderColor={`color-mix(in srgb, ${SignalColor.orange} 35%, transparent)`}
      dataKey="account-business-card"
    >
      <h2 className={classes.cardTitle}>
        <Icon path={storefront} />
        <span>Dükkânın mı var?</span>
      </h2>
      <p className={classes.cardText}>
        {inBusiness
          ? 'İş emirleri, müşteriler ve vitrinin işletme modunda.'
          : 'İşini Ravelo ile yönet: iş emri, müşteri takibi ve rehberdeki vitrinin.'}
      </p>
      <Stack>
        {actions.map((action) => {
          // `variant` is taken out because the number of actions can override it; `look` keeps the
          // icon, colour and `dataKey`.
          const { label, run, variant, ...look } = ENTRIES[action];
          // A lone button is filled whatever its entry says: a customer whose application is
          // unknown sees 'signInAsStaff' filled, while beside 'apply' it is outlined. The async
          // wrapper turns an error thrown by `run` into a rejection that `save` receives.
          return (
            <Button
              key={action}
              {...look}
              // Where it is the only way, it is the main one.
              variant={actions.length === 1 ? 'filled' : variant}
              wide
              enabled={!busy}
              onPressed={() => void save(async () => run(context), { changesData: false })}
            >
              {label}
            </Button>
          );
        })}
      </Stack>
    </Card>
  );
}

/*
 * Forms the head of the page from the province button, a notice about the owner's application and
 * the search field. Guests don't get the notice, so its provider isn't watched for them here. The
 * search field navigates by itself and doesn't touch the finder below.
 */
import search from 'icon:search';
import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { BusinessApplicationStatus } from '~/domain/enums/BusinessApplicationStatus';
import { Chip } from '~/ui/Chip';
import { useTextController } from '~/ui/form/useTextController';
import { PageTitle } from '~/ui/PageTitle';
import { TextField } from '~/ui/TextField';
import { businessApplicationProvider } from '../../business_application/businessApplicationProvider';
import { ProvinceButton } from './ProvinceButton';
import classes from './TopBand.module.css';

/** The dark head of the page: where to look, and for what. */
export function TopBand({ city, isGuest }: { city: string | undefined; isGuest: boolean }) {
  return (
    <header className={classes.band}>
      <div className={classes.content}>
        <div className={classes.head}>
          <PageTitle className={classes.title}>Usta bul</PageTitle>
          <ProvinceButton city={city} />
        </div>
        {!isGuest && <ApplicationNotice />}
        <SearchField />
      </div>
    </header>
  );
}

/** How the vehicle owner's own workshop is coming along. */
function ApplicationNotice() {
  const router = useRouter();
  const { value, loading } = useWatch(businessApplicationProvider);
  // Gone only once loading has ended without a value. While it loads, the box below is already
  // drawn without its chip, so the search field under it need not move when the answer comes.
  if (!value && !loading) return null;
  return (
    <div className={classes.notice}>
      {value && (
        <Chip
          icon={storefront}
          label={BusinessApplicationStatus[value.status].label}
          onTap={() => void router.push('/m/isletme-hesabi')}
        />
      )}
    </div>
  );
}

/**
 * Counted after trimming, in characters.
 */
const SHORTEST = 2;

function SearchField() {
  const router = useRouter();
  const field = useTextController();
  // Anything too short is ignored without a message: " a " becomes "a" and nothing happens, while
  // "balata" opens the results. The encoding keeps a typed & or # part of the search text instead
  // of letting it end the parameter.
  const find = (typed: string) => {
    const text = typed.trim();
    if (text.length >= SHORTEST) void router.push(`/m/ara?q=${encodeURIComponent(text)}`);
  };
  return (
    <TextField
      controller={field}
      hint="Ne yaptıracaksın? (ör. balata, akü, boya)"
      icon={search}
      inputMode="search"
      enterKeyHint="search"
      onSubmitted={find}
    />
  );
}

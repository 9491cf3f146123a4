/*
 * Shows the address that was not found and at most one button leading away from it. `wayOn` picks
 * that button from the router's history and the path.
 */
import exploreOff from 'icon:explore_off';
import { type AppRouter, useRouter } from '~/core/router';
import { isCustomerPath } from '~/core/router/isCustomerPath';
import { Button } from '~/ui/Button';
import { PageTitle } from '~/ui/PageTitle';
import { Scaffold } from '~/ui/Scaffold';
import { EmptyArt } from './EmptyArt';
import { MessageView } from './MessageView';
import classes from './NotFoundScreen.module.css';

/** Stands in the place of a page that the app does not have, whole or inside a tab frame. */
export function NotFoundScreen({ path }: { path: string }) {
  const router = useRouter();
  return (
    <Scaffold>
      <MessageView
        art={<EmptyArt icon={exploreOff} />}
        title={<PageTitle>Bu sayfa bulunamadı</PageTitle>}
        text="Taşınmış, kaldırılmış ya da henüz eklenmemiş olabilir."
        action={
          <>
            <p className={classes.address}>{path}</p>
            {wayOn(router, path)}
          </>
        }
      />
    </Scaffold>
  );
}

/**
 * Going back comes first, as it returns to where the person was. Without history, '/m/yok' leads
 * to '/m', and a path outside the customer part to '/dashboard'. When the missing page is that
 * home itself, no button is drawn, since it would lead here again.
 */
function wayOn(router: AppRouter, path: string) {
  const home = isCustomerPath(path) ? '/m' : '/dashboard';
  if (router.canPop) return <Button onPressed={() => router.back()}>Geri dön</Button>;
  if (path !== home) return <Button onPressed={() => router.go(home)}>Ana sayfa</Button>;
}

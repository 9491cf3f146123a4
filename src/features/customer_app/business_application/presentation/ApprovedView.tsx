import dashboard from 'icon:dashboard';
import storefront from 'icon:storefront';
import verified from 'icon:verified-fill';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import { switchToBusiness } from '~/features/customer_app/app_mode/switchToBusiness';
import { profilePath } from '~/features/customer_app/directory/directoryLinks';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { useSave } from '~/ui/saving/useSave';
import classes from './ApplicationStatusView.module.css';

/** The ways on from an application that has led to a workshop's account. */
export function ApprovedView({ application: { slug, businessName } }: { application: BusinessApplicationState }) {
  const context = useAppContext();
  const { saving: switching, save } = useSave();
  const open = (location: string) => void save(() => switchToBusiness(context, location), { changesData: false });
  return (
    <div className={classes.approved}>
      <Icon path={verified} size={56} color={SignalColor.green} />
      <h2>İşletme hesabınız onaylanmıştır</h2>
      {businessName && <p>{businessName} vitrini yayında.</p>}
      <Button
        wide
        icon={storefront}
        enabled={!switching}
        onPressed={() => open('/vitrin-rehberi')}
        dataKey="approved-vitrin-guide"
      >
        Vitrinimi kur
      </Button>
      <Button
        wide
        variant="outlined"
        icon={dashboard}
        enabled={!switching}
        onPressed={() => open('/dashboard')}
        dataKey="approved-open-software"
      >
        Yazılımı aç
      </Button>
      {slug && (
        <Button variant="text" onPressed={() => void context.router.push(profilePath(slug))}>
          Vitrinimi müşteri gibi gör
        </Button>
      )}
    </div>
  );
}

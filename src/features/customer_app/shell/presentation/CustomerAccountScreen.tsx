import chevronRight from 'icon:chevron_right';
import description from 'icon:description';
import help from 'icon:help';
import { AppSettings } from '~/core/constants/AppSettings';
import { useAppContext } from '~/core/router';
import { openExternalOrCopy } from '~/core/widgets/openExternalOrCopy';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Scaffold } from '~/ui/Scaffold';
import { AppVersionLine } from './AppVersionLine';
import { BusinessModeCard } from './BusinessModeCard';
import classes from './CustomerAccountScreen.module.css';

export function CustomerAccountScreen() {
  const context = useAppContext();
  const { supportEmail } = AppSettings;
  const writeToSupport = () =>
    void openExternalOrCopy(context, `mailto:${supportEmail}`, supportEmail, 'E-posta uygulaması açılamadı; adres');
  return (
    <Scaffold title="Hesap" contentWidth={640}>
      <BusinessModeCard />
      <h2 className={classes.heading}>Diğer</h2>
      <Card>
        <ListTile
          icon={help}
          title="Yardım ve iletişim"
          subtitle={supportEmail}
          trailing={<Icon path={chevronRight} />}
          onTap={writeToSupport}
          dataKey="account-help"
        />
        <Divider height={1} />
        <ListTile
          icon={description}
          title="Sözleşmeler"
          trailing={<Icon path={chevronRight} />}
          onTap={() => void context.router.push('/legal-docs')}
        />
      </Card>
      <AppVersionLine />
    </Scaffold>
  );
}

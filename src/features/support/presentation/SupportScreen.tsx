import chatBubble from 'icon:chat_bubble';
import mail from 'icon:mail';
import { useDeferredValue } from 'react';
import { AppSettings } from '~/core/constants/AppSettings';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { supportListProvider } from '../supportListProvider';
import { RequestCard } from './RequestCard';
import { SupportForm } from './SupportForm';
import classes from './SupportScreen.module.css';

/** Where the workshop asks for help, and reads the answers. */
export function SupportScreen() {
  const { container, router } = useAppContext();
  const email = useWatch(currentUserProvider, (user) => user?.email);
  return (
    <Scaffold
      title="Destek"
      actions={
        <IconButton
          icon={chatBubble}
          tooltip="Canlı destek"
          onPressed={() => void router.push('/support/live')}
          dataKey="support-live-chat"
        />
      }
      contentWidth={640}
    >
      <PlateRefreshIndicator onRefresh={() => container.refresh(supportListProvider)}>
        <p className={classes.intro}>{SupportText.intro(email)}</p>
        <Requests />
        <Together sources={[supportListProvider]}>
          <Contact />
        </Together>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

const SupportText = {
  intro(email = ''): string {
    const usual = 'Sorununuzu ya da önerinizi buradan yazın. Yanıtımız bu ekranda ve web panelde görünür';
    return email.trim() ? `${usual}, ${email.trim()} adresinize de gönderilir.` : `${usual}.`;
  },
};

function Requests() {
  const { value: list, loading } = useDeferredValue(useWatch(supportListProvider));
  useListenReloadError(supportListProvider);
  if (!list) return loading ? <CentredProgress /> : <NotLoaded />;
  return (
    <>
      <Card padding={16}>
        <SupportForm categories={list.categories} />
      </Card>
      <h2 className={classes.heading}>Taleplerim</h2>
      {list.requests.length === 0 && (
        <Card padding={16} dataKey="support-empty">
          Henüz destek talebiniz yok.
        </Card>
      )}
      {list.requests.map((request) => (
        <RequestCard key={request.reference} request={request} />
      ))}
      <p className={classes.note}>
        Yanıtımıza e-postayla cevap verirseniz destek ekibimize ulaşır; bu listeye eklenmez.
      </p>
    </>
  );
}

function NotLoaded() {
  const { container } = useAppContext();
  return (
    <Card padding={16}>
      <Text dataKey="support-load-error">
        Destek talepleriniz yüklenemedi. Bağlantınızı kontrol edip yeniden deneyin.
      </Text>
      <Button variant="text" onPressed={() => container.invalidate(supportListProvider)}>
        Tekrar dene
      </Button>
    </Card>
  );
}

function Contact() {
  return (
    <Card padding={16} dataKey="support-contact">
      <div className={classes.contact}>
        <Icon path={mail} color={rvTokens.textMuted} />
        <div>
          <Text weight={700}>{AppSettings.supportEmail}</Text>
          <Note faint>
            E-posta ya da sağ üstteki Canlı destek. Uygunsuz içerik bildirimleri en geç 24 saat içinde incelenir.
          </Note>
        </div>
      </div>
    </Card>
  );
}

import { useController } from '~/core/container';
import { useRouter } from '~/core/router';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import type { LiveChat } from '../LiveChat';
import classes from './ChatStartForm.module.css';
import { TopicField } from './TopicField';
import { useChatSend } from './useChatSend';

const MOST = { name: 80, message: 1_000 };

function checkName(text: string): string | undefined {
  const { length } = text.trim();
  if (length < 2) return 'Adınızı ve soyadınızı yazın.';
  return length > MOST.name ? `Adınız en çok ${MOST.name} karakter olabilir.` : undefined;
}

function checkMessage(text: string): string | undefined {
  const { length } = text.trim();
  return length < 2 || length > MOST.message ? 'Mesajınız 2-1000 karakter olmalı.' : undefined;
}

const checkEmail = (text: string): string | undefined =>
  /^([^\s@]+@[^\s@]+\.[^\s@]{2,})?$/.test(text.trim())
    ? undefined
    : 'Geçerli bir e-posta adresi yazın ya da alanı boş bırakın.';

/** What the support team has to know before a chat begins. */
export function ChatStartForm({ chat }: { chat: LiveChat }) {
  const router = useRouter();
  const form = useForm();
  const { notice, formError, busy } = useController(chat);
  const send = useChatSend(chat);
  return (
    <Form form={form} onSubmit={() => send(() => chat.start())}>
      {notice && <Text dataKey="live-chat-notice">{notice}</Text>}
      <TextField
        controller={chat.name}
        label="Ad Soyad"
        name="name"
        autoComplete="name"
        autoCapitalize="words"
        maxLength={MOST.name}
        validator={checkName}
        dataKey="live-chat-name"
      />
      <TopicField chat={chat} />
      <TextField
        controller={chat.message}
        label="Mesajınız"
        autoCapitalize="sentences"
        minLines={3}
        maxLines={6}
        maxLength={MOST.message}
        counter
        validator={checkMessage}
        dataKey="live-chat-message"
      />
      <TextField
        controller={chat.email}
        label="E-posta (isteğe bağlı)"
        helper="Yanıtı e-postayla da almak isterseniz yazın."
        name="email"
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
        validator={checkEmail}
        dataKey="live-chat-email"
      />
      <div className={classes.notes}>
        <p>Sohbet giriş yaptığınız hesaba bağlanır; destek ekibi işletmenizi görür.</p>
        <p>
          Adınızı, e-postanızı ve mesajlarınızı yalnız sorunuzu yanıtlamak için işleriz; sohbet kapandıktan 180 gün
          sonra silinir.
        </p>
        <Button variant="text" onPressed={() => void router.push('/kvkk')}>
          KVKK aydınlatma metni
        </Button>
      </div>
      <ErrorLine text={formError} dataKey="live-chat-form-error" />
      <Button type="submit" wide enabled={!busy} dataKey="live-chat-start">
        {busy ? 'Başlatılıyor…' : 'Canlı sohbete başla'}
      </Button>
    </Form>
  );
}

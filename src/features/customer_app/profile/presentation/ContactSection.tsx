/*
 * Offers the phone and WhatsApp numbers of a workshop, or whatever stands between the visitor and
 * them. The session decides first: a signed-in account leads to the numbers, a session still
 * loading to a placeholder, an unread account to a retry, and everybody else to buttons that go to
 * the sign-in page. The contact provider is watched only on the signed-in branch, so a guest's
 * view asks for no number here and relies on the two flags in the detail. Dialling and opening the
 * chat are left to the callbacks of the parent.
 */
import call from 'icon:call';
import chat from 'icon:chat';
import refresh from 'icon:refresh';
import type { ReactNode } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useRouter } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { Button } from '~/ui/Button';
import { ProgressRing } from '~/ui/ProgressRing';
import { Text } from '~/ui/Text';
import { businessContactProvider } from '../../activity/activityProviders';
import { ACCOUNT_UNREAD } from '../../session/accountUnread';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { useHasNewTerms } from '../../session/useHasNewTerms';
import { useRereadAccount } from '../../session/useRereadAccount';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import { whatsappNumber } from '../whatsappNumber';
import classes from './ContactSection.module.css';

interface ContactSectionProps {
  detail: DirectoryBusinessDetail;
  onCall: (phone: string) => void;
  onWhatsapp: (number: string) => void;
}

/** How to reach a workshop: its numbers for who is signed in, the way there for everybody else. */
export function ContactSection({ detail, onCall, onWhatsapp }: ContactSectionProps) {
  // The order of these checks matters. An account at hand wins over loading and unread, so numbers
  // on show stay while the session is read again. Guest buttons come last, or somebody whose
  // session is still loading would be sent to sign in.
  const { account, loading, unread } = useWatch(customerSessionProvider);
  if (account) return <Numbers detail={detail} onCall={onCall} onWhatsapp={onWhatsapp} />;
  if (loading) return <Waiting hasPhone={detail.hasPhone} />;
  return unread ? <AccountUnread /> : <GuestButtons detail={detail} />;
}

/** As high as what comes in its place, or what stands below would move then. */
const Waiting = ({ hasPhone }: { hasPhone: boolean }) => (
  <div className={classes.contact}>
    <div className={classes.ways}>
      {hasPhone && <span className={classes.phone}>&nbsp;</span>}
      <span className={classes.waiting}>
        <ProgressRing size={28} stroke={3} />
      </span>
    </div>
  </div>
);

const Contact = ({ children, note }: { children: ReactNode; note?: string }) => (
  <section className={classes.contact} aria-label="İletişim">
    <div className={classes.ways}>{children}</div>
    {note && <Text size={13}>{note}</Text>}
  </section>
);

function Numbers({ detail, onCall, onWhatsapp }: ContactSectionProps) {
  const container = useContainer();
  // Kept in a variable because the retry button below must invalidate the very provider that is
  // watched here.
  const source = businessContactProvider(detail.business.slug);
  const { value, loading, error } = useWatch(source);
  const hasNewTerms = useHasNewTerms();
  // New terms are asked about before loading and errors, so their card takes the place of both.
  // Numbers that have already arrived stay on show.
  if (!value && hasNewTerms) {
    return (
      <div className={classes.contact}>
        <NewTermsCard />
      </div>
    );
  }
  if (!value && loading) return <Waiting hasPhone={detail.hasPhone} />;
  // Neither a value nor a request under way is left at this point. A CustomerApiException brings
  // its own sentence for the reader, and any other failure gets the fixed one.
  if (!value) {
    return (
      <Contact>
        <span>{error instanceof CustomerApiException ? error.message : 'Numara alınamadı. Lütfen tekrar dene.'}</span>
        <Button variant="text" onPressed={() => container.invalidate(source)}>
          Tekrar dene
        </Button>
      </Contact>
    );
  }
  const { phone, whatsappPhone = '' } = value;
  // May be undefined although the workshop typed something: "12345" is too short to be a WhatsApp
  // number, and the button is then left out.
  const number = whatsappNumber(whatsappPhone);
  if (!phone && !number) return <Contact>Dükkân numarasını göstermiyor.</Contact>;
  return (
    <Contact>
      {phone && (
        <>
          <strong className={classes.phone}>{FormatUtils.phone(phone)}</strong>
          <Button icon={call} onPressed={() => onCall(phone)}>
            Ara
          </Button>
        </>
      )}
      {number && (
        <Button variant="outlined" icon={chat} onPressed={() => onWhatsapp(number)}>
          WhatsApp
        </Button>
      )}
    </Contact>
  );
}

function AccountUnread() {
  const { reading, reread } = useRereadAccount();
  return (
    <Contact note={ACCOUNT_UNREAD}>
      <Button icon={refresh} busy={reading} onPressed={reread}>
        Tekrar dene
      </Button>
    </Contact>
  );
}

/**
 * At least one button is shown whatever the flags say: with neither a phone nor WhatsApp, the call
 * button still stands there. It goes away only when WhatsApp is the one way.
 */
function GuestButtons({ detail: { hasPhone, hasWhatsapp } }: { detail: DirectoryBusinessDetail }) {
  const router = useRouter();
  const signIn = () => void router.push('/m/giris');
  return (
    <Contact note="Numaraya ulaşmak için giriş yap ya da ücretsiz hesap aç.">
      {(hasPhone || !hasWhatsapp) && (
        <Button icon={call} onPressed={signIn} dataKey="contact-call-guest">
          Ara
        </Button>
      )}
      {hasWhatsapp && (
        <Button variant="outlined" icon={chat} onPressed={signIn} dataKey="contact-whatsapp-guest">
          WhatsApp
        </Button>
      )}
    </Contact>
  );
}

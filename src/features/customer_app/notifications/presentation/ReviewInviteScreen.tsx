/*
 * Takes the path of a review invite and hands the matching web address to the browser. The path is
 * checked first, and one that does not fit ends in an empty state. Otherwise Invite tries to open
 * the address once by itself and offers a button for doing so by hand. Both ways share one `open`,
 * which differs only in whether a failure is told.
 */
import linkOff from 'icon:link_off';
import openInNew from 'icon:open_in_new';
import rateReview from 'icon:rate_review';
import { useEffect } from 'react';
import { AppSettings } from '~/core/constants/AppSettings';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { suffix } from '~/core/utils/suffix';
import { useLatest } from '~/core/utils/useLatest';
import { platform } from '~/platform';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { MessageView } from '~/shared/widgets/MessageView';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Icon } from '~/ui/Icon';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { isReviewInvitePath } from '../customerRouteForPath';

const COPIED = 'Tarayıcı açılamadı; yorum sayfasının adresi kopyalandı.';

/** Leads on to the page of the web site, `yol`, on which a vehicle owner writes a review. */
export function ReviewInviteScreen({ yol }: { yol?: string }) {
  // `yol` is text from the route's query, so it is joined to the site's address only if it has the
  // shape of an invite path. '/yorum/l/aydin-oto-7Kq2' fits; a full address does not. Slashes at
  // the end of the site's address are cut, as the path brings its own.
  return (
    <Scaffold title="Deneyimini değerlendir">
      {yol && isReviewInvitePath(yol) ? (
        <Invite url={AppSettings.webSite.replace(/\/+$/, '') + yol} />
      ) : (
        <EmptyState
          icon={linkOff}
          title="Bağlantı geçersiz"
          subtitle="Yorum bağlantısı açılamadı. Ustandan yeni bir bağlantı isteyebilirsin."
        />
      )}
    </Scaffold>
  );
}

function Invite({ url }: { url: string }) {
  const context = useAppContext();
  // Needs an absolute address, or the constructor throws. `host` includes a port if there is one.
  const { host } = new URL(url);
  const { saving: opening, save: once } = useSave();
  const open = ({ quiet }: { quiet: boolean }) => {
    const leave = async () => {
      // A launch that is rejected counts like one that answers false. After a tap the address is
      // then copied with a notice; the attempt at opening stays silent, since the button is still
      // there.
      const isOpen = await platform.urlLauncher.open(url).catch(() => false);
      if (!isOpen && !quiet) await copyWithNotice(context, url, 'Adres', { notice: COPIED });
    };
    void once(leave, { changesData: false });
  };
  // Where a browser allows it only in answer to a tap, the button is there.
  const openByItself = useLatest(() => open({ quiet: true }));
  useEffect(() => openByItself(), []);
  return (
    <MessageView
      art={<Icon path={rateReview} size={48} color={rvTokens.accentStrong} />}
      text={`Yorumun ${host}'${suffix(host, 'DAki')} yorum sayfasında yazılır. Sayfa tarayıcında açılır; yorumunu gönderdikten sonra uygulamaya dönebilirsin.`}
      action={
        <Button
          icon={openInNew}
          enabled={!opening}
          onPressed={() => open({ quiet: false })}
          dataKey="review-invite-open"
        >
          Yorum sayfasını aç
        </Button>
      }
    />
  );
}

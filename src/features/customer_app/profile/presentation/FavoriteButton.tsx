/*
 * Shows a heart for one workshop and flips it on a press. The state comes from the favourite
 * provider of the slug, and the answer to a change is written back into that same provider, which
 * redraws the icon.
 */
import favorite from 'icon:favorite';
import favoriteFill from 'icon:favorite-fill';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { statusToneColors } from '~/core/theme/StatusStyle';
import { IconButton } from '~/ui/IconButton';
import { showAppSnack } from '~/ui/showAppSnack';
import { isFavoriteProvider } from '../../activity/activityProviders';
import { useActivity } from '../../activity/useActivity';
import { ACCOUNT_UNREAD } from '../../session/accountUnread';
import { customerSessionProvider } from '../../session/customerSessionProvider';

/** The app bar's ground is dark in either theme. */
const ON_BAR = statusToneColors.danger.darkForeground;

/** Keeps a workshop among the vehicle owner's favourites, or no longer. */
export function FavoriteButton({ slug }: { slug: string }) {
  const context = useAppContext();
  const { account, unread } = useWatch(customerSessionProvider);
  // Until an answer is there the workshop counts as no favourite, so the empty heart is drawn.
  const { value: isFavorite = false } = useWatch(isFavoriteProvider(slug));
  const { act } = useActivity();

  const toggle = () => {
    // Asked before the missing account, so that somebody whose account could not be read gets a
    // warning and not the sign-in page.
    if (unread) return showAppSnack(context, ACCOUNT_UNREAD, 'warning');
    if (!account) return void context.router.push('/m/giris');
    void act(async (activity, token) => {
      // The opposite of what is shown is requested, but the icon and the message both follow what
      // comes back.
      const isNow = await activity.setFavorite(token, slug, !isFavorite);
      context.container.answer(isFavoriteProvider(slug), isNow);
      return { message: isNow ? 'Favorilerine eklendi.' : 'Favorilerinden çıkarıldı.' };
    });
  };
  return isFavorite ? (
    <IconButton icon={favoriteFill} color={ON_BAR} tooltip="Favorilerden çıkar" onPressed={toggle} />
  ) : (
    <IconButton icon={favorite} tooltip="Favorilere ekle" onPressed={toggle} />
  );
}

/*
 * Offers four shortcuts into the directory. Three are plain links that carry the chosen province
 * along. The one for nearby workshops first asks the phone for its position and opens the list
 * only when that succeeds and the user is still on the same page.
 */
import bolt from 'icon:bolt';
import myLocation from 'icon:my_location';
import schedule from 'icon:schedule';
import store from 'icon:store';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { type AccentColor, SignalColor } from '~/core/theme/SignalColor';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import { provinceParam } from '../../directory/directoryLinks';
import { positionFromDevice } from '../../place/cityFromDevice';
import { useLocate } from '../../place/useLocate';
import { DiscoverTile } from './DiscoverTile';
import classes from './QuickTiles.module.css';

/** What people look for most, one tap away. */
export function QuickTiles({ city }: { city: string | undefined }) {
  const router = useRouter();
  const { locating, locate } = useLocate('Konum alınamadı. İli listeden seçebilirsin.');
  // A ready piece of query string, which is why it is appended to the addresses without a name of
  // its own.
  const il = provinceParam(city);
  // Returns a handler and doesn't navigate yet. Calling it directly in the markup below is
  // therefore fine, and openNear needs the second pair of brackets to go at once.
  const open = (address: string) => () => void router.push(address);
  // Locating can take a while, with a permission question in between. The route entry is
  // remembered before it starts and compared by identity afterwards, so a user who has opened
  // another page isn't pulled to the list. The chosen province is left out of this address, since
  // distance decides here.
  const openNear = () => {
    const { current: here } = router;
    // Whoever has gone on meanwhile is not called back.
    void locate(positionFromDevice, () => router.current === here && open('/m/liste?yakin=1')());
  };
  return (
    <div className={classes.tiles}>
      <QuickTile label="Acil servis" icon={bolt} color={SignalColor.red} onTap={open(`/m/acil?${il}`)} />
      <QuickTile label="Şu an açık" icon={schedule} color={SignalColor.green} onTap={open(`/m/liste?acik=1&${il}`)} />
      <QuickTile label="Yakınımda" icon={myLocation} color={rvTokens.infoText} busy={locating} onTap={openNear} />
      <QuickTile
        label="Sanayi siteleri"
        icon={store}
        color={rvTokens.accentStrong}
        onTap={open(`/m/sanayi-siteleri?${il}`)}
      />
    </div>
  );
}

interface QuickTileProps {
  label: string;
  icon: string;
  color: AccentColor;
  /**
   * Left out by the tiles that only link, which then keep their icon.
   */
  busy?: boolean;
  onTap: () => void;
}

/**
 * The ring takes the icon's place while the position is awaited. The shares of colour are
 * fractions: DiscoverTile turns the border's 0.35 into 35% of the colour.
 */
const QuickTile = ({ label, icon, color, busy, onTap }: QuickTileProps) => (
  <DiscoverTile color={color} tint={0.12} border={0.35} onTap={onTap}>
    <span className={classes.tile}>
      {busy ? <ProgressRing size={24} stroke={2.5} color={color} /> : <Icon path={icon} color={color} />}
      <span className={classes.label}>{label}</span>
    </span>
  </DiscoverTile>
);

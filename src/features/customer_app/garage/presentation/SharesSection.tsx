/*
 * Lists a vehicle's active share links and creates new ones. AccountPart loads the list and Shares
 * renders it, with one garage for the section and all its cards, so that creating one link and
 * closing another can't overlap. Creating runs from the dialog's answer through the server to the
 * clipboard, and the closing message tells whether the copy worked.
 */
import addLink from 'icon:add_link';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { ShareLink, type ShareList } from '~/domain/entities/ShareLink';
import type { ShareWish } from '~/domain/repositories/GarageRepository';
import { platform } from '~/platform';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { AccountPart } from '../../session/AccountPart';
import { sharesProvider } from '../garageProviders';
import { useGarage } from '../useGarage';
import { GarageSection } from './GarageSection';
import { ShareCard } from './ShareCard';
import { ShareDialog } from './ShareDialog';

/** The links by which others may see a vehicle's history. */
export function SharesSection({ vehicleId }: { vehicleId: number }) {
  return (
    <AccountPart source={sharesProvider(vehicleId)} failure="Paylaşım bağlantıları yüklenemedi">
      {(list) => <Shares vehicleId={vehicleId} list={list} />}
    </AccountPart>
  );
}

/**
 * Turns both outcomes of the write into a boolean, so a refusing clipboard can't make the whole
 * action fail. The text is a promise so that the write can begin before the server has answered;
 * browsers tie clipboard access to a recent tap.
 */
const copied = (text: Promise<string>) =>
  platform.clipboard.write(text).then(
    () => true,
    () => false,
  );

/**
 * The server's openCount decides between button and text, not the number of cards shown. With a
 * maxOpen of 5, a count of 4 still offers the button and a count of 5 explains the limit.
 */
function Shares({ vehicleId, list: { links, maxOpen, openCount } }: { vehicleId: number; list: ShareList }) {
  const context = useAppContext();
  const garage = useGarage();

  const create = async () => {
    // A dialog closed without confirming gives no wish, and then nothing is created.
    const wish = await context.router.show<ShareWish>(<ShareDialog />);
    if (!wish || !context.mounted) return;
    // The ids of all links in the list as it was when the button was pressed, including those that
    // the active filter keeps off the screen.
    const known = links.map(({ id }) => id);
    await garage.act(async (source, token) => {
      // One promise serves both creating and copying. If creating fails, address rejects too,
      // copied gives false, and awaiting creating then throws the real error to act. If the reply
      // merely lacks a url, only address rejects, so the message reports a link but no copy.
      const creating = source.createShare(token, vehicleId, wish, known);
      const address = creating.then(({ url }) => url ?? Promise.reject(new Error('No address')));
      const isCopied = await copied(address);
      // The link is there, whether or not the clipboard takes it.
      await creating;
      return {
        message: isCopied ? 'Paylaşım bağlantısı oluşturuldu ve kopyalandı.' : 'Paylaşım bağlantısı oluşturuldu.',
      };
    });
  };
  return (
    <GarageSection title="Servis geçmişini paylaş">
      <Note>
        Aracını satarken ya da başka bir ustaya gösterirken süreli bir bağlantı ver. Bağlantıda yalnız teslim edilmiş
        işler ve takılan parçalar görünür; plakanın bir kısmı gizlenir, adın, telefonun ve ödeme tutarları görünmez.
        İstediğin an kapatabilirsin.
      </Note>
      {links.filter(ShareLink.active).map((link) => (
        <ShareCard key={link.id} link={link} garage={garage} />
      ))}
      {openCount < maxOpen ? (
        <Button
          variant="outlined"
          icon={addLink}
          enabled={!garage.acting}
          onPressed={() => void create()}
          dataKey="share-create"
        >
          Paylaşım bağlantısı oluştur
        </Button>
      ) : (
        <Text color={rvTokens.textSecondary}>
          Bir araç için en çok {maxOpen} açık bağlantı olabilir; birini kapatıp yenisini aç.
        </Text>
      )}
    </GarageSection>
  );
}

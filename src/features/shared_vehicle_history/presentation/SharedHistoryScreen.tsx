/*
 * Picks one of two pages by whether the current business may read: the look-up, which starts with
 * the plate from the address, or the locked card above a list of what would be visible. The right
 * is watched, so the page changes when the business does.
 */
import { useWatch } from '~/core/container';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Card } from '~/ui/Card';
import { Note } from '~/ui/Note';
import { Scaffold } from '~/ui/Scaffold';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { SharedHistoryLockedCard } from './SharedHistoryLockedCard';
import { SharedHistoryLookup } from './SharedHistoryLookup';

const TITLE = 'Ortak Araç Geçmişi';

/** What other workshops did on a vehicle that this one knows. With a plate, it is looked up at once. */
export function SharedHistoryScreen({ plate }: { plate?: string }) {
  const business = useWatch(currentBusinessProvider);
  // A business that is absent counts as one without the right. SharedHistoryLookup is then not
  // mounted at all, so a plate in the address triggers no request.
  if (!business?.canReadSharedHistory) {
    return (
      <Scaffold title={TITLE} contentWidth={560}>
        <SharedHistoryLockedCard business={business} />
        <WhatYouWouldSee />
      </Scaffold>
    );
  }
  return (
    <Scaffold title={TITLE} contentWidth={640}>
      <SharedHistoryLookup initial={plate} />
    </Scaffold>
  );
}

/**
 * Belongs to the locked page only; whoever may read sees the records instead.
 */
function WhatYouWouldSee() {
  return (
    <Card padding={16}>
      <Stack>
        <Text heading size={15} weight={700}>
          Neler Görürsünüz?
        </Text>
        <ul>
          <li>• Yapılan iş kalemleri</li>
          <li>• Servis tarihi ve durumu</li>
          <li>• Marka, model, yıl ve kilometre</li>
        </ul>
        <Note faint>
          Kayıtlar anonimdir: işletme adı, tutar, müşteri bilgisi, notlar ve fotoğraflar görünmez. Toplu sorgu ve kötüye
          kullanım engellenir.
        </Note>
      </Stack>
    </Card>
  );
}

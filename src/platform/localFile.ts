import { MessageError } from '~/core/utils/errors';

/** A file that lies on the phone, by the address under which this page can load it (such as "blob:…"). */
export async function readLocalFile(address: string): Promise<File> {
  try {
    const reply = await fetch(address);
    if (!reply.ok) throw new Error(`status ${reply.status}`);
    const content = await reply.blob();
    return new File([content], address.slice(address.lastIndexOf('/') + 1), { type: content.type });
  } catch (cause) {
    // Browsers word it like a connection that failed, which would have people wait for a better one.
    throw new MessageError('Dosya artık telefonda yok. Yeniden çekmek ya da seçmek gerekiyor.', { cause });
  }
}

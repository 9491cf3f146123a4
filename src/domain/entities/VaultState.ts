/*
 * Reads the list of stored papers from the reply's `data`, and the upload right, quota and kinds
 * from its `meta`. Unusable entries are dropped one by one and missing numbers become 0, so a
 * reply of the wrong shape ends up as an empty state without the upload right. File names, sizes
 * and the used fraction are worked out from the parsed values when asked for.
 */
import { clamp } from '~/core/utils/clamp';
import { isTrue, listOf, moment, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** A paper that a vehicle owner keeps on the server. */
export interface VaultFile {
  readonly id: number;
  readonly kindLabel: string;
  readonly mime: string;
  readonly extension: string;
  readonly sizeBytes: number;
  readonly title?: string;
  readonly vehicleLabel?: string;
  readonly uploadedAt?: Moment;
}

export interface VaultKind {
  readonly key: string;
  readonly label: string;
}

export interface VaultState {
  readonly files: readonly VaultFile[];
  readonly canUpload: boolean;
  readonly quotaBytes: number;
  readonly usedBytes: number;
  readonly kinds: readonly VaultKind[];
}

/**
 * Anchored at both ends, so a dot, slash or space anywhere rejects the whole value.
 */
const PLAIN = /^[A-Za-z0-9]+$/;

/** It becomes part of a file's name on the phone: whatever else it holds could lead elsewhere. */
function extensionOf(sent: string | undefined, mime: string): string {
  // A rejected extension is replaced, not repaired: "../x" sent with application/pdf gives "pdf".
  if (sent && PLAIN.test(sent)) return sent;
  return mime === 'application/pdf' ? 'pdf' : 'jpg';
}

export const VaultFile = {
  fromJson(value: unknown): VaultFile | undefined {
    const json = onlyObject(value);
    const [id, mime] = [onlyInteger(json?.id), trimmed(json?.mime)];
    // Id, type and kind are the minimum. The kind itself is not kept and only has to be there,
    // while its label may fall back to "Belge".
    if (!json || id === undefined || !mime || !trimmed(json.kind)) return undefined;
    return {
      id,
      mime,
      kindLabel: trimmed(json.kind_label) ?? 'Belge',
      extension: extensionOf(trimmed(json.extension), mime),
      sizeBytes: onlyInteger(json.size_bytes) ?? 0,
      title: trimmed(json.title),
      vehicleLabel: trimmed(onlyObject(json.vehicle)?.label),
      uploadedAt: moment(json.uploaded_at),
    };
  },

  isImage: ({ mime }: VaultFile): boolean => mime.startsWith('image/'),

  // Built from the numeric id and the extension alone; the title plays no part, so two papers with
  // the same title still get different names.
  fileName: ({ id, extension }: VaultFile): string => `ravelo-belge-${id}.${extension}`,
};

export const VaultState = {
  none: { files: [], canUpload: false, quotaBytes: 0, usedBytes: 0, kinds: [] } as VaultState,

  fromJson(body: unknown): VaultState {
    const json = onlyObject(body);
    const meta = onlyObject(json?.meta);
    return {
      files: listOf(json?.data, VaultFile.fromJson),
      canUpload: isTrue(meta?.can_upload),
      quotaBytes: onlyInteger(meta?.quota_bytes) ?? 0,
      usedBytes: onlyInteger(meta?.used_bytes) ?? 0,
      kinds: listOf(meta?.kinds, (element) => {
        const kind = onlyObject(element);
        const [key, label] = [trimmed(kind?.key), trimmed(kind?.label)];
        // Both parts are needed; a kind that lacks one is left out of the list.
        return key && label ? { key, label } : undefined;
      }),
    };
  },

  /** Whether there is a vault for this vehicle owner at all. */
  visible: ({ canUpload, files }: VaultState): boolean => canUpload || files.length > 0,

  // A quota below 1 gives 0 instead of a division by zero, and use beyond the quota stops at 1:
  // 150 of 100 bytes gives 1, not 1.5.
  usedFraction: ({ quotaBytes, usedBytes }: VaultState): number =>
    quotaBytes < 1 ? 0 : clamp(usedBytes / quotaBytes, 0, 1),
};

const [KB, MB, GB] = [2 ** 10, 2 ** 20, 2 ** 30];

/**
 * One decimal with a comma, or none if it is zero: 1.5 gives "1,5" and 2.04 gives "2". The ".0"
 * has to go before the dot becomes a comma, or it would no longer match.
 */
const inUnits = (bytes: number, unit: number) => (bytes / unit).toFixed(1).replace('.0', '').replace('.', ',');

/** "1,5 MB" */
export function vaultSize(bytes: number): string {
  if (bytes <= 0) return '0 KB';
  if (bytes >= GB) return `${inUnits(bytes, GB)} GB`;
  // Kilobytes are rounded up, so a file of 1 byte shows as 1 KB and not as 0 KB.
  return bytes >= MB ? `${inUnits(bytes, MB)} MB` : `${Math.ceil(bytes / KB)} KB`;
}

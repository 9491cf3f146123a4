/*
 * Reads the trade registry from JSON text. The text is decoded, both version numbers are required,
 * and then each trade is parsed on its own, so a bad trade is dropped while a bad head voids the
 * whole registry. Text that is not JSON gives undefined, not an exception.
 */
import { listOf, onlyObject, onlyText, onlyWholeNumber } from '~/core/utils/json';

export interface TradeDefinition {
  readonly key: string;
  readonly label: string;
  /** Its name in addresses. */
  readonly slug: string;
}

export const TradeDefinition = {
  tryParse(value: unknown): TradeDefinition | undefined {
    const json = onlyObject(value);
    const key = onlyText(json?.key);
    const label = onlyText(json?.label);
    if (!key || !label) return undefined;
    // `||` and not `??`, so that an empty slug falls back too: oto_cam becomes oto-cam.
    return { key, label, slug: onlyText(json?.slug) || key.replaceAll('_', '-') };
  },
};

/** The trades that this version of the app knows. */
export interface TradeRegistry {
  readonly registryVersion: number;
  readonly trades: readonly TradeDefinition[];
}

function decode(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export const TradeRegistry = {
  tryParse(text: string): TradeRegistry | undefined {
    const json = onlyObject(decode(text));
    const registryVersion = onlyWholeNumber(json?.registry_version);
    // The schema version must be a whole number, but it is neither compared nor kept.
    if (registryVersion === undefined || onlyWholeNumber(json?.schema_version) === undefined) return undefined;
    return { registryVersion, trades: listOf(json?.trades, TradeDefinition.tryParse) };
  },
};

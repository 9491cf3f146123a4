import type { VaultState } from '~/domain/entities/VaultState';

export interface VaultUpload {
  /** Of the file on the phone. */
  readonly address: string;
  readonly kind: string;
  readonly isPdf: boolean;
  readonly title?: string;
  readonly vehicleId?: number;
}

/** A vehicle owner's papers. */
export interface VaultRepository {
  list(token: string): Promise<VaultState>;
  upload(token: string, file: VaultUpload): Promise<string>;
  download(token: string, id: number): Promise<Blob>;
  remove(token: string, id: number): Promise<string>;
}

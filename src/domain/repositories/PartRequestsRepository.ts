import type { PartRequestsData } from '~/domain/entities/PartRequest';
import type { CreateOptions } from './CreateOptions';

/** As typed: blanks around the words do not count, and what is blank is left out. */
export interface NewPartRequest {
  readonly brand: string;
  readonly model: string;
  readonly partName: string;
  readonly note: string;
}

export interface NewPartReply {
  readonly requestId: number;
  readonly note: string;
}

/** Each write gives a sentence for the user. */
export interface PartRequestsRepository {
  load(): Promise<PartRequestsData>;
  create(request: NewPartRequest, options?: CreateOptions): Promise<string>;
  reply(reply: NewPartReply, options?: CreateOptions): Promise<string>;
  close(id: number): Promise<string>;
}

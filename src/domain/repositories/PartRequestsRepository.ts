import type { PartRequestsData } from '~/domain/entities/PartRequest';

/** As typed: blanks around the words do not count, and what is blank is left out. */
export interface NewPartRequest {
  readonly brand: string;
  readonly model: string;
  readonly partName: string;
  readonly note: string;
}

/** Each write gives a sentence for the user. */
export interface PartRequestsRepository {
  load(): Promise<PartRequestsData>;
  /** Asks for one more part than those that the workshop is `known` to look for, by their ids. */
  create(request: NewPartRequest, known?: readonly number[]): Promise<string>;
  reply(requestId: number, note: string): Promise<string>;
  close(requestId: number): Promise<string>;
}

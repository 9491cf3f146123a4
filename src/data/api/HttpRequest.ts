/** How a request is sent, and how long it may take. */
export interface HttpOptions {
  readonly headers?: Readonly<Record<string, string>>;
  /** How a good reply is given; read as JSON when absent. */
  readonly responseType?: 'text' | 'blob';
  readonly signal?: AbortSignal;
  /** Notes that travel with a request through the interceptors and never reach the wire. */
  readonly extra?: Readonly<Record<string, unknown>>;
  /** How long the server may take over each piece of its reply, where the usual limit is too short. */
  readonly receiveMs?: number;
  /** How long a body may take on its way, where the usual limit is too long. */
  readonly sendMs?: number;
  /** Sending may take as long as it needs, as long as some of it gets through. */
  readonly sendsPatiently?: boolean;
}

/** Sends a request, and is told whether it has been sent before. */
export type Attempt = (isRepeated: boolean) => Promise<HttpReply>;

/** Carries a request out: how often it is sent when the line breaks, and what counts as done. */
type Way = (attempt: Attempt, request: HttpRequest) => Promise<HttpReply>;

/** What a write does, and so what may follow when its reply is lost. `acts` has one for each kind. */
export interface Act extends HttpOptions {
  readonly way: Way;
}

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** What has no value is left out. */
export type QueryParams = Readonly<Record<string, string | number | boolean | undefined>>;

/** As somebody asks for it. */
export interface HttpCall extends HttpOptions {
  readonly method?: HttpMethod;
  /** A whole address, or what comes after the client's own. */
  readonly url: string;
  readonly params?: QueryParams;
  /** Goes out as JSON, unless it is a form. */
  readonly data?: object;
  /** Sent again when the line breaks, when absent: right for whatever is only read. */
  readonly way?: Way;
}

/** As it goes out. */
export interface HttpRequest extends Omit<HttpOptions, 'headers' | 'extra'> {
  readonly way: Way;
  readonly method: HttpMethod;
  readonly url: string;
  readonly headers: Headers;
  readonly body: string | FormData | undefined;
  readonly extra: Record<string, unknown>;
}

export interface HttpReply<Data = unknown> {
  readonly status: number;
  readonly header: (name: string) => string | undefined;
  readonly data: Data;
}

/** Brings a request to the server, and its answer back as it came. Without one it fails with an `HttpError`. */
export type Transport = (request: HttpRequest) => Promise<HttpReply<string | Blob>>;

import { onTestFinished } from 'vitest';
import { Container } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { Repetition } from '~/core/network/repeatLost';
import { installPlatform } from '~/platform';
import { BrowserPhoneAuth } from '~/platform/phoneAuth';
import { createBackend } from '../../backend/index';
import { acceptDocuments } from '../../backend/routes/legal';
import { demoWorld, type World } from '../../backend/world';
import { connectApp } from './connectApp';
import { installMemoryPlatform } from './memoryPlatform';
import { settled } from './settled';

/** Staff of the demo workshop, by what they may do. */
export const DEMO_USERS = { owner: 1, manager: 2, employee: 3, accounting: 4 } as const;

/** In a page, so that whoever looks at once for what comes with a reply is wrong on every machine. */
const REPLY_MS = 20;

/** Also where a test has timers of its own. */
const startTimer = globalThis.setTimeout;
const passed = (ms: number) => new Promise((resolve) => startTimer(resolve, ms));

export interface SessionOptions {
  /** Who is signed in when the app starts; nobody when absent. */
  as?: keyof typeof DEMO_USERS;
  world?: World;
  /** The vehicle owner who is signed in beside them, by account: 1 is Zeynep, 2 is Kemal, who owns the workshop too. */
  customer?: number;
  /** Whether the staff has accepted the legal texts already. */
  legal?: 'pending' | 'accepted';
  /** What the phone's secure store holds from an earlier run. */
  stored?: Iterable<readonly [key: string, value: string]>;
  /** What somebody has chosen there. */
  preferences?: Iterable<readonly [key: string, value: string | number | boolean]>;
  /** The files that it has kept. */
  files?: Iterable<readonly [name: string, file: Blob]>;
}

/**
 * A phone, a backend of its own and a container, for one test.
 *
 * `network.down = true` cuts the connection, `network.deaf = true` only the way back: the backend does what it is
 * asked, and nobody hears of it. `network.intercept` may answer in the backend's place. What is lost is lost for good:
 * the app sends it again only where a test gives `Repetition` its pauses. `atRest` waits for the requests under way and
 * for what follows from their answers at once, not for code, workers or timers.
 */
export function startSession({
  as,
  customer,
  world = demoWorld(),
  legal = 'accepted',
  stored = [],
  preferences = [],
  files = [],
}: SessionOptions = {}) {
  if (legal === 'accepted') for (const { id } of world.users) acceptDocuments(world, id);
  const phone = installMemoryPlatform();
  for (const [key, value] of stored) phone.secureStore.entries.set(key, value);
  for (const [key, value] of preferences) phone.preferences.entries.set(key, value);
  for (const [name, file] of files) phone.keptFiles.files.set(name, file);
  const backend = createBackend(world);
  const network = {
    down: false,
    deaf: false,
    intercept: undefined as ((request: Request) => Response | undefined | Promise<Response | undefined>) | undefined,
  };
  NetworkStatus.offline.state = false;
  Repetition.pausesMs = [];
  const answer = async (request: Request) => {
    if (network.down) throw new TypeError('Failed to fetch');
    const reply = (await network.intercept?.(request.clone())) ?? (await backend.fetch(request));
    const { deaf } = network;
    if (globalThis.document) await passed(REPLY_MS);
    if (deaf) throw new TypeError('Failed to fetch');
    return reply;
  };
  let isOver = false;
  const unanswered = new Set<Request>();
  const fetchInTest: typeof fetch = (input, init) => {
    const request = new Request(input, init);
    unanswered.add(request);
    return answer(request).finally(() => {
      unanswered.delete(request);
      // Nothing that still waits for a reply goes on in the next test.
      return isOver && new Promise(() => {});
    });
  };
  const atRest = async () => {
    let wasBusy: boolean;
    do {
      wasBusy = unanswered.size > 0;
      await settled();
    } while (wasBusy || unanswered.size > 0);
  };
  const client = connectApp(fetchInTest);
  installPlatform({ phoneAuth: new BrowserPhoneAuth(fetchInTest) });
  if (as) {
    world.tokens.set(`token-${as}`, DEMO_USERS[as]);
    phone.preferences.entries.set('ravelo_install_marker', '1');
    phone.secureStore.entries.set('ravelo_install_id', '1');
    phone.secureStore.entries.set('ravelo_api_token', `token-${as}`);
  }
  if (customer) {
    world.customerTokens.set('mst_first', customer);
    phone.preferences.entries.set('ravelo_customer_install', '1');
    phone.secureStore.entries.set('ravelo_customer_token', 'mst_first');
  }
  // So that the showcase guide opens by itself only where a test wants it.
  phone.preferences.entries.set('ravelo_approval_guide_prompted', true);
  const container = new Container();
  onTestFinished(async () => {
    container.dispose();
    isOver = true;
    await passed(0);
  });
  return { phone, backend, world, network, client, container, atRest };
}

/** A session with a member of staff signed in. */
export async function signIn(as: keyof typeof DEMO_USERS = 'owner') {
  const session = startSession({ as });
  await session.client.loadToken();
  return session;
}

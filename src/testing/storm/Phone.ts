import { isValidElement, type ReactNode } from 'react';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { startRootServices } from '~/app/startRootServices';
import { Container, StateController } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import type { AppContext } from '~/core/router/AppContext';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { installPlatform } from '~/platform';
import { connectApp } from '../connectApp';
import { installMemoryPlatform } from '../memoryPlatform';
import type { Day } from './Day';

/** One run of the app. */
export type App = Omit<AppContext, 'mounted'>;

/** As much of a browser as the router asks for. */
Object.assign(globalThis, {
  location: { pathname: '/', search: '' },
  history: { replaceState() {}, pushState() {}, go() {} },
  navigator: { userActivation: { isActive: false } },
  addEventListener() {},
  removeEventListener() {},
  requestAnimationFrame: (draw: () => void) => setTimeout(draw),
});

function textOf(content: ReactNode): string {
  if (Array.isArray(content)) return content.map(textOf).join('');
  if (isValidElement<{ children?: ReactNode }>(content)) return textOf(content.props.children);
  return typeof content === 'string' ? content : '';
}

/** The member's phone. What it stores outlives the app, which may end at any moment. */
export class Phone {
  readonly #day: Day;
  readonly #onMessage: (words: string) => void;
  #platform = installMemoryPlatform();
  /** The app as it runs now. */
  #run: Container | undefined;

  /** `onMessage` hears of every snack bar. */
  constructor(day: Day, onMessage: (words: string) => void) {
    this.#day = day;
    this.#onMessage = onMessage;
    this.#platform.preferences.entries.set('ravelo_app_mode', 'business');
  }

  start(): App {
    this.#install();
    const container = new Container();
    this.#run = container;
    // A former run still listens to the old one, and would go on with its work once the line is back.
    NetworkStatus.offline = new StateController(false);
    connectApp(this.#day.network.connect(() => this.#run === container));
    container.read(routesProvider.controller).state = routes;
    const router = container.read(routerProvider);
    startRootServices(container);
    const messenger = container.read(snackMessengerProvider);
    messenger.listen((snack) => snack && this.#onMessage(textOf(snack.content)));
    return { container, router, messenger };
  }

  /** Nothing of the app goes on, and nothing reaches it any more. */
  endApp(): void {
    this.#run = undefined;
    this.#day.time.endApp();
  }

  /** For a moment the member looks at something else. */
  leaveApp(): void {
    this.#platform.hide();
    setTimeout(() => this.#platform.resume(), 5_000);
  }

  /** A fresh start, with what earlier runs have stored. */
  #install(): void {
    const former = this.#platform;
    this.#platform = installMemoryPlatform();
    const { secureStore, preferences, keptFiles } = this.#platform;
    for (const [key, value] of former.secureStore.entries) secureStore.entries.set(key, value);
    for (const [key, value] of former.preferences.entries) preferences.entries.set(key, value);
    for (const [name, file] of former.keptFiles.files) keptFiles.files.set(name, file);
    installPlatform({
      secureStore: this.#slowly(secureStore),
      preferences: this.#slowly(preferences),
      keptFiles: this.#slowly(keptFiles),
    });
  }

  /** Each call takes its time, so that the app can end between two of them. */
  #slowly<Store extends object>(store: Store): Store {
    return new Proxy(store, {
      get:
        (_, name) =>
        async (...values: unknown[]) => {
          await new Promise((resolve) => setTimeout(resolve, this.#day.dice.between(1, 20)));
          return (Reflect.get(store, name) as (...values: unknown[]) => unknown).apply(store, values);
        },
    });
  }
}

/*
 * Leads from a scanned code to an answered sign-in as a chain of steps. `detect` goes from
 * scanning through checking to confirm, `respond` from confirm through sending to done, and an
 * error in either request ends in failed, from where `scanAgain` starts over. Both `detect` and
 * `respond` look at the current step first and change it before they wait, so a repeated call does
 * nothing.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { StateController } from '~/core/container';
import { errorText } from '~/core/utils/errorText';
import type { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';
import type { LoginSecurityRepository } from '~/domain/repositories/LoginSecurityRepository';
import { parsePanelQrToken } from './parsePanelQrToken';

/** As people type it. */
export const PANEL_ADDRESS = AppSettings.webPanel.replace(/^https?:\/\//, '');

const NO_PANEL_CODE = `Bu bir panel giriş kodu değil. Bilgisayarda ${PANEL_ADDRESS} adresini açıp "Telefonla (QR)" sekmesindeki kodu okutun.`;

/**
 * The request exists only in `confirm`, so an answer can be given only to one that has been shown.
 */
type PanelConnectState =
  | { readonly step: 'scanning' | 'checking' | 'sending' }
  | { readonly step: 'confirm'; readonly request: WebLoginRequestInfo }
  | { readonly step: 'done'; readonly approved: boolean }
  | { readonly step: 'failed'; readonly reason: string };

/** The way from the code on a computer's screen to the member being signed in there, or not. */
export class PanelConnect extends StateController<PanelConnectState> {
  readonly #security: LoginSecurityRepository;

  constructor(security: LoginSecurityRepository) {
    super({ step: 'scanning' });
    this.#security = security;
  }

  /** Takes the first code that says something. It stays in sight, and is not asked about again. */
  async detect(texts: readonly string[]): Promise<void> {
    const text = texts.find((text) => text !== '');
    if (this.state.step !== 'scanning' || !text) return;
    const token = parsePanelQrToken(text);
    // A foreign code fails here without a request to the server.
    if (!token) {
      this.state = { step: 'failed', reason: NO_PANEL_CODE };
      return;
    }
    this.state = { step: 'checking' };
    await this.#goOn(async () => ({ step: 'confirm', request: await this.#security.scanQr(token) }));
  }

  async respond(approved: boolean): Promise<void> {
    // Held on to because the next step, `sending`, no longer carries the request whose id is
    // needed below.
    const { state } = this;
    if (state.step !== 'confirm') return;
    this.state = { step: 'sending' };
    await this.#goOn(async () => {
      await this.#security.respond(state.request.id, approved);
      return { step: 'done', approved };
    });
  }

  scanAgain(): void {
    this.state = { step: 'scanning' };
  }

  /**
   * Takes on the step that `next` resolves to; a rejection becomes `failed` with its text, so the
   * callers need no catch of their own.
   */
  async #goOn(next: () => Promise<PanelConnectState>): Promise<void> {
    this.state = await next().catch((error) => ({ step: 'failed', reason: errorText(error) }));
  }
}

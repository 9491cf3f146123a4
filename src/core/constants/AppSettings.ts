/** What differs from one build to another. */
export const AppSettings = {
  apiHost: import.meta.env.VITE_API_HOST || globalThis.location?.origin || 'http://localhost',
  get apiBase(): string {
    return `${AppSettings.apiHost}/api`;
  },
  /** Where customers follow an order, answer and write reviews. */
  get webSite(): string {
    return import.meta.env.VITE_WEB_SITE || AppSettings.apiHost;
  },
  /** The workshops' side on a computer. */
  get webPanel(): string {
    return import.meta.env.VITE_WEB_PANEL || `${AppSettings.webSite}/panel`;
  },
  supportEmail: import.meta.env.VITE_SUPPORT_EMAIL || 'destek@ravelo.example',
};

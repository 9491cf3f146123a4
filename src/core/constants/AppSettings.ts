/** What differs from one build to another. */
export const AppSettings = {
  apiHost: import.meta.env.VITE_API_HOST || globalThis.location?.origin || 'http://localhost',
  get apiBase(): string {
    return `${AppSettings.apiHost}/api`;
  },
  supportEmail: import.meta.env.VITE_SUPPORT_EMAIL || 'destek@ravelo.example',
};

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
  /** Who runs this installation, as the privacy notice names them. What is not set is left out there. */
  operator: {
    name: import.meta.env.VITE_OPERATOR_NAME || 'Ravelo',
    address: import.meta.env.VITE_OPERATOR_ADDRESS,
    registeredEmail: import.meta.env.VITE_OPERATOR_KEP,
    phone: import.meta.env.VITE_OPERATOR_PHONE,
  },
  /** Where the carriers show how far a shipment is. */
  carrierHosts: {
    yurtici: import.meta.env.VITE_YURTICI_HOST || 'www.yurticikargo.com',
    mng: import.meta.env.VITE_MNG_HOST || 'www.mngkargo.com.tr',
    aras: import.meta.env.VITE_ARAS_HOST || 'kargotakip.araskargo.com.tr',
  },
};

/** The drawing of a Material icon; "-fill" at the end of the name gives the filled one. */
declare module 'icon:*' {
  const path: string;
  export default path;
}

declare module '*.module.css' {
  const classes: Readonly<Record<string, string>>;
  export default classes;
}

declare const __APP_VERSION__: string;
declare const __APP_BUILD__: string;

interface ImportMetaEnv {
  /** The API host, such as "https://api.example.com"; the app's own address when unset. */
  readonly VITE_API_HOST?: string;
  /** The web site that customers see; the API host when unset. */
  readonly VITE_WEB_SITE?: string;
  readonly VITE_YURTICI_HOST?: string;
  readonly VITE_MNG_HOST?: string;
  readonly VITE_ARAS_HOST?: string;
  /** Where workshops work on a computer; "/panel" of the web site when unset. */
  readonly VITE_WEB_PANEL?: string;
  /** Where questions from vehicle owners go. */
  readonly VITE_SUPPORT_EMAIL?: string;
  /** The host that opens WhatsApp chats. */
  readonly VITE_WHATSAPP_HOST?: string;
  /** Where crash reports are posted; without it they stay on the phone. */
  readonly VITE_CRASH_DSN?: string;
  /** The data controller, its postal address, registered e-mail address and phone, for the privacy notice. */
  readonly VITE_OPERATOR_NAME?: string;
  readonly VITE_OPERATOR_ADDRESS?: string;
  readonly VITE_OPERATOR_KEP?: string;
  readonly VITE_OPERATOR_PHONE?: string;
  /** The host that shows places where the phone has no map application. */
  readonly VITE_MAP_HOST?: string;
  /** Where a browser hears of push messages; without it there are none. */
  readonly VITE_PUSH_STREAM?: string;
}

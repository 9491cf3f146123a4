const PANEL_LINK = /\/panel-baglan#t=([A-Za-z0-9]{48})$/;

/** What the code on the web panel's sign-in page holds, wherever that page is served from; none for any other code. */
export const parsePanelQrToken = (text: string): string | undefined => PANEL_LINK.exec(text.trim())?.[1];

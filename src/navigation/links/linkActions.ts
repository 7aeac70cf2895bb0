import type { SceneConfig } from '@/navigation/scenes/sceneConfig';

/** How the argument of a link is used; "market" is a page of an app store. */
type LinkType = 'app' | 'external' | 'external_no_alert' | 'market' | 'tel';

/** Put after `appLinkRequest` and `popRequest` have changed the screen. */
export const ON_DID_NAVIGATE = 'ON_DID_NAVIGATE';

/** Opens a screen. `trackingPageType` is passed on to tracking. */
export const appLinkRequest = (config: SceneConfig, trackingPageType?: string) => ({
  type: 'APP_LINK_REQUEST' as const,
  config,
  trackingPageType,
});

/** Follows a link as written in content: "app:3|{id}", a web address, "tel:…", "mailto:…". */
export const rawLinkRequest = (url: string, trackingPageType?: string) => ({
  type: 'RAW_LINK_REQUEST' as const,
  url,
  trackingPageType,
});

/** `pageType` is -1 for all link types except "app"; `arg` is then the address. */
export const linkRequest = (
  pageType: number,
  arg: string,
  linkType: LinkType = 'app',
  trackingPageType?: string,
) => ({ type: 'LINK_REQUEST' as const, pageType, arg, linkType, trackingPageType });

export const popRequest = () => ({ type: 'LINK_POP_REQUEST' as const });
export const androidBackRequest = () => ({ type: 'ANDROID_BACK_REQUEST' as const });

/** An address that opened the app from outside; `relUrl` is the part after its host. */
export const urlSchemeLinkRequest = (url: string, relUrl: string) => ({
  type: 'URL_SCHEME_LINK_REQUEST' as const,
  url,
  relUrl,
});

/** The link of a push message that the visitor tapped, in any form that `rawLinkRequest` takes. */
export const pushNotificationLinkRequest = (link: string) => ({
  type: 'PUSH_NOTIFICATION_LINK_REQUEST' as const,
  link,
});

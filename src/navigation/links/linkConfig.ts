import { buildConfig, buildValues } from '@/core/config/buildConfig';

/** Web pages on these hosts and their subdomains open inside the app. */
export const inAppBrowserHosts = buildValues.IN_APP_BROWSER_HOSTS ?? [];

/** Short links that a server resolves to long ones. */
export const dynamicLinkOrigins = buildValues.DYNAMIC_LINK_ORIGINS ?? [];

/** Origins whose links may open the app, besides the app's own scheme. */
export const acceptedOrigins = [
  ...(buildValues.LINK_ORIGINS ?? []),
  ...dynamicLinkOrigins,
  buildConfig.serverHostName,
];

/** Answers `?url=` with `{ url }`. In development, the stand-in server does. */
export const dynamicLinkResolver = buildValues.DYNAMIC_LINK_RESOLVER;

import { buildConfig, buildValues } from '@/core/config/buildConfig';

/** Web pages of these hosts, and of hosts under them, open inside the app. */
export const inAppBrowserHosts = buildValues.IN_APP_BROWSER_HOSTS ?? [];

/** Short links that a server turns into long ones. */
export const dynamicLinkOrigins = buildValues.DYNAMIC_LINK_ORIGINS ?? [];

/** Who may send a visitor into the app, beside the app's own scheme. */
export const acceptedOrigins = [
  ...(buildValues.LINK_ORIGINS ?? []),
  ...dynamicLinkOrigins,
  buildConfig.serverHostName,
];

/** Answers `?url=` with `{ url }`; without an address the park's own server does. */
export const dynamicLinkResolver = buildValues.DYNAMIC_LINK_RESOLVER;

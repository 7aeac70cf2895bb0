/**
 * The pages of the park's web site that open in the app, the most specific first. A "-" stands for
 * any one character. Phones hand over only links to these pages, because `app.config.ts` and the
 * file for iPhones in the README take their paths from here. Imports nothing, so that builds can run
 * it.
 */
const sitePages = [
  ['confirmEmail', '/mit-velora/confirm-email'],
  ['resetPassword', '/mit-velora/reset-password'],
  ['changeEmail', '/mit-velora/change-email'],
  ['changeEmail', '/mit-velora/skift-email'],
  ['loyalty', '/alt-om-revurozava/velora-zul'],
  ['account', '/mit-velora'],
  ['cardPayment', '/app-abonnement/betaling'],
  ['cardPayment', '/app/mobilePaySubscriptionPurchaseRedirect'],
] as const;

export type SitePage = (typeof sitePages)[number][0];

/** The page at this path, which may begin with a language: "/da/mit-velora". */
export const findSitePage = (path: string): SitePage | undefined =>
  sitePages.find(([, form]) => new RegExp(form.replaceAll('-', '.')).test(path))?.[0];

const paths: string[] = sitePages.map(([, path]) => path);
/** Without the pages below another one. */
const areas = paths.filter(
  (path) => !paths.some((other) => other !== path && path.startsWith(other)),
);

/**
 * The same pages for Android's `pathPattern`. Its ".*" ends at the first match of what follows, so
 * the path with one folder in front needs its own pattern.
 */
export const androidPaths = areas
  .map((path) => path.replaceAll('-', '.'))
  .flatMap((path) => [`${path}.*`, `/.*${path}.*`]);

/** The same pages for an iPhone, in the form of the file "apple-app-site-association". */
export const applePaths = areas.map((path) => `*${path.replaceAll('-', '?')}*`);

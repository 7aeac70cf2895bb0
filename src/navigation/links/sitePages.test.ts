import { androidPaths, applePaths, findSitePage } from './sitePages';

/** As Android does it: ".*" ends at the first match of the next character, and nothing is tried again. */
function isAndroidMatch(pattern: string, path: string): boolean {
  if (pattern === '.*') return true;
  if (!pattern || !path) return pattern === path;
  if (pattern.startsWith('.*')) {
    const end = path.indexOf(pattern.charAt(2));
    return end >= 0 && isAndroidMatch(pattern.slice(2), path.slice(end));
  }
  const isSame = pattern.startsWith('.') || pattern.charAt(0) === path.charAt(0);
  return isSame && isAndroidMatch(pattern.slice(1), path.slice(1));
}

/** As an iPhone does it: "*" is any text and "?" one character. */
const isAppleMatch = (pattern: string, path: string) =>
  new RegExp(`^${pattern.replaceAll('?', '.').replaceAll('*', '.*')}$`).test(path);

test.each([
  ['/mit-velora', 'account'],
  ['/da/mit-velora/opgrader', 'account'],
  ['/mit-velora/confirm-email', 'confirmEmail'],
  ['/en/mit-velora/change-email', 'changeEmail'],
  ['/alt-om-revurozava/velora-zul', 'loyalty'],
  ['/app+abonnement/betaling', 'cardPayment'],
  ['/app/mobilePaySubscriptionPurchaseRedirect', 'cardPayment'],
  ['/', undefined],
  ['/aabningstider', undefined],
  ['/alt-om-revurozava/restauranter', undefined],
])('phones hand over %s only if it opens in the app', (path, page) => {
  expect(findSitePage(path)).toBe(page);
  expect(androidPaths.some((pattern) => isAndroidMatch(pattern, path))).toBe(Boolean(page));
  expect(applePaths.some((pattern) => isAppleMatch(pattern, path))).toBe(Boolean(page));
});

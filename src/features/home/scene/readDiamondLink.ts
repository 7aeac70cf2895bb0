import { withBraces } from '@/navigation/links/urlQuery';

/** Page types that a shortcut may open. Types up to 6 need an argument. */
const allowed = new Set([0, 1, 2, 3, 4, 5, 6, 100, 202, 203, 207, 500, 600, 650, 701, 800]);
const LAST_WITH_ARGUMENT = 6;

/** The page type and argument of a shortcut's link, or undefined if the app does not support it. */
export function readDiamondLink(link = '') {
  // Some editors' tools put "http://" in front.
  const [, digits, rest = ''] = /^(?:https?:\/\/)?app:\s*(\d+)(.*)$/is.exec(link.trim()) ?? [];
  const pageType = Number(link ? digits : 0);
  if (!allowed.has(pageType)) return undefined;
  const arg = withBraces(rest.replace('|', ''));
  return { pageType, arg, lacksArgument: !arg && pageType <= LAST_WITH_ARGUMENT };
}

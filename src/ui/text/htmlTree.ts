import { decode as decodeEntities } from 'html-entities';

export type HtmlElement = {
  tag: string;
  attributes: Partial<Record<string, string>>;
  children: HtmlNode[];
};
export type HtmlNode = string | HtmlElement;

/** The content of these tags is never shown. */
const unseen =
  /<(script|style|head|title|template|noscript|iframe|object|svg|select|textarea)\b[\s\S]*?(?:<\/\1\s*>|$)|<xml>[\s\S]*?<\/xml>/gi;
/** Word processors add comments of several kinds, such as `<?xml:namespace …>` and `<![endif]>`. */
const pieces =
  /<!--[\s\S]*?-->|<[!?][^>]*>|<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|'[^']*'|[^>"'])*)>|[^<]+|</gi;
const attribute = /([a-z-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/gi;

const childless = new Set(['br', 'hr', 'img', 'wbr', 'input', 'meta', 'link']);

/** Phones decode slowly, and most texts have no entity such as `&aelig;`. */
const decode = (text: string) => (text.includes('&') ? decodeEntities(text) : text);

const readAttributes = (text: string) =>
  Object.fromEntries(
    [...text.matchAll(attribute)].map(([, name = '', ...values]) => [
      name.toLowerCase(),
      decode(values.find((value) => value !== undefined) ?? ''),
    ]),
  );

/** Digits above and below the line, as in "m²". Other characters cannot be moved on a phone. */
const smallDigits: Partial<Record<string, string>> = { sup: '⁰¹²³⁴⁵⁶⁷⁸⁹', sub: '₀₁₂₃₄₅₆₇₈₉' };

function readText(text: string, { tag }: HtmlElement) {
  const digits = smallDigits[tag];
  return digits ? text.replace(/\d/g, (digit) => digits[Number(digit)] ?? digit) : text;
}

/**
 * Parses the park's HTML as tolerantly as a browser: a tag that is never closed ends with its
 * parent.
 */
export function readHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: 'body', attributes: {}, children: [] };
  const open = [root];
  for (const [piece, closes, name, attributes] of html.replace(unseen, '').matchAll(pieces)) {
    const parent = open.at(-1) ?? root;
    const tag = name?.toLowerCase();
    if (!tag) {
      if (!/^<[!?]/.test(piece)) parent.children.push(readText(decode(piece), parent));
    } else if (closes) {
      const at = open.findLastIndex((element) => element.tag === tag);
      if (at > 0) open.splice(at);
    } else {
      const element = { tag, attributes: readAttributes(attributes ?? ''), children: [] };
      parent.children.push(element);
      if (!childless.has(tag) && !attributes?.endsWith('/')) open.push(element);
    }
  }
  return root.children;
}

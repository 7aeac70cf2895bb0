import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';

import { pressByKey } from '@/platform/keyControls';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { colors } from '@/ui/theme/colors';

import { getHtmlSpace } from './fontSpace';
import { toAddress } from './htmlAddress';
import { faceOf, slantOf, type HtmlStyles, type Slant } from './htmlStyles';
import type { HtmlElement, HtmlNode } from './htmlTree';

/** What an element passes on to everything inside it. */
type Around = {
  styles: HtmlStyles;
  slant: Slant;
  text: TextStyle;
  href?: string;
  follow: (href: string) => void;
};

const blockTags = new Set(
  (
    'address article aside blockquote body center dd div dl dt figcaption figure footer h1 h2 h3 h4 h5 h6 ' +
    'header hr img li main nav ol p pre section table tbody td tfoot th thead tr ul'
  ).split(' '),
);

const isBlock = (node: HtmlNode): node is HtmlElement =>
  typeof node !== 'string' && (blockTags.has(node.tag) || node.children.some(isBlock));

const isEmpty = (node: HtmlNode): boolean =>
  typeof node === 'string' ? !node.trim() : node.tag !== 'br' && node.children.every(isEmpty);

const hasLink = (node: HtmlNode): boolean =>
  typeof node !== 'string' && (node.tag === 'a' || node.children.some(hasLink));

const alignments: Partial<Record<string, TextStyle['textAlign']>> = {
  left: 'left',
  center: 'center',
  right: 'right',
  justify: 'justify',
};

/** How an element aligns its text: by the old `align` attribute or by its style. */
function alignmentOf({ tag, attributes: { align, style = '' } }: HtmlElement) {
  const wish = /text-align\s*:\s*(\w+)/i.exec(style)?.[1] ?? align ?? (tag === 'center' && tag);
  const textAlign = wish ? alignments[wish.toLowerCase()] : undefined;
  return textAlign && { textAlign };
}

function enter(element: HtmlElement, around: Around): Around {
  const { tag, attributes } = element;
  const slant = slantOf(tag, around.slant);
  const turns = slant.bold !== around.slant.bold || slant.italic !== around.slant.italic;
  return {
    ...around,
    slant,
    text: {
      ...around.text,
      ...(turns && faceOf(slant)),
      ...around.styles.tags[tag]?.text,
      ...alignmentOf(element),
    },
    href: tag === 'a' ? attributes.href : around.href,
  };
}

const link = ({ href, follow }: Around) => {
  if (!href) return undefined;
  const press = () => follow(href);
  return { role: 'link' as const, onPress: press, ...pressByKey(press) };
};

/**
 * The text and tags within a line. `line.starts` is true while a space would be the first
 * character.
 */
const words = (nodes: HtmlNode[], around: Around, line = { starts: true }): ReactNode[] =>
  nodes.map((node, index) => {
    if (typeof node === 'string') {
      const text = node.replace(/[ \t\r\n\f]+/g, ' ').replace(line.starts ? /^ / : /^$/, '');
      line.starts = text ? text.endsWith(' ') : line.starts;
      return text;
    }
    if (node.tag === 'br') {
      line.starts = true;
      return '\n';
    }
    const inside = enter(node, around);
    return (
      <Text
        key={index}
        allowFontScaling={false}
        style={inside.text}
        {...(node.tag === 'a' && link(inside))}
      >
        {words(node.children, inside, line)}
      </Text>
    );
  });

type Size = { width: number; height: number };

const sides = { center: 'center', right: 'flex-end' } as const;

/**
 * A picture in the size given by its attributes or by its file, but not wider than the available
 * space.
 */
function Picture({ element, around }: { element: HtmlElement; around: Around }) {
  const { src = '', alt = '', style = '', ...attributes } = element.attributes;
  const [natural, setNatural] = useState<Size>();
  const given = (side: keyof Size) =>
    parseFloat(new RegExp(`(?:^|[;\\s])${side}\\s*:\\s*(\\d+)px`).exec(style)?.[1] ?? '') ||
    (/^\d+$/.test(attributes[side] ?? '') ? Number(attributes[side]) : undefined);
  const width = given('width');
  const height = given('height');
  const aspectRatio =
    width && height ? width / height : natural ? natural.width / natural.height : 16 / 9;
  const alignSelf = sides[around.text.textAlign as keyof typeof sides] ?? 'flex-start';
  const frame = {
    width: width ?? (height ? height * aspectRatio : (natural?.width ?? '100%')),
    maxWidth: '100%',
    alignSelf,
  } as const;
  const { href, follow } = around;
  const picture = (
    <ImgNetwork
      url={src && toAddress(src)}
      alt={alt}
      contentFit="contain"
      // In the frame's own style, phones would take the height from the width before `maxWidth`.
      style={{ width: '100%', aspectRatio }}
      onLoad={({ source }) => source.width && source.height && setNatural(source)}
    />
  );
  if (!href) return <View style={frame}>{picture}</View>;
  return (
    <ButtonWrapper role="link" aria-label={alt || href} style={frame} onPress={() => follow(href)}>
      {picture}
    </ButtonWrapper>
  );
}

/** The cells of a table row, side by side. */
function Row({ element, around }: { element: HtmlElement; around: Around }) {
  const cells = element.children.filter((node) => typeof node !== 'string');
  return (
    <View style={styles.cells}>
      {cells.map((cell, index) => (
        <View key={index} style={{ flex: Number(cell.attributes.colspan) || 1 }}>
          <HtmlBlocks nodes={cell.children} around={enter(cell, around)} />
        </View>
      ))}
    </View>
  );
}

function Block({
  element,
  number,
  around,
}: {
  element: HtmlElement;
  number: number;
  around: Around;
}) {
  const { tag, children } = element;
  if (tag === 'img') return <Picture element={element} around={around} />;
  if (tag === 'hr') return <View style={styles.rule} />;
  const isItem = tag === 'li';
  const inside = enter(element, around);
  if (tag === 'tr') return <Row element={element} around={inside} />;
  // Keeps the mark of a centred item next to its text.
  const isCentred = isItem && inside.text.textAlign === 'center';
  const isHeading = /^h[1-6]$/.test(tag);
  return (
    <View
      // Only what is read as a whole is a heading on iPhones, but then its links cannot be reached.
      accessible={isHeading && !hasLink(element)}
      role={isHeading ? 'heading' : undefined}
      style={[around.styles.tags[tag]?.box, isItem && styles.row, isCentred && styles.centred]}
    >
      {isItem && (
        <Text
          allowFontScaling={false}
          style={[around.text, getHtmlSpace(around.text), styles.mark]}
        >
          {number ? `${number}.` : '•'}
        </Text>
      )}
      <View style={isItem && (isCentred ? styles.shrink : styles.fill)}>
        <HtmlBlocks nodes={children} around={inside} numbered={tag === 'ol'} />
      </View>
    </View>
  );
}

type Props = { nodes: HtmlNode[]; around: Around; numbered?: boolean };

/** Block elements go below each other; text and inline tags between them form lines. */
export function HtmlBlocks({ nodes, around, numbered }: Props) {
  const rows: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const last = rows.at(-1);
    if (isBlock(node)) rows.push(node);
    else if (Array.isArray(last)) last.push(node);
    else rows.push([node]);
  }
  let items = 0;
  return rows.map((row, index) => {
    if (!Array.isArray(row)) {
      if (row.tag === 'li') items += 1;
      return <Block key={index} element={row} number={numbered ? items : 0} around={around} />;
    }
    if (row.every(isEmpty)) return null;
    return (
      <Text
        key={index}
        allowFontScaling={false}
        style={[around.text, getHtmlSpace(around.text)]}
        {...link(around)}
      >
        {words(row, around)}
      </Text>
    );
  });
}

const styles = StyleSheet.create({
  rule: { height: 1, marginVertical: 12, backgroundColor: colors.context.brdMedium },
  row: { flexDirection: 'row' },
  centred: { justifyContent: 'center' },
  cells: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderColor: colors.context.brdMedium,
  },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  mark: { width: 20, textAlign: 'left' },
});

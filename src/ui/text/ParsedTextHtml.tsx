import { memo, useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';

import { HtmlBlocks } from './HtmlBlocks';
import { generateHtmlParserStyles, type HtmlLook } from './htmlStyles';
import { readHtml } from './htmlTree';
import { useHtmlLinks, type HtmlLinkOptions } from './useHtmlLinks';

type ParsedTextHtmlProps = HtmlLook &
  HtmlLinkOptions & {
    /** The HTML. Without it `text` is used, and then the text of `textId`. */
    children?: string;
    text?: string;
    textId?: TextId;
    style?: StyleProp<ViewStyle>;
  };

/**
 * Shows HTML from the park's server as native text. Everything except text and pictures is ignored.
 */
export const ParsedTextHtml = memo(function ParsedTextHtml({
  children,
  text,
  textId,
  style,
  interceptLink,
  onLinkPress,
  ...look
}: ParsedTextHtmlProps) {
  const getText = useGetText();
  const html = children || text || getText(textId);
  const nodes = useMemo(() => readHtml(html), [html]);
  const follow = useHtmlLinks({ interceptLink, onLinkPress });
  const styles = generateHtmlParserStyles(look);
  const slant = { bold: look.bold ?? false, italic: look.italic ?? false };
  return (
    <View style={style}>
      <HtmlBlocks nodes={nodes} around={{ styles, slant, text: styles.baseFontStyle, follow }} />
    </View>
  );
});

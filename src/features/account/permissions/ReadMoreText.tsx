import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { shortenHtml } from './shortenHtml';

type Props = {
  /** HTML. */
  text: string;
  characterLimit: number;
  showMoreText: string;
  showLessText: string;
};

/** Shows the beginning of a long text, with a button for the rest. */
export function ReadMoreText({ text, characterLimit, showMoreText, showLessText }: Props) {
  const [isCollapsed, setIsCollapsed] = useState(true);
  const short = shortenHtml(text, characterLimit);
  const shown = isCollapsed ? (short ?? text) : text;
  return (
    <View>
      {shown !== '' && (
        <ParsedTextHtml text={shown} color={colors.identity.shopGrey} fontSize={14} />
      )}
      {short !== undefined && (
        <ButtonWrapper
          aria-expanded={!isCollapsed}
          style={styles.toggle}
          onPress={() => setIsCollapsed(!isCollapsed)}
        >
          <TextPlain gold size="small" text={isCollapsed ? showMoreText : showLessText} />
        </ButtonWrapper>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ toggle: { alignSelf: 'flex-start', paddingVertical: 5 } });

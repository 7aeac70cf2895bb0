import { StyleSheet, View } from 'react-native';

import { TextView } from '@/ui/text/TextView';

import { fieldFont } from './FieldLine';

/** The value of a field that is a button, not a text input. */
export const FieldChoice = ({ value, placeHolder }: { value?: string; placeHolder?: string }) => (
  <View style={styles.line}>
    <TextView
      noPadding
      numberOfLines={1}
      text={value || placeHolder}
      colorId={value ? 'shopButtonGrey' : 'greyExtraLight'}
      font={fieldFont}
    />
  </View>
);

const styles = StyleSheet.create({
  line: { flex: 1, justifyContent: 'center', paddingTop: 12, paddingLeft: 20, paddingRight: 44 },
});

import { speech } from '@/platform/speech';

import { TextView, type TextViewProps } from './TextView';
import { useSpokenChange } from './useSpokenChange';

/** A text that screen readers say again when it changes, such as a total. */
export function LiveText(props: TextViewProps & { text: string }) {
  useSpokenChange(props.text);
  return <TextView {...speech.liveText} {...props} />;
}

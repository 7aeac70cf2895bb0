import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

type OverflowScrollViewProps = ScrollViewProps & { ref?: React.Ref<ScrollView> };

/** Scrolls only when its content is taller than the view. Shorter content may fill the view. */
export function OverflowScrollView({
  onLayout,
  onContentSizeChange,
  alwaysBounceVertical = false,
  scrollEnabled,
  refreshControl,
  contentContainerStyle,
  ...others
}: OverflowScrollViewProps) {
  const [content, setContent] = useState(0);
  const [frame, setFrame] = useState(0);
  const [overflows, setOverflows] = useState(false);
  // Equal heights change nothing, which prevents flickering.
  if (frame > 0 && content > frame && !overflows) setOverflows(true);
  if (content < frame && overflows) setOverflows(false);

  const refreshes = Boolean(refreshControl);
  // Also before anything is measured, or centred content would jump.
  const fills = !overflows && { flexGrow: 1 };
  return (
    <ScrollView
      {...others}
      refreshControl={refreshControl}
      scrollEnabled={refreshes || (scrollEnabled ?? overflows)}
      alwaysBounceVertical={refreshes || alwaysBounceVertical}
      contentContainerStyle={
        contentContainerStyle && !refreshes ? [contentContainerStyle, fills] : contentContainerStyle
      }
      onContentSizeChange={(width, height) => {
        if (height === content) return;
        setContent(height);
        onContentSizeChange?.(width, height);
      }}
      onLayout={(event) => {
        if (event.nativeEvent.layout.height === frame) return;
        setFrame(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
    />
  );
}

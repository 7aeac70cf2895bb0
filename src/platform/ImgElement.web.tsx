import { useId, type ComponentProps, type CSSProperties } from 'react';

import { retryLater } from './retryPicture';

type ImgElementProps = ComponentProps<'img'> & {
  /** Colours all parts that are not transparent. */
  tintColor?: string;
};

/** Works without React: while a list scrolls, each hook costs frames on a slow phone. */
function loadAgainLater(picture: HTMLImageElement, address: string) {
  retryLater(address, () => {
    if (!picture.isConnected) return;
    picture.style.visibility = '';
    picture.src = address;
  });
}

/**
 * An `<img>` that covers its container. When the address changes, the old picture disappears at once.
 * A picture that cannot be loaded stays invisible, and is loaded again later.
 */
export function ImgElement({
  tintColor,
  src,
  alt = '',
  style,
  onError,
  ...others
}: ImgElementProps) {
  const tint = useId();
  return (
    <>
      {tintColor && (
        <svg aria-hidden width={0} height={0} style={{ position: 'absolute' }}>
          <filter id={tint}>
            <feFlood floodColor={tintColor} />
            <feComposite in2="SourceAlpha" operator="in" />
          </filter>
        </svg>
      )}
      <img
        key={src}
        {...others}
        // After `loading`, or the browser fetches pictures that are far away.
        src={src}
        alt={alt}
        draggable={false}
        style={{ ...covering, ...(tintColor && { filter: `url(#${tint})` }), ...style }}
        onError={(event) => {
          // Otherwise the browser draws its own sign.
          event.currentTarget.style.visibility = 'hidden';
          if (src) loadAgainLater(event.currentTarget, src);
          onError?.(event);
        }}
      />
    </>
  );
}

const covering: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

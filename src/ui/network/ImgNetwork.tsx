import { Image, ImageBackground, type ImageProps } from 'expo-image';
import { memo, useState, type ReactNode } from 'react';

import { getServerUrl } from '@/server/requests/serverApi';

type ImgNetworkProps = Omit<ImageProps, 'source'> & {
  /** Without an address nothing is drawn; "/…" is a picture on the park's server. */
  url: string | null | undefined;
  /** Shown when the picture cannot be loaded. */
  fallbackSource?: ImageProps['source'];
  hideSpinner?: boolean;
  /** Drawn on top of the picture. */
  children?: ReactNode;
};

const wholeBox = { width: '100%', height: '100%' } as const;

/** A picture from the network, cached on the phone. */
export const ImgNetwork = memo(function ImgNetwork({
  url,
  fallbackSource,
  hideSpinner: _noSpinnerToHide,
  contentFit = 'cover',
  style = wholeBox,
  onError,
  ...others
}: ImgNetworkProps) {
  const [failedUrl, setFailedUrl] = useState<string>();
  if (!url) return null;
  const Drawn = others.children ? ImageBackground : Image;
  const source = url.startsWith('/') ? `${getServerUrl() || ''}${url}` : url;
  return (
    <Drawn
      {...others}
      cachePolicy="memory-disk"
      contentFit={contentFit}
      source={failedUrl === url && fallbackSource ? fallbackSource : source}
      style={style}
      onError={(event) => {
        setFailedUrl(url);
        onError?.(event);
      }}
    />
  );
});

import { memo, useState, type ComponentProps } from 'react';

import { NetworkPicture } from '@/platform/NetworkPicture';
import { getServerUrl } from '@/server/requests/serverApi';

type ImgNetworkProps = Omit<ComponentProps<typeof NetworkPicture>, 'address'> & {
  /** Without an address nothing is drawn; "/…" is a picture on the park's server. */
  url: string | null | undefined;
  /** The address of the picture that is shown when the first one cannot be loaded. */
  fallbackSource?: string;
  hideSpinner?: boolean;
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
  const source = url.startsWith('/') ? `${getServerUrl() || ''}${url}` : url;
  return (
    <NetworkPicture
      {...others}
      address={failedUrl === url && fallbackSource ? fallbackSource : source}
      contentFit={contentFit}
      style={style}
      onError={() => {
        setFailedUrl(url);
        onError?.();
      }}
    />
  );
});

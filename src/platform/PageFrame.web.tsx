import {
  useEffect,
  useEffectEvent,
  useState,
  type CSSProperties,
  type ReactElement,
  type SyntheticEvent,
} from 'react';

type Props = {
  /** Without an address the frame stays empty. */
  url: string | undefined;
  title: string;
  sandbox?: string;
  /** Called after each load, also a failed one, with the address if it can be read. */
  onLoad: (address: string | undefined) => void;
  renderError: (retry: () => void) => ReactElement;
};

const fill: CSSProperties = { position: 'relative', border: 0, flex: 1, width: '100%' };

/** Later the visitor may be using the page, so it must not be replaced by a message. */
const LOADED_AFTER_MS = 5000;

/** An iframe. It can read the address only of pages from the app's own server. */
export function PageFrame({ url, title, sandbox, onLoad, renderError }: Props) {
  const [attempt, setAttempt] = useState(1);
  const [failed, setFailed] = useState(0);
  const fail = useEffectEvent(() => {
    setFailed(attempt);
    onLoad(undefined);
  });

  // A frame does not tell that its page could not be loaded, so ask the page's server separately.
  useEffect(() => {
    if (!url) return;
    let counts = true;
    const stop = () => void (counts = false);
    const timer = setTimeout(stop, LOADED_AFTER_MS);
    fetch(url, { method: 'HEAD', mode: 'no-cors' }).catch(() => counts && fail());
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [url, attempt]);

  if (failed === attempt) {
    return <div style={fill}>{renderError(() => setAttempt(attempt + 1))}</div>;
  }
  return (
    <iframe
      key={attempt}
      src={url}
      sandbox={sandbox}
      style={fill}
      onLoad={(event) => onLoad(readAddress(event))}
      title={title}
    />
  );
}

function readAddress({ currentTarget }: SyntheticEvent<HTMLIFrameElement>): string | undefined {
  try {
    return currentTarget.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

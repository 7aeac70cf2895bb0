import { PageFrame } from './PageFrame.web';
import type { PaymentPageProps } from './PaymentPage.types';

export function PaymentPage({
  url,
  accepts,
  onNavigate,
  onLoad,
  title,
  renderError,
}: PaymentPageProps) {
  return (
    <PageFrame
      url={accepts(url) ? url : undefined}
      title={title}
      sandbox="allow-forms allow-scripts allow-same-origin allow-popups"
      onLoad={(address) => {
        onLoad();
        if (address) onNavigate(address);
      }}
      renderError={renderError}
    />
  );
}

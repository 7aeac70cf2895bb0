export type PaymentPageProps = {
  url: string;
  /** Whether the page may go there; any other address is handed to `onOutside`. */
  accepts: (url: string) => boolean;
  /** Told of every address that the page reaches. */
  onNavigate: (url: string) => void;
  onOutside: (url: string) => void;
  onLoad: () => void;
  title: string;
};

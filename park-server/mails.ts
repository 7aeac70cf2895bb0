/** An email. It is not sent, only stored for developers and tests. */
type Mail = { to: string; subject: string; link: string; sentAt: number };

/** Receipts lead to the park's web site instead. */
export const leadsToApp = ({ link }: Mail) => /\/mit.velora/.test(link);

export function createMails(now: () => number) {
  const mails: Mail[] = [];
  return {
    /** Newest first. */
    all: () => mails,
    send: (mail: Omit<Mail, 'sentAt'>) => void mails.unshift({ ...mail, sentAt: now() }),
  };
}

export type Mails = ReturnType<typeof createMails>;

/** An email. It is not sent, only stored for developers and tests. */
type Mail = { to: string; subject: string; link: string; sentAt: number };

export function createMails(now: () => number) {
  const mails: Mail[] = [];
  return {
    /** Newest first. */
    all: () => mails,
    send: (mail: Omit<Mail, 'sentAt'>) => void mails.unshift({ ...mail, sentAt: now() }),
  };
}

export type Mails = ReturnType<typeof createMails>;

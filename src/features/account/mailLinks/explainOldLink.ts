import { showAlert } from '@/core/alerts/alerts';

/** For a link that was refused after a lost answer: nobody knows whether it worked the first time. */
export const explainOldLink = () =>
  showAlert({ title: 'MailLinkOverTitle', text: 'MailLinkOverText' });

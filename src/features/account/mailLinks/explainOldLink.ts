import { showAlert } from '@/core/alerts/alerts';
import type { TextId } from '@/core/language/textIds';

/** For a link that was refused after a lost answer: nobody knows whether it worked the first time. */
export const explainOldLink = (text: TextId = 'MailLinkOverText') =>
  showAlert({ title: 'MailLinkOverTitle', text });

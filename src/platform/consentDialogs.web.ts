import { keep, names, readChoice, toConsents } from './consentChoice.web';
import type { ConsentService } from './consentServices';
import { askInPage, readPageLanguage } from './pageDialog.web';

const words = {
  da: {
    title: 'Må vi lære af dit besøg?',
    text: 'Sig ja, så kan vi gøre appen bedre og vise dig det, der passer til dig. Du kan altid ændre det under Mere.',
    buttons: { all: 'Ja, det er i orden', none: 'Kun det nødvendige', choose: 'Vælg selv' },
    choiceTitle: 'Dine valg',
    choiceButtons: { save: 'Gem mine valg', all: 'Tillad alt' },
    services: {
      analytics: ['Statistik', 'Hvad appen bliver brugt til'],
      advertising: ['Annoncer', 'Tilbud, der passer til dig'],
      performance: ['Fart', 'Hvor hurtigt appen svarer'],
      facebook: ['Facebook', 'Hvad vores annoncer dér fører til'],
      adobe: ['Adobe', 'Beskeder på det rigtige tidspunkt'],
      crashReports: ['Fejlrapporter', 'Når noget går galt'],
    },
  },
  en: {
    title: 'May we learn from your visit?',
    text: 'Say yes, and we can make the app better and show you what suits you. You can always change this under More.',
    buttons: { all: 'Yes, that’s fine', none: 'Only what’s needed', choose: 'Let me choose' },
    choiceTitle: 'Your choices',
    choiceButtons: { save: 'Save my choices', all: 'Allow everything' },
    services: {
      analytics: ['Statistics', 'What the app is used for'],
      advertising: ['Advertising', 'Offers that suit you'],
      performance: ['Speed', 'How fast the app answers'],
      facebook: ['Facebook', 'What our ads there lead to'],
      adobe: ['Adobe', 'Messages at the right time'],
      crashReports: ['Error reports', 'When something goes wrong'],
    },
  },
} satisfies Record<string, { services: Record<ConsentService, string[]>; [word: string]: unknown }>;

const looks = `<style>
  dialog.velora label { display: flex; align-items: center; gap: 12px; padding: 10px 0; text-align: left;
    border-bottom: 1px solid rgba(173, 146, 96, .2); cursor: pointer }
  dialog.velora label:last-of-type { margin-bottom: 12px }
  dialog.velora label span { flex: 1 }
  dialog.velora small { display: block; font-size: 13px; color: #5D5A55 }
  dialog.velora input { appearance: none; position: relative; flex: none; width: 44px; height: 26px; margin: 0;
    border-radius: 13px; background: #BEBCA3; transition: background .2s; cursor: pointer }
  dialog.velora input::after { content: ''; position: absolute; top: 3px; left: 3px; width: 20px; height: 20px;
    border-radius: 50%; background: #FFF; transition: left .2s }
  dialog.velora input:checked { background: #AD9260 }
  dialog.velora input:checked::after { left: 21px }</style>`;

export async function showSecondLayer() {
  const { choiceTitle: title, choiceButtons: buttons, services } = words[await readPageLanguage()];
  const allowed = await readChoice();
  const rows = names.map((name) => {
    const [label, about] = services[name];
    const tick = allowed?.includes(name) ? ' checked' : '';
    return `<label><span>${label}<small>${about}</small></span><input type="checkbox" role="switch" name="${name}"${tick}></label>`;
  });
  const { answer, ticked } = await askInPage({ title, content: looks + rows.join(''), buttons });
  if (answer === 'all') return keep(names);
  return answer === 'save' ? keep(ticked) : toConsents(allowed);
}

export async function showFirstLayer() {
  const { title, text, buttons } = words[await readPageLanguage()];
  // The law asks that "no" is as easy to find as "yes".
  const { answer } = await askInPage({ title, content: `<p>${text}</p>`, buttons, filled: 2 });
  if (answer === 'choose') return showSecondLayer();
  if (answer === 'all') return keep(names);
  // A visitor who closes the dialog has allowed nothing and is asked again next time.
  return answer === 'none' ? keep([]) : toConsents(null);
}

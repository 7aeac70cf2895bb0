import type { Both } from '../parkTypes';

const article = (title: string, ...texts: string[]) =>
  `<h3>${title}</h3>${texts.map((text) => `<p>${text}</p>`).join('')}`;

/** The terms of an account. */
export const terms: Both = {
  da: [
    article(
      'Din konto hos Velora',
      'Kontoen er gratis og personlig. Den samler dine kort, billetter og turfotos ét sted, så du altid har dem med i parken.',
      'Du skal være fyldt 15 år for at oprette en konto. Yngre børn kan få deres kort lagt på en voksens konto.',
    ),
    article(
      'Det gemmer vi',
      'Vi gemmer navn, e-mail og de oplysninger, du selv skriver. Køb gemmes, så længe bogføringsloven kræver det.',
      'Vi sælger aldrig dine oplysninger, og du kan se, rette og slette dem i appen.',
    ),
    article(
      'Dine kort og billetter',
      'Et årskort gælder kun for den person, det er udstedt til. Mister du telefonen, kan du logge ind på en ny og finde kort og billetter igen.',
      'Vis koden ved indgangen med fuld lysstyrke. Personalet kan bede om at se billedlegitimation.',
    ),
    article(
      'Når noget går galt',
      'Skriv til hej@velora.test, eller kig forbi Informationen ved hovedindgangen. Vi svarer inden for to hverdage.',
      'Bliver vi ikke enige, kan du gå videre til Forbrugerklagenævnet.',
    ),
    article(
      'Hvis du vil stoppe',
      'Du kan slette kontoen når som helst under dine oplysninger. Købte kort kan stadig bruges i parken med det trykte kort.',
    ),
    article(
      'Ændringer',
      'Ændrer vi vilkårene, spørger vi dig igen, næste gang du logger ind. De gælder fra den dag, du siger ja.',
    ),
  ].join(''),
  en: [
    article(
      'Your account at Velora',
      'The account is free and personal. It keeps your cards, tickets and ride photos in one place, so that you always have them with you in the park.',
      'You must be 15 to open an account. Younger children can have their cards on a grown-up’s account.',
    ),
    article(
      'What we keep',
      'We keep your name, your email address and what you enter yourself. Purchases are kept for as long as bookkeeping law requires.',
      'We never sell your data, and you can see, correct and delete it in the app.',
    ),
    article(
      'Your cards and tickets',
      'A season card is valid only for the person it was issued to. If you lose your phone, log in on a new one and find your cards and tickets again.',
      'Show the code at the entrance with the screen at full brightness. Our staff may ask for photo identification.',
    ),
    article(
      'When something goes wrong',
      'Write to hej@velora.test or visit Information by the main entrance. We answer within two working days.',
      'If we can’t agree, you can turn to the consumer complaints board.',
    ),
    article(
      'If you want to stop',
      'You can delete the account at any time under your details. Cards you have bought still work in the park with the printed card.',
    ),
    article(
      'Changes',
      'If we change these terms, we ask you again the next time you log in. They apply from the day you say yes.',
    ),
  ].join(''),
};

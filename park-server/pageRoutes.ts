import { html, json } from './answers';
import { CLOSED_DAYS } from './content/frontPage';
import { events } from './content/programme';
import type { ParkCall } from './createPark';
import { parkDay, parkTime, readServerDate } from './parkTime';
import type { Both, Language } from './parkTypes';
import type { Route } from './routes';
import { danishLabels } from './texts/danishLabels';
import { englishLabels } from './texts/englishLabels';
import { timeText } from './wording';

const texts: Record<string, { title: Both; body: Both }> = {
  practical: {
    title: { da: 'Praktisk information', en: 'Practical information' },
    body: {
      da: '<h3>Åbningstider</h3><table><tr><td>Alle dage</td><td>10.00–22.30</td></tr><tr><td>Sidste tur</td><td>22.15</td></tr><tr><td>Billetter til i dag</td><td>indtil 21.00</td></tr></table><p>Parken er lukket {closed}.</p><h3>Sådan kommer du hertil</h3><p>Toget stopper ved hovedindgangen. Cykler står i tørvejr ved Skovporten.</p><h3>Kørestole og barnevogne</h3><p>Lån en kørestol gratis i Informationen. Alle stier har fast bund.</p>',
      en: '<h3>Opening hours</h3><table><tr><td>Every day</td><td>10 am–10.30 pm</td></tr><tr><td>Last ride</td><td>10.15 pm</td></tr><tr><td>Tickets for today</td><td>until 9 pm</td></tr></table><p>The park is closed on {closed}.</p><h3>How to get here</h3><p>The train stops at the main entrance. Bicycles stay dry at Wood Gate.</p><h3>Wheelchairs and prams</h3><p>Borrow a wheelchair for free at Information. All paths are firm.</p>',
    },
  },
  groups: {
    title: { da: 'Grupper', en: 'Groups' },
    body: {
      da: '<p>Er I mindst 20, koster entréen 120 kr. for voksne. Børn betaler den sædvanlige pris.</p><h3>Mad til alle</h3><p>Vi dækker gerne et langbord, når I kommer. Sig til senest en uge før.</p><h3>Sådan bestiller I</h3><p>Skriv til <a href="mailto:hej@velora.test">hej@velora.test</a>, hvor mange I er, og hvornår I kommer.</p>',
      en: '<p>With 20 people or more, entry is DKK 120 for adults. Children pay the usual price.</p><h3>Food for everyone</h3><p>We’re happy to lay a long table for you. Please tell us a week ahead.</p><h3>How to book</h3><p>Write to <a href="mailto:hej@velora.test">hej@velora.test</a> and tell us how many you are and when you’re coming.</p>',
    },
  },
  terms: {
    title: { da: 'Handelsbetingelser', en: 'Terms of sale' },
    body: { da: danishLabels.ShopTermsAndConditions, en: englishLabels.ShopTermsAndConditions },
  },
  offer: {
    title: { da: 'Et tilbud til dig', en: 'An offer for you' },
    body: {
      da: '<p>Køb et nyt årskort på abonnement, før det gamle stopper, så er den første måned gratis.</p><p>Skriv dit kortnummer til <a href="mailto:hej@velora.test">hej@velora.test</a>, når du har købt det.</p>',
      en: '<p>Buy a new season card on subscription before the old one ends, and the first month is free.</p><p>Once you have it, send your card number to <a href="mailto:hej@velora.test">hej@velora.test</a>.</p>',
    },
  },
  'business-club': {
    title: { da: 'Erhvervsklubben', en: 'The business club' },
    body: {
      da: '<p>Vis dit kort ved indgangen. Klubben passer på kortene for medlemmernes firmaer.</p><p>Nyt kort? Skriv til <a href="mailto:hej@velora.test">hej@velora.test</a>.</p>',
      en: '<p>Show your card at the gate. The club looks after the cards of its members’ companies.</p><p>Need a new card? Write to <a href="mailto:hej@velora.test">hej@velora.test</a>.</p>',
    },
  },
  seats: {
    title: { da: 'De bedste pladser', en: 'The best seats' },
    body: {
      da: '<p>De tre forreste rækker foran Søscenen er jeres, til alle andre kan vælge.</p><p>Skriv til <a href="mailto:hej@velora.test">hej@velora.test</a>, hvor mange I er, så holder vi pladserne.</p>',
      en: '<p>The first three rows at the Lake Stage are yours until everybody else may choose.</p><p>Write to <a href="mailto:hej@velora.test">hej@velora.test</a> and tell us how many you are, and we keep the seats for you.</p>',
    },
  },
  privacy: {
    title: { da: 'Persondatapolitik', en: 'Privacy policy' },
    body: {
      da: '<p>Vi gemmer kun det, vi skal bruge for at lukke dig ind, sende dine billetter og svare, når du skriver.</p><p>Du kan altid se, rette og slette dine oplysninger i appen.</p>',
      en: '<p>We keep only what we need to let you in, send your tickets and answer when you write.</p><p>You can always see, correct and delete your data in the app.</p>',
    },
  },
};

const style = `body{margin:0;background:#f6f6f6;color:#272727;font:17px/1.5 Georgia,serif}
header{background:#14241c;color:#dcd6bc;padding:28px 24px;font-size:26px}
main{max-width:640px;margin:auto;padding:12px 24px 60px}h3{color:#89744f;margin-bottom:0}
a{color:#89744f}code{font-size:14px}td,th{text-align:left;padding:6px 14px 6px 0;vertical-align:top}`;

export const webPage = (title: string, body: string, language = 'en') =>
  html(`<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title} · Velora</title>
<style>${style}</style><header>${title}</header><main>${body}</main></html>`);

/** The targets of the park's short links, by the last part of their path. */
const shortLinks: Record<string, string> = {
  kort: '/mit-velora',
  fordele: '/alt-om-revurozava/velora-zul',
  praktisk: '/pages/practical',
};

function closedDays(now: number, language: Language) {
  const format = { weekday: 'long', day: 'numeric', month: 'long' } as const;
  const days = CLOSED_DAYS.map((ahead) =>
    timeText(parkTime(parkDay(now, ahead)), language, format),
  );
  return days.join({ da: ' og ', en: ' and ' }[language]);
}

/** Every event with its next show, the earliest first. */
function programme(now: number, language: Language) {
  const format = { dateStyle: 'full', timeStyle: 'short' } as const;
  const rows = events({ language, now }).flatMap(({ IntroductionHeadline, ShowTimes }) => {
    const shows = (ShowTimes ?? [])
      .map((show) =>
        [show?.EventTimeStart, show?.EventTimeEnd].map((at) => readServerDate(at ?? '')),
      )
      .filter(([, end = 0]) => end >= now);
    if (!shows.length) return [];
    const start = Math.min(...shows.map(([first = 0]) => first));
    const when =
      start <= now ? { da: 'Lige nu', en: 'On now' }[language] : timeText(start, language, format);
    return { start, text: `<h3>${IntroductionHeadline}</h3><p>${when}</p>` };
  });
  rows.sort((one, other) => one.start - other.start);
  return webPage(
    { da: 'Hele programmet', en: 'The whole programme' }[language],
    rows.map(({ text }) => text).join(''),
    language,
  );
}

/** The language in which the caller reads the web site. */
export const siteLanguage = ({ query, headers }: ParkCall): Language =>
  (query.get('language') ?? headers['accept-language'] ?? 'da').startsWith('da') ? 'da' : 'en';

/** Pages of the park's web site, and its short links. */
export const pageRoutes: Record<string, Route> = {
  'GET /pages/programme': (call) => programme(call.park.now(), siteLanguage(call)),
  'GET /pages/': (call) => {
    const page = texts[call.path.split('/').at(-1) ?? ''];
    const language = siteLanguage(call);
    if (!page) return html('Not found', 404);
    const body = page.body[language].replace('{closed}', closedDays(call.park.now(), language));
    return webPage(page.title[language], body, language);
  },
  'GET /links/resolve': ({ query, origin }) => {
    const name = (query.get('url') ?? '').split(/[?#]/)[0]?.split('/').at(-1) ?? '';
    const target = Object.hasOwn(shortLinks, name) ? shortLinks[name] : undefined;
    return target ? json({ url: origin + target }) : json({ errorMessage: 'Unknown link' }, 404);
  },
};

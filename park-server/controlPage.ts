import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { html } from './answers';
import type { Park } from './createPark';
import type { Mood } from './moods';

type Choice = { title: string; about: string; moods: Mood[] };

/** The buttons of the page. Each replaces all moods. */
const choices: Choice[] = [
  { title: 'All is well', about: 'The park answers at once.', moods: [] },
  {
    title: 'Slow answers',
    about: 'Every answer takes 3 seconds.',
    moods: [{ path: '*', delay: 3000 }],
  },
  {
    title: 'No connection',
    about: 'The app cannot reach the park.',
    moods: [{ path: '*', drop: true }],
  },
  {
    title: 'Server errors',
    about: 'Every request fails with error 500.',
    moods: [{ path: '*', status: 500 }],
  },
  {
    title: 'Careless data',
    about: 'In some lists, texts and pictures are missing.',
    moods: [{ path: '*', careless: true }],
  },
  {
    title: 'The login ends',
    about: 'Once, when the app next asks about the member.',
    moods: [{ path: 'MitVelora/AccountApp', status: 403, times: 2 }],
  },
  {
    title: 'Payments stay open',
    about: 'You pay, but the park’s answers about it are lost.',
    moods: [{ path: 'PlaceOrder', lose: true }],
  },
  {
    title: 'Tickets arrive late',
    about: 'A minute after the purchase.',
    moods: [{ path: 'arrival', delay: 60_000 }],
  },
];

const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.codePointAt(0)};`);

const readText = (path: string) => readFileSync(join(__dirname, path), 'utf8');

/** The test accounts and their password, as the README lists them. */
function readAccounts() {
  const [, section = ''] = readText('README.md').split('## Members');
  const [, password = ''] = /password `(.+?)`/.exec(section) ?? [];
  const rows = [...section.matchAll(/^\| (\S+@\S+|\w+, no e-mail) +\| (.+?) +\|$/gm)];
  return { password, accounts: rows.map(([, email = '', about = '']) => ({ email, about })) };
}

const accountRow = ({ email, about }: { email: string; about: string }) =>
  `<tr><th><b>${escape(email)}</b></th><td>${escape(about)}</td></tr>`;

const time = new Intl.DateTimeFormat('en-GB', { timeStyle: 'short' });

const mailList = (park: Park) =>
  park.mails
    .all()
    .map(
      ({ to, subject, link, sentAt }) =>
        `<li><a href="${escape(link)}" target="_blank">${escape(subject)}</a><small>${time.format(sentAt)} to ${escape(to)}</small></li>`,
    )
    .join('');

function moodButtons(current: Mood[]) {
  const text = JSON.stringify(current);
  const buttons = choices.map(({ title, about, moods }) => {
    const choice = JSON.stringify(moods);
    return `<button data-moods="${escape(choice)}" aria-pressed="${choice === text}"><b>${title}</b>${about}</button>`;
  });
  const isKnown = choices.some(({ moods }) => JSON.stringify(moods) === text);
  return (
    `<div class="moods">${buttons.join('')}</div>` +
    (isKnown ? '' : `<p>Set by hand: <code>${escape(text)}</code></p>`)
  );
}

const style = `*{box-sizing:border-box}
body{margin:0;background:#f7f5ec;color:#272727;font:16px/1.45 Georgia,serif}
header{display:flex;flex-wrap:wrap;align-items:center;gap:12px 32px;padding:22px max(20px,50vw - 600px);background:#1b2b27;color:#dcd6bc}
header svg{width:132px;height:42px}header div{flex:1 1 300px}
header>a{padding:10px 22px;border-radius:22px;background:#ad9260;color:#fff;text-decoration:none}
main{display:grid;grid-template-columns:repeat(auto-fit,minmax(min(100%,460px),1fr));gap:20px;max-width:1240px;margin:auto;padding:20px}
section{padding:20px 24px;border-radius:16px;background:#fff;box-shadow:0 1px 4px #1b2b2722}
section:first-child{grid-row:span 2}
nav{display:none;gap:20px}nav a{color:#fff}
h1{margin:0;font-size:20px;color:#fff}h2{margin:0 0 4px;font-size:22px}p{margin:0 0 12px;color:#5d5a55}
table{width:100%;border-collapse:collapse}th,td{padding:9px 0;border-top:1px solid #ad926033;text-align:left;vertical-align:top;font-weight:400}
th{padding-right:18px;white-space:nowrap}th b,code{user-select:all;font:14px/1.6 ui-monospace,monospace;color:#7a6238}
.moods{display:grid;grid-template-columns:1fr 1fr;gap:10px}
button{display:grid;align-content:start;padding:10px 14px;border:1px solid #ad926066;border-radius:12px;background:none;color:#5d5a55;font:14px/1.35 Georgia,serif;text-align:left;cursor:pointer}
button b{font-size:16px;color:#272727}button:hover{border-color:#1b2b27}
[aria-pressed=true],[aria-pressed=true] b{border-color:#1b2b27;background:#1b2b27;color:#fff}
.moods+p{margin:12px 0 0;overflow-wrap:anywhere}
ul{max-height:260px;margin:0;padding:0;overflow:auto;list-style:none}li{padding:9px 0;border-top:1px solid #ad926033}
li a{color:#7a6238}small{display:block;color:#5d5a55}
@media(max-width:960px){nav{display:flex}}
@media(max-width:560px){th,td{display:block;padding-right:0}th{padding-bottom:0}td{padding-top:0;border:0}section{padding:18px}}`;

/** The buttons use the same address as a developer would. Mails sent meanwhile appear on return. */
const script = `for (const button of document.querySelectorAll('button')) button.onclick = async () => {
  await fetch('/park/moods', { method: 'POST', body: '{"clear":true,"moods":' + button.dataset.moods + '}' });
  location.reload();
};
document.onvisibilitychange = () => document.hidden || location.reload();`;

/** For people who try the app: the accounts, the mails, and buttons that make the park fail. */
export function controlPage(park: Park) {
  const { password, accounts } = readAccounts();
  const mails = mailList(park);
  return html(`<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>The park behind the app · Velora</title>
<style>${style}</style>
<header>${readText('../pictures/logo.svg')}<div><h1>The park behind the app</h1>See who can log in, read the mails, and make something fail.</div>
<a href="/" target="_blank">Open the app</a>
<nav><a href="#accounts">Log in as …</a><a href="#moods">Make it fail</a><a href="#mails">Mails</a></nav></header>
<main><section id="accounts"><h2>Log in as …</h2><p>The password is <code>${escape(password)}</code></p>
<table>${accounts.map(accountRow).join('')}</table></section>
<section id="moods"><h2>Make something fail</h2><p>Press a button. You notice it when the app asks the park: log in, buy something, or change the language under More.</p>${moodButtons(park.moods.all())}</section>
<section id="mails"><h2>Mails</h2>${mails ? `<ul>${mails}</ul>` : '<p>None yet. They are not really sent, but appear here: sign up in the app, or ask for a new password.</p>'}</section></main>
<script>${script}</script></html>`);
}

import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { recordedCalls } from '@/platform/recordedCalls';

import { adjustFontValues, getExtraVerticalPadding } from './fontSpace';
import { cutTitle } from './iconFontGlyphs';
import { ParsedTextHtml } from './ParsedTextHtml';

test.each([
  [14, 17, 4.55, 2.95],
  [40, 40, 19, 11],
  [24, 32, 7.2, 4.8],
  [22, 10, 18.85, 9.65],
])('a text of %d on lines of %d gets %d above and %d below', (size, line, top, bottom) => {
  const extra = getExtraVerticalPadding('', line, size);
  expect(extra.top).toBeCloseTo(top);
  expect(extra.bottom).toBeCloseTo(bottom);
});

test.each([
  ['the last size counts', [{ fontSize: 14, lineHeight: 17 }, { fontSize: 20 }], 20, 17, 18],
  ['0 counts as not given', [{ fontSize: 14, lineHeight: 17 }, { fontSize: 0 }], 14, 17, 7.5],
  ['a padding is kept', [{ fontSize: 14, lineHeight: 17, paddingTop: 6 }], 14, 17, 13.5],
  ['without a size it is 12', [], 12, 14.4, 6.6],
])('the space around letters: %s', (_, styles, fontSize, lineHeight, room) => {
  const style = adjustFontValues(styles);
  expect(style.fontSize).toBe(fontSize);
  expect(style.lineHeight).toBeCloseTo(lineHeight);
  const { paddingTop, paddingBottom, borderBottomWidth } = style;
  const given = [paddingTop, paddingBottom, borderBottomWidth].map(Number);
  expect(given.reduce((sum, space) => sum + space)).toBeCloseTo(room);
});

test.each([
  ['Karrusel {placeholder.and} is', ['Karrusel ', '&', ' ', 'is'], 'da'],
  ['{placeholder.from}{placeholder.or}{placeholder.from}', ['from', 'or', 'from'], 'en'],
  ['Hej {placeholder.name}', ['Hej ', '{placeholder.name}'], 'da'],
] as const)('the title %j is cut into %j', (title, pieces, language) => {
  const parts = cutTitle(title, language).map(({ glyph, words }) => glyph ?? words);
  expect(parts.filter(Boolean)).toEqual(pieces);
});

const pdf = '/-/media/files/pdf/kort.pdf';

test.each([
  ['about:blank', {}],
  ['file:///etc/passwd', {}],
  ['app:502', { raw: 'app:502', linkPressed: 'app:502' }],
  ['about:///priser', { raw: 'http://localhost/priser', linkPressed: 'about:///priser' }],
  [`about://${pdf}`, { outside: `http://localhost${pdf}` }],
  [pdf, { outside: `http://localhost${pdf}` }],
  ['media/menu.pdf?v=2', { outside: 'http://localhost/media/menu.pdf?v=2' }],
  ['priser#born', { raw: 'http://localhost/priser#born', linkPressed: 'priser#born' }],
  [`javascript:alert(1)//${pdf}`, {}],
  ['app:kept', { linkPressed: 'app:kept' }],
  ['www.velora.example', { raw: 'https://www.velora.example', linkPressed: 'www.velora.example' }],
])('a tap on a link to %s results in %j', async (href, expected) => {
  jest.spyOn(globalThis, 'open').mockImplementation();
  const app = createTestApp();
  const linkPressed = jest.fn();
  app.render(
    <ParsedTextHtml
      interceptLink={(address) => address === 'app:kept'}
      onLinkPress={linkPressed}
      text={`<p>Se <a href="${href}">her</a></p>`}
    />,
  );
  await act(async () => void fireEvent.click(screen.getByRole('link', { name: 'her' })));
  const request = app.actions.find(({ type }) => type === 'RAW_LINK_REQUEST');
  const outside = recordedCalls.find(({ name }) => name === 'urlOpener.open');
  expect({
    raw: (request as { url?: string } | undefined)?.url,
    outside: request ? undefined : outside?.args[0],
    linkPressed: linkPressed.mock.lastCall?.[0],
  }).toEqual({ raw: undefined, outside: undefined, linkPressed: undefined, ...expected });
});

test('HTML shows its text but runs no scripts, even with missing closing tags', () => {
  const { container } = createTestApp().render(
    <ParsedTextHtml
      text={`<h2>Åbent &amp; varmt</h2><script>alert('a')</script><p onclick="alert('b')">Kom <b>ind
        <i>nu</i></p><p>2 m<sup>2</sup></p><style>p{}</style><ul><li>Is<li>Kaffe</ul><iframe src="x">nej</iframe>
        3 < 4 <img src=x onerror="alert('c')"><script>alert('d')`}
    />,
  );
  expect(container.textContent).toBe('Åbent & varmtKom ind nu2 m²•Is•Kaffe3 < 4 ');
  expect(container.querySelector('script, style, iframe, [onclick], [onerror]')).toBeNull();
});

test('text from a word processor shows none of its code', () => {
  const { container } = createTestApp().render(
    <ParsedTextHtml
      text={`<?xml:namespace prefix = o ns = "urn:schemas:office" /><p class="Normal">
        <![if !supportLists]>· <![endif]>Sø<o:p></o:p></p><xml><w:View>Normal</w:View></xml><!--[if gte 9]>
        <xml><w:Zoom>0</w:Zoom></xml><![endif]--><p>3 < 4<o:p>&nbsp;</o:p></p>`}
    />,
  );
  expect(container.textContent.trim()).toBe('· Sø3 < 4');
});

test('a tap on a picture follows its link', async () => {
  const app = createTestApp();
  app.render(
    <ParsedTextHtml text={`<p><a href="app:502"><img src="/kort.png" alt="Årskort"></a></p>`} />,
  );
  await act(async () => void fireEvent.click(screen.getByRole('link', { name: 'Årskort' })));
  expect(app.actions).toContainEqual(expect.objectContaining({ url: 'app:502' }));
});

test('table cells have gaps, and pictures have the size and alignment from the HTML', () => {
  const { container } = createTestApp().render(
    <ParsedTextHtml
      text={`<table><tr><th>Tid</th><th>Pris</th></tr><tr><td>10-12</td> <td>95 kr</td></tr></table>
        <p style="text-align: center">Midt <img src="/ikon.png" width="60" height="40" alt="Ikon"></p>`}
    />,
  );
  const cells = ['Tid', 'Pris', '10-12', '95 kr'].map((text) => screen.getByText(text));
  expect(new Set(cells.map((cell) => cell.parentElement)).size).toBe(cells.length);
  expect(getComputedStyle(screen.getByText('Midt')).textAlign).toBe('center');
  const picture = container.querySelector<HTMLElement>('[style*="60px"]');
  expect(picture?.style.alignSelf).toBe('center');
});

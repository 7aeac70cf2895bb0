import { danishLabels } from '../../../park-server/texts/danishLabels';
import { englishLabels } from '../../../park-server/texts/englishLabels';

import { danishTexts } from './danishTexts';
import { englishTexts } from './englishTexts';

const danish: Record<string, string> = { ...danishTexts, ...danishLabels };
const english: Record<string, string> = { ...englishTexts, ...englishLabels };
const ids = Object.keys(danish);

const placeholders = (text = '') => (text.match(/\{[^}]*\}/g) ?? []).sort().join(' ');
const count = (text: string, part: RegExp) => text.match(part)?.length ?? 0;
const hasOpenTag = (text: string) => count(text, /<\w/g) !== count(text, /<\//g);

test('both languages use the same placeholders', () => {
  expect(ids.filter((id) => placeholders(danish[id]) !== placeholders(english[id]))).toEqual([]);
});

test.each([
  ['Danish', danish],
  ['English', english],
])('no %s text is missing or has an unclosed tag', (_, texts) => {
  const emptyOnPurpose =
    /^START_PAGE_SHORTCUT_\w+_TEXT$|^ALARM_\w+_NOT_SET$|^PaymentPurchaseSubtitle$/;
  const broken = ids.filter((id) => !texts[id]?.trim() || hasOpenTag(texts[id]));
  expect(broken.filter((id) => !emptyOnPurpose.test(id))).toEqual([]);
});

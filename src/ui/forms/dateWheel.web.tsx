import { useState } from 'react';

import { colors } from '@/ui/theme/colors';

import type { DateWheel as Type } from './dateWheel.types';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** A day such as "2002-08-31", in the browser's time zone. */
const dayText = (date: Date) =>
  [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');

const box = { position: 'relative', width: '100%', marginTop: 10 } as const;
const field = {
  boxSizing: 'border-box',
  width: '100%',
  height: 56,
  padding: '16px 20px 4px',
  border: `1px solid ${colors.context.brdGrey}`,
  borderRadius: 100,
  background: colors.identity.white,
  color: colors.identity.shopButtonGrey,
  font: '17px Georgia',
} as const;
const label = {
  position: 'absolute',
  top: 6,
  left: 21,
  color: colors.context.fieldLabel,
  font: '9px/12px Georgia',
} as const;

/** The browser's own date field, styled like the other fields. */
export const DateWheel: Type = ({ date, latest, locale, name, error, onChange }) => {
  const shown = dayText(date);
  const [text, setText] = useState(shown);
  const [given, setGiven] = useState(shown);
  if (shown !== given) {
    setGiven(shown);
    setText(shown);
  }
  return (
    <label style={box}>
      <span style={label}>{name}</span>
      <input
        type="date"
        aria-invalid={error}
        lang={locale.slice(0, 2)}
        max={dayText(latest)}
        value={text}
        style={error ? { ...field, borderColor: colors.identity.badRed } : field}
        onChange={({ target }) => {
          setText(target.value);
          // Do not report a year that is still being typed.
          const chosen = new Date(`${target.value}T11:00`);
          if (chosen.getFullYear() >= 1900 && chosen <= latest) onChange(chosen);
        }}
      />
    </label>
  );
};

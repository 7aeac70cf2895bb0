import type { InputWire } from '../../src/server/forms/inputWire';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';

/** The app's numbers for the kinds of field. */
const TEXT = 0;
const DROPDOWN = 3;
const DATE = 7;

/** The rule for new passwords: at least 8 characters with a letter and a digit. */
export const PASSWORD_PATTERN = '^(?=.*[A-Za-zÆØÅæøå])(?=.*[0-9]).{8,}$';

type InputRow = Partial<Omit<InputWire, 'Options'>> & {
  /** Also the `InputId`, unless the row has another one. */
  name: string;
  label: Both;
  /** The placeholder of the empty field. Without it the label is used. */
  example?: Both;
  missing: Both;
  wrong?: Both;
  options?: readonly (readonly [value: string, title: Both])[];
};

const passwordRule = {
  da: 'Mindst 8 tegn med både bogstaver og tal',
  en: 'At least 8 characters with both letters and digits',
};

const address = { da: 'navn@eksempel.dk', en: 'name@example.com' };
const length = { da: 'Mindst 8 tegn', en: 'At least 8 characters' };

const countries = [
  ['DK', { da: 'Danmark', en: 'Denmark' }],
  ['SE', { da: 'Sverige', en: 'Sweden' }],
  ['NO', { da: 'Norge', en: 'Norway' }],
  ['DE', { da: 'Tyskland', en: 'Germany' }],
  ['GB', { da: 'Storbritannien', en: 'United Kingdom' }],
  ['NL', { da: 'Holland', en: 'Netherlands' }],
  ['US', { da: 'USA', en: 'United States' }],
  ['XX', { da: 'Et andet land', en: 'Another country' }],
] as const;

const rows: readonly InputRow[] = [
  {
    name: 'FirstName',
    label: { da: 'Fornavn', en: 'First name' },
    example: { da: 'Anna', en: 'Anna' },
    missing: { da: 'Skriv fornavnet', en: 'Enter the first name' },
    MaxLength: 50,
  },
  {
    name: 'LastName',
    label: { da: 'Efternavn', en: 'Last name' },
    example: { da: 'Holm', en: 'Holm' },
    missing: { da: 'Skriv efternavnet', en: 'Enter the last name' },
    MaxLength: 50,
  },
  {
    name: 'Email',
    label: { da: 'E-mail', en: 'Email' },
    example: address,
    missing: { da: 'Skriv din e-mail', en: 'Enter your email address' },
    wrong: {
      da: 'Tjek, om e-mailen er skrevet rigtigt',
      en: 'Check the spelling of your email address',
    },
    IsEmail: true,
    MaxLength: 100,
  },
  {
    name: 'RepeatEmail',
    label: { da: 'E-mail igen', en: 'Email address again' },
    example: address,
    missing: { da: 'Skriv e-mailen igen', en: 'Enter the email address again' },
    wrong: {
      da: 'Tjek, om e-mailen er skrevet rigtigt',
      en: 'Check the spelling of the email address',
    },
    IsEmail: true,
    MaxLength: 100,
  },
  {
    name: 'Phone',
    label: { da: 'Telefon', en: 'Phone' },
    missing: { da: 'Skriv dit telefonnummer', en: 'Enter your phone number' },
    wrong: { da: 'Brug kun tal, mellemrum og +', en: 'Use only digits, spaces and +' },
    IsPhone: true,
    RegExClient: '^[+0-9 ]{8,20}$',
    MaxLength: 20,
  },
  {
    name: 'Address',
    label: { da: 'Vej og nummer', en: 'Street and number' },
    missing: { da: 'Skriv din adresse', en: 'Enter your address' },
    MaxLength: 100,
  },
  {
    name: 'Address2',
    label: { da: 'Etage eller c/o', en: 'Floor or c/o' },
    missing: { da: 'Skriv din etage', en: 'Enter your floor' },
    MaxLength: 100,
  },
  {
    name: 'ZipCode',
    label: { da: 'Postnummer', en: 'Postcode' },
    missing: { da: 'Skriv postnummeret', en: 'Enter the postcode' },
    MaxLength: 10,
    // The editors have filled in only the message for a wrong text.
    RequiredErrorMessage: '',
    ErrorMessage: '',
  },
  {
    name: 'City',
    label: { da: 'By', en: 'City' },
    missing: { da: 'Skriv din by', en: 'Enter your city' },
    MaxLength: 50,
  },
  {
    name: 'Country',
    label: { da: 'Land', en: 'Country' },
    missing: { da: 'Vælg dit land', en: 'Choose your country' },
    InputType: DROPDOWN,
    options: countries,
  },
  {
    name: 'Birthday',
    label: { da: 'Fødselsdag', en: 'Birthday' },
    missing: { da: 'Vælg fødselsdagen', en: 'Choose the birthday' },
    InputType: DATE,
    DefaultDateValues: { Year: 1990, Month: 6, Day: 15 },
  },
  {
    name: 'Password',
    label: { da: 'Adgangskode', en: 'Password' },
    missing: { da: 'Skriv din adgangskode', en: 'Enter your password' },
    IsPassword: true,
  },
  {
    name: 'PasswordOfNewAccount',
    InputId: 'Password',
    label: { da: 'Vælg en adgangskode', en: 'Choose a password' },
    example: length,
    missing: { da: 'Vælg en adgangskode', en: 'Choose a password' },
    wrong: passwordRule,
    IsPassword: true,
    MinLength: 8,
    RegExClient: PASSWORD_PATTERN,
  },
  {
    name: 'NewPassword',
    label: { da: 'Ny adgangskode', en: 'New password' },
    example: length,
    missing: { da: 'Vælg en ny adgangskode', en: 'Choose a new password' },
    wrong: passwordRule,
    IsPassword: true,
    MinLength: 8,
    RegExClient: PASSWORD_PATTERN,
  },
  {
    name: 'VisualId',
    label: { da: 'Kortnummer', en: 'Card number' },
    missing: { da: 'Skriv nummeret fra dit kort', en: 'Enter the number on your card' },
    MaxLength: 20,
  },
];

const tooLong = { da: 'Højst {n} tegn', en: 'At most {n} characters' };
const show = { da: 'Vis', en: 'Show' };
const hide = { da: 'Skjul', en: 'Hide' };

/** The fields of all forms, with their rules and error messages. */
export const inputs = ({ language }: Asked): InputWire[] =>
  rows.map(({ name, label, example = label, missing, wrong = missing, options, ...rules }) => ({
    Id: contentId(`input-${name}`),
    InputId: name,
    InputType: TEXT,
    IsEmail: false,
    IsPassword: false,
    IsEanNumber: false,
    IsPhone: false,
    MinLength: 0,
    MaxLength: 0,
    RegExClient: '',
    Label: label[language],
    PlaceHolder: example[language],
    RequiredErrorMessage: missing[language],
    ErrorMessage: wrong[language],
    RegExError: wrong[language],
    MinLengthErrorMessage: wrong[language],
    MaxLengthErrorMessage: tooLong[language].replace('{n}', String(rules.MaxLength)),
    PasswordShowLabel: show[language],
    PasswordHideLabel: hide[language],
    Options: (options ?? []).map(([Value, title]) => ({
      Value,
      Title: title[language],
      ImageUrl: '',
    })),
    ...rules,
  }));

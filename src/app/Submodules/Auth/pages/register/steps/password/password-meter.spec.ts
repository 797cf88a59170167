import { judge } from './password-meter';

it.each([
  ['nothing yet', '', 'Clave26*', undefined, undefined, false],
  ['too short', 'Clav26*', '', 'WEAK', undefined, false],
  ['no capital', 'clave26*', '', 'WEAK', undefined, false],
  ['no small letter', 'CLAVE26*', '', 'WEAK', undefined, false],
  ['no digit', 'Clavesss*', '', 'WEAK', undefined, false],
  ['no special character', 'Clave2026', '', 'WEAK', undefined, false],
  ['a letter of another alphabet', 'Señal2026*', 'Señal2026*', 'INVALID', undefined, true],
  ['a forbidden character in a short one', 'añ', '', 'INVALID', undefined, false],
  ['eight characters', 'Clave26*', '', 'FAIR', undefined, true],
  ['ten, with a line as the special one', 'Clave2026_', 'Clave2026', 'FAIR', 'DIFFERENT', true],
  ['eleven', 'Clave2026**', 'Clave2026**', 'STRONG', 'SAME', true],
  ['the repetition goes on', 'Clave2026*', 'Clave2026**', 'FAIR', 'DIFFERENT', true],
  ['every special character', 'Aa1^$*.[]{}()?"!', '', 'STRONG', undefined, true],
  ['the other ones', "Aa1@#%&/\\,><':;|", '', 'STRONG', undefined, true],
  ['the last ones', 'Aa1_~`=+-', '', 'FAIR', undefined, true],
])('%s', (_name, password, repetition, label, second, isConfirmable) => {
  const state = judge(password, repetition);
  expect([state.password?.label, state.confirmation?.label, state.isConfirmable]).toEqual([
    label,
    second,
    isConfirmable,
  ]);
  expect(state.isAccepted).toBe(second === 'SAME');
});

/*
 * Checks how addresses are stripped of their versions, and which kind of answer an address gets: a
 * file, a drawn picture or nothing.
 */
import { expect, it } from 'vitest';
import { findResource, withoutVersions } from './resources';

it.each([
  ['7/resource/assets/image/bg_19_7.png', 'resource/assets/image/bg.png'],
  ['7/ui_cj_0_999999_7', 'ui_cj_0'],
  ['12/resource/a_1/b_2_19_12.json', 'resource/a_1/b_2.json'],
  ['resource/assets/image/bg_19_7.png', 'resource/assets/image/bg_19_7.png'],
])('finds the file behind the versioned address %s', (address, file) => {
  expect(withoutVersions(address)).toBe(file);
});

// Names such as "valueOf" and "__proto__" exist on every plain object, so a careless lookup in a
// table would find a function or a prototype instead of no row.
it.each(['image/skill/valueOf', 'image/skill/__proto__', 'image/item_single/constructor', 'ui_zd_bosstx_9'])(
  'draws something for any name: %s',
  (name) => {
    expect(findResource(`resource/assets/${name}.png`)?.body).toContain('<svg');
  },
);

it('answers files, pictures, and nothing for what is neither', () => {
  const typeOf = (path: string) => findResource(path)?.type;
  expect(typeOf('resource/default.res.json')).toBe('application/json');
  expect(typeOf('3/resource/assets/image/skill/1_19_3.png')).toBe('image/svg+xml');
  expect(typeOf('resource/assets/unknown.zip')).toBeUndefined();
});

import { expect, it } from 'vitest';
import { readSettings } from './settings';

it('reads what is set', () => {
  expect(readSettings({ PORT: '0', MASTERS: 'gm, she', GAME_SERVER: 'far:81', RESOURCE_VERSION: '7' })).toMatchObject({
    port: 0,
    masters: ['gm', 'she'],
    gameServer: 'far:81',
    resourceVersion: 7,
  });
});

it.each([
  ['PORT', 'abc'],
  ['PORT', '70000'],
  ['RESOURCE_VERSION', '1.5'],
  ['GAME_SERVER', 'http://far'],
])('says that %s cannot be %s', (name, value) => {
  expect(() => readSettings({ [name]: value })).toThrow(`${name} must be`);
});

/*
 * Checks how `CrossGuildCityItem` turns a guild's data into pictures, marks and texts, first with
 * the defaults and then with a war going on.
 */
import { expect, test } from 'vitest';
import { startUi } from '../../ui/testing';
import { CrossGuildInfo } from './CrossGuildInfo';
import { CrossGuildCityItem } from './ui/CrossGuildCityItem';

test('a city shows how far its war has come', () => {
  startUi();
  const city = new CrossGuildCityItem();
  const show = (changes: Partial<CrossGuildInfo>) => {
    city.data = Object.assign(new CrossGuildInfo(), changes);
    const marks = [city.s1, city.s2, city.s3, city.tstate].map(({ visible }) => visible);
    return [city.stateImg.source, marks, city.tpower.text, city.tscore.text];
  };
  // The defaults have state 3, so all three stars show, and no war, so `tstate` is hidden.
  expect(show({})).toEqual(['xxx3', [true, true, true, false], '战力：0', '积分：0']);
  expect(show({ state: 1, isWaring: true, power: 70, score: 5 })).toEqual([
    'xxx1',
    [true, false, false, true],
    '战力：70',
    '积分：5',
  ]);
});

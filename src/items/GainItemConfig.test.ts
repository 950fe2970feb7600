/*
 * Checks the name and the guidance of ways to an item against a small table, with a view manager
 * that merely records where it is led.
 */
import { expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { GainItemConfig } from './GainItemConfig';

test('leads the way to an item, where there is one', () => {
  startKernel();
  setTables({
    GainItemConfig: {
      7: {
        typeId: 2,
        gainWay: [
          ['商城', [1001]],
          ['副本', [1006, 1007]],
        ],
      },
    },
  });
  const ways: number[] = [];
  GG.ViewManager = { Guide: (id: number) => ways.push(id) } as unknown as typeof GG.ViewManager;
  expect([GainItemConfig.GetGainName(7), GainItemConfig.GetGainName(8)]).toEqual(['商城', '']);
  // Index 1 is the second way and leads to the first of its ids, 1006; a third way and a row 8 do
  // not exist.
  expect([GainItemConfig.Guide(7, 1), GainItemConfig.Guide(7, 2), GainItemConfig.Guide(8)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(ways).toEqual([1006]);
});

/*
 * Checks the pure ordering rules of the skin pages with plain objects in place of the models: star
 * slots, the strip of skins and the groups of titles.
 */
import { expect, test } from 'vitest';
import { sortSkins } from './skinOrder';
import { groupTitles } from './titleGroups';
import { starSlots } from './ui/ComStarItem';

// From 6 on, a star replaces the one five below it in its slot: 12 puts 11 and 12 over 6 and 7.
test.each([
  [0, []],
  [3, [1, 2, 3]],
  [5, [1, 2, 3, 4, 5]],
  [6, [6, 2, 3, 4, 5]],
  [10, [6, 7, 8, 9, 10]],
  [12, [11, 12, 8, 9, 10]],
])('%i stars', (level, shown) => {
  expect(starSlots(level).filter(Boolean)).toEqual(shown);
});

test('the strip shows the strongest that the player has, then the next goals', () => {
  // Skins 6 and 7 are equally strong, so the lower id decides.
  const powers: Record<number, number> = { 1: 100, 2: 200, 3: 10, 4: 50, 5: 300, 6: 70, 7: 70 };
  const skins = {
    isOwned: (skin: number) => skin < 3,
    canActivate: (skin: number) => skin === 3 || skin === 4,
    powerOf: (skin: number) => powers[skin]!,
  };
  expect(sortSkins([7, 6, 5, 4, 3, 2, 1], skins)).toEqual([2, 1, 4, 3, 6, 7, 5]);
});

test('titles stand in groups: first what waits, then what is owned', () => {
  const title = (skinid: number, type: number, show = 1) => ({ skinid, type, show, name: '', icon: '' });
  // Title 1004 is hidden, which leaves group 2 empty and so drops it. Title 1002 is owned and has
  // its item too; being owned counts.
  const titles = [title(1001, 1), title(1002, 1), title(1003, 1), title(1004, 2, 0), title(1005, 3), title(1006, 1)];
  const state = {
    isOwned: ({ skinid }: { skinid: number }) => skinid === 1002,
    hasItem: ({ skinid }: { skinid: number }) => skinid === 1003 || skinid === 1002,
  };
  const groups = groupTitles(titles, state, titles[4]);
  expect(
    groups.map(({ type, titles: own, chosen }) => [type, own.map(({ skinid }) => skinid), chosen?.skinid]),
  ).toEqual([
    [1, [1003, 1002, 1001, 1006], undefined],
    [3, [1005], 1005],
  ]);
});

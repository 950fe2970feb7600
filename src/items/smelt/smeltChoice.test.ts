import { expect, test } from 'vitest';
import { ItemType } from '../constants/itemKinds';
import { addToCells, chooseToMelt, isOffered, toCells } from './smeltChoice';

const { EQUIP, RIDE, SPECIALPARTS, ZHENFA_EQUIP, PET_TL } = ItemType;
const pieces = (first: number, count: number) => Array.from({ length: count }, (_, index) => first + index);

test.each([
  ['the cells when there is little', pieces(1, 7), pieces(1, 7), [], pieces(1, 7)],
  ['what the player added', [...pieces(1, 5), 80, 81], pieces(1, 5), [], [...pieces(1, 5), 80, 81]],
  ['nothing that has left the bag', [...pieces(1, 5), 80, 81], pieces(1, 5), [80], [...pieces(1, 5), 81]],
  ['also what found no cell', pieces(1, 20), pieces(1, 30), [], pieces(1, 30)],
  ['no more than one request takes', pieces(1, 20), pieces(1, 60), [], pieces(1, 50)],
  ['nothing of nothing', [], [], [], []],
])('melts %s', (_, shown, surplus, gone, melted) => {
  expect(chooseToMelt(toCells(shown), surplus, (piece) => !gone.includes(piece))).toEqual(melted);
});

test('pieces that are added lie behind the others, as far as there is room', () => {
  expect(addToCells(toCells(pieces(1, 5)), [80, 81, 82]).slice(4, 9)).toEqual([5, 80, 81, 82, undefined]);
  const full = addToCells(toCells(pieces(1, 19)), [80, 81]);
  expect([full.length, full[19]]).toEqual([20, 80]);
});

test.each([
  ['for growth', { nowItemType: RIDE, nowQualityType: 1 as const }, [EQUIP, RIDE, ZHENFA_EQUIP]],
  ['for rare pieces', { nowItemType: EQUIP, nowQualityType: 2 as const }, [EQUIP, RIDE]],
  ['for hidden weapons', { nowItemType: SPECIALPARTS }, [RIDE, SPECIALPARTS]],
])('the smelter %s offers its own kinds, and saddles', (_, smelter, offered) => {
  const kinds = [EQUIP, RIDE, PET_TL, SPECIALPARTS, ZHENFA_EQUIP];
  expect(kinds.filter((kind) => isOffered(kind, smelter))).toEqual(offered);
});

/*
 * Builds the handbook's tables from the shared lists of types and cards, with every attribute list
 * made by strength from a single number.
 */
import { item } from '../entries';
import { handbookCards, handbookTypes, relicOf, traveller } from '../handbook';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
/**
 * Life counts tenfold: a card of quality 4 passes 60 and gets 600 life, 60 attack and 60 defence.
 */
const strength = (value: number) => [
  { type: Life, value: 10 * value },
  { type: Attack, value },
  { type: Defence, value },
];

export const tujianSortConfig: Sample<'tujianSortConfig'> = Object.fromEntries(
  handbookTypes.map(({ id, name, opens }) => [
    id,
    { id, sortid: id, name, btn2: `ui_tj_btn_${id}`, ...(opens && { unlock: opens[0] }) },
  ]),
);

export const tujianListConfig: Sample<'tujianListConfig'> = Object.fromEntries(
  handbookCards.map((card) => [
    card.id,
    {
      id: card.id,
      type: card.type,
      name: card.name,
      pic: `fwz_${card.id}`,
      quality: card.quality,
      atter: strength(15 * card.quality),
      actreward: [item(relicOf(card), 1)],
    },
  ]),
);

const topStar = 8;
/**
 * Star 0 gives no attributes. The cost in a row leads to the next star, from 5 at star 0 to 40 at
 * star 7, so the top star has none.
 */
export const tujianLvproConfig: Sample<'tujianLvproConfig'> = Object.fromEntries(
  Array.from({ length: topStar + 1 }, (_, star) => [
    star,
    { atter: star ? strength(12 * star) : [], ...(star < topStar && { cost: [item(traveller, 5 * (star + 1))] }) },
  ]),
);

export const tujianBaseConfig: Sample<'tujianBaseConfig'> = { maxLv: [3, 4, 5, 6, 7, 8] };

const suitStars = [2, 5, 10, 16, 24];
/**
 * Every type has the same five steps, with base values of 40, 120, 240, 400 and 600.
 */
export const tujianMasterConfig: Sample<'tujianMasterConfig'> = Object.fromEntries(
  handbookTypes.map(({ id }) => [
    id,
    suitStars.map((totalStar, level) => ({ totalStar, atter: strength(20 * (level + 1) * (level + 2)) })),
  ]),
);

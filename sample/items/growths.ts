/*
 * Makes the items for skills, elixirs and direct promotion of each growth system, with ids and
 * windows from `growths`. Pills are numbered by their place in `pillStages`: the third of the ride
 * has the id 218101 + 2 = 218103, is named for stage 6 and has quality 5.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { type Growth, growths, pillStages } from '../growths';
import type { SignName } from '../pictures/kinds';
import { pictureOf, row } from './row';

/** Who is told when their number changes (`src/items/itemEvents.ts`). */
const [Ride, Weapon, Guard, Halo, Formation, ElixirOrPill] = [2, 39, 41, 44, 13, 32];

/**
 * The guards get no elixir row here, because 2145 already stands in `materials.ts` and a second
 * row would repeat its id. The red dot at the end is for the skill item; elixirs and pills share
 * `ElixirOrPill`.
 */
const own: readonly (readonly [Growth, skill: string, thing: SignName, elixir: string, redDot: number])[] = [
  [growths.ride, '御马诀', 'horse', '龙马丹', Ride],
  [growths.guard, '通灵诀', 'feather', '', Guard],
  [growths.halo, '聚光诀', 'sun-radiations', '凝光丹', Halo],
  [growths.weapon, '铸兵诀', 'sword-hilt', '神兵丹', Weapon],
  [growths.formation, '布阵诀', 'compass', '灵阵丹', Formation],
];

/** A day. */
const lastingTime = 24 * 60 * 60;

/** What the growth systems take beside the material of their steps. */
export const growthItems = own.flatMap(([growth, skill, thing, elixir, redDot]) => [
  row(growth.skill, skill, 3, `${growth.name}技能升级所需。`, {
    icon: pictureOf(thing, 3),
    RedDot: redDot,
    openwindow: growth.window,
  }),
  // The elixir of the guards is an ordinary material.
  ...(elixir
    ? [
        row(growth.elixir, elixir, 4, `永久提升${growth.name}的属性。`, {
          icon: pictureOf('pills', 4),
          RedDot: ElixirOrPill,
          openwindow: growth.window,
        }),
      ]
    : []),
  ...pillStages.map((stage, index) =>
    row(
      growth.pill + index,
      `${stage}阶${growth.name}直升丹`,
      3 + index,
      `${growth.name}直升一阶，在${stage}阶时使用最佳。`,
      {
        icon: pictureOf('pills', 3 + index),
        RedDot: ElixirOrPill,
        type: ItemType.NONE,
        openwindow: growth.window,
        invalidtime: lastingTime,
      },
    ),
  ),
]);

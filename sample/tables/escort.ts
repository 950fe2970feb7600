/*
 * Sets the rules for escorting convoys, with a row for each of five qualities and the base
 * experience by level.
 */
import { boundIngots, coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** Chooses the best convoy at once. */
export const convoyOrder = 200010;

export const EscortBaseConfig: Sample<'EscortBaseConfig'> = {
  escortnum: 3,
  robtime: 5,
  robnum: 2,
  doubletime: [
    { star: '11:00', ends: '14:00' },
    { star: '19:00', ends: '00:30' },
  ],
  refreshcost: ingots(5),
  aotucost: ingots(40),
  aotuitem: item(convoyOrder),
  completecostb: ingots(20),
};

const names = ['粗粮', '细粮', '军粮', '贡粮', '御粮'];

/**
 * Coins grow with quality, while expval starts at 1 and gains a half each time: quality 3 gives
 * 60,000 coins and an expval of 2.
 */
export const EscortAwardConfig: Sample<'EscortAwardConfig'> = Object.fromEntries(
  names.map((name, at) => {
    const quality = at + 1;
    return [
      quality,
      {
        id: quality,
        quality,
        name,
        icon: `hshl_liang${quality}`,
        flag: `hshl_qi${quality}`,
        appearance: `eff_ui_liangche${quality}`,
        reward: [coins(20_000 * quality)],
        expval: 1 + 0.5 * at,
        robreward: [coins(5000 * quality), item(200001, 2 * quality)],
        revengeaward: [coins(4000 * quality), boundIngots(5 * quality)],
      },
    ];
  }),
);

const highestLevel = 200;

/**
 * Runs from 1150 at level 1 to 31,000 at level 200; there is no row for level 0.
 */
export const EscortExpConfig: Sample<'EscortExpConfig'> = Object.fromEntries(
  Array.from({ length: highestLevel }, (_, at) => [at + 1, { Baseexp: 1000 + 150 * (at + 1) }]),
);

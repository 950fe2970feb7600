/*
 * Lists gifts whose price in ingots comes back after further sign-ins. A helper turns the terms
 * and goods of each offer into a full row, and the export numbers the rows and adds their
 * pictures.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { ingots, item } from '../entries';
import { avatarOf, idOfGeneral } from '../generals/list';
import { cardOf } from '../items/cardIds';
import { godWeapons, rideAvatar, rides } from '../looks';
import type { Sample } from '../types';

const [recruiting, elite, refining, powder] = [1001001, 1001010, 200002, 200003];
/**
 * Each supplies both the picture and the goods of its offer, so the two cannot drift apart.
 */
const [horse, weapon, general] = [rides[1]!, godWeapons[0]!, idOfGeneral('黄忠')];

/** The ingots are back after so many days on which the player signs in. */
interface Terms {
  /**
   * Charged, returned and written into the texts from this one number.
   */
  price: number;
  days: number;
  /** Sold from this day of the server and this level on. */
  day: number;
  lv: number;
}

/**
 * Price and days are filled in here, while the %s of the first text is left in place for the
 * progress.
 */
const offer = ({ price, days, day, lv }: Terms, itemtype: number, pid: string | number, ...goods: RewardEntry[]) => ({
  condes: '返还进度：登录%s天',
  condes2: `${price}元宝购买`,
  condes3: `购买后再登录${days}天，返还${price}元宝`,
  buycondition: { day, lv },
  recondition: { value: days },
  cost: [ingots(price)],
  reward: [ingots(price), ...goods],
  itemtype,
  pid,
});

/** Number, kind and level. */
const lookOfWeapon = `${String(weapon.id).padStart(4, '0')}11`;

/**
 * The kind and the picture belong together: 3 goes with a mount, 4 with a weapon, 1 with a general
 * and 0 with a plain picture name.
 */
const offers = [
  offer({ price: 100, days: 2, day: 1, lv: 20 }, 3, rideAvatar(horse.id), item(horse.item), item(powder, 10)),
  offer({ price: 300, days: 3, day: 1, lv: 30 }, 4, lookOfWeapon, item(weapon.item), item(refining, 30)),
  offer({ price: 500, days: 5, day: 3, lv: 40 }, 1, avatarOf(general), item(cardOf(general)), item(recruiting, 5)),
  offer({ price: 880, days: 7, day: 7, lv: 50 }, 0, 'ui_sc_dl_zs', item(elite, 3), item(recruiting, 10)),
];

export const FreeGiftRewardConfig: Sample<'FreeGiftRewardConfig'> = Object.fromEntries(
  offers.map((row, at) => [at + 1, { ...row, titleicon: `ui_lyg_tab${at + 1}_`, icon: `ui_lyg_ms${at + 1}` }]),
);

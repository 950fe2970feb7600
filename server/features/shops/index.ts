import type { Feature } from '../../game/feature';
import { catalogue } from './catalogue';
import { changingShops } from './changing';
import { generalCards } from './generalCards';
import { goodsLocks } from './locks';
import { moneyExchange } from './money';
import { mysteryShop } from './mystery';
import { nobleShop } from './noble';

/** All that is sold for the player's money and ingots. */
export const shops: readonly Feature[] = [
  goodsLocks,
  catalogue,
  generalCards,
  mysteryShop,
  nobleShop,
  changingShops,
  moneyExchange,
];

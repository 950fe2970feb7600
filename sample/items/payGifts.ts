import { ItemType } from '../../src/items/constants/itemKinds';
import { pictureOf, row } from './row';

/** Gifts whose contents are paid for: the first offers several for some days, the second a single one. */
export const [supplies, invitation] = [200_061, 200_062];

export const payGifts = [
  row(supplies, '军需密函', 4, '商会特供军需，七日之内可凭此函选购一份。', {
    type: ItemType.TYPE_PAYGIFT,
    icon: pictureOf('envelope', 4),
    invalidtime: 7 * 86_400,
  }),
  row(invitation, '名将请柬', 5, '凭此请柬，可购得名将相随。', {
    type: ItemType.TYPE_PAYGIFT,
    icon: pictureOf('envelope', 5),
  }),
];

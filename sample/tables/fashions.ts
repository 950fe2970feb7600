/*
 * Turns the list of fashions into two tables by fashion id: looks per sex, and attributes with
 * costs per star. Inner keys are positions in bodies and starsOf, so reordering either list moves
 * rows to another sex or star.
 */
import { bodies, fashionAvatar, fashions, starsOf, strengthOf } from '../looks';
import type { Sample } from '../types';

export const FashionSkinConfig: Sample<'FashionSkinConfig'> = Object.fromEntries(
  fashions.map(({ id, name, quality, model, item }) => {
    // Shared by the rows of a fashion; sex, icon and pid are added per body.
    const common = { name, quality, attrpower: strengthOf(quality), itemid: [{ type: 1, id: item, count: 1 }] };
    return [
      id,
      Object.fromEntries(
        bodies.map((body, sex) => [sex, { ...common, sex, icon: `${body}_${model}`, pid: fashionAvatar(id, sex) }]),
      ),
    ];
  }),
);

export const FashionSkinprogressConfig: Sample<'FashionSkinprogressConfig'> = Object.fromEntries(
  fashions.map((fashion) => [
    fashion.id,
    Object.fromEntries(starsOf(fashion).map(({ attributes, cost }, star) => [star, { attrs: attributes, cost }])),
  ]),
);

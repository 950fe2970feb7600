import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';

const star = () => image({ width: 26, height: 26 });

const HeroDispatchListStarSkin = skin(
  'HeroDispatchListStarSkin',
  { touchEnabled: false },
  row('gpStar', { gap: 0 }, star(), star(), star(), star(), star()),
);

/** The grade of an errand. */
export class HeroDispatchListStarItem extends skinned(Component, HeroDispatchListStarSkin) {
  set StarNum(count: number | undefined) {
    for (const [at, child] of this.gpStar.children.entries()) {
      (child as Image).source = at < (count ?? 0) ? 'xcsf_xingxing' : 'xcsf_xingxing02';
    }
  }
}

export const heroDispatchListStarItem = part(HeroDispatchListStarItem);

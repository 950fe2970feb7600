/*
 * Draws the soul of a place in one of three states: feature closed, soul still to be unlocked, or
 * soul awake. `show` works the state out anew from Deblocking and `soulMap` at each call and
 * stores nothing. What a tap does is up to the view that holds the entry.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { StarSoulUtil } from '../starSouls';

const middle = { horizontalCenter: 0 } as const;
const unknownSoul = 'ui_xinghun_0';

const StarSoulEntrySkin = skin(
  'StarSoulEntrySkin',
  { width: 220, height: 290, touchEnabled: true, touchChildren: false },
  image('imgSoul', { width: 160, height: 160, ...middle }),
  image('imgLock', { source: 'ui_tyzy_suo', width: 52, height: 52, ...middle, y: 56 }),
  label('labName', { look: 'heading', ...middle, y: 172, wordWrap: false }),
  label('labLv', { look: 'outlined', ...middle, y: 206, wordWrap: false }),
  priceIcon('price', { ...middle, y: 204 }),
);

/** The soul that strengthens the stars of a place, or what wakes it. */
export class StarSoulEntry extends skinned(Component, StarSoulEntrySkin) {
  show(place: number): void {
    const { starsoulopen, reset } = GG.Config.NewStarBaseConfig;
    const isOpen = Deblocking.Check(starsoulopen, true);
    // While the feature is closed the map is not asked, so the entry looks locked whatever the map
    // holds.
    const soul = isOpen ? GG.JiangXingModel.soulMap.get(place) : undefined;
    const { icon, name } = StarSoulUtil.getTypeConfig(0, soul?.skill.id ?? 0) ?? {};
    this.imgSoul.source = icon ?? unknownSoul;
    UIHelper.SetGrayFilter(this.imgSoul, !isOpen);
    // The lock covers both states without a soul; the grey filter above marks only the closed one.
    this.imgLock.visible = !soul;
    this.labName.text = soul ? name : isOpen ? '解锁' : '星魂';
    this.labLv.text = soul ? `LV.${soul.growlv}` : isOpen ? '' : Deblocking.getItemData(starsoulopen)?.desc;
    // The price stands almost where `labLv` does, which is why that label is emptied in just this
    // state.
    this.price.visible = isOpen && !soul;
    if (this.price.visible) this.price.setCost(reset);
  }
}

export const starSoulEntry = part(StarSoulEntry);

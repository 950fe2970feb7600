/*
 * Shows a strip of highlighted rewards for one of two passes. The owner calls show with the kind,
 * and the list is filled from the base config held by the pass model. The component keeps no state
 * of its own, so calling show again simply replaces the list.
 */
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { pageWidth } from './PassHeader';

export enum ZhanLingGuideType {
  RongYaoZhanLing = 1,
  ZhanJiangZhanLing = 2,
}

const ZhanLingGuideSkin = skin(
  'ZhanLingGuideSkin',
  { width: pageWidth, height: 108 },
  image({ source: pictures.rowChosen, ...whole }),
  label({ text: '进阶\n大奖', look: 'heading', x: 28, verticalCenter: 0, lineSpacing: 6 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14, x: 118, verticalCenter: 0 }),
);

/** The best of what buyers get. */
export class ZhanLingGuide extends skinned(Component, ZhanLingGuideSkin) {
  show(kind: ZhanLingGuideType): void {
    const { highReward, zhanjiangReward1 } = GG.ZhanLingModel.OrderBaseConfig ?? {};
    // Every kind but the first gets the other reward list.
    const rewards = kind === ZhanLingGuideType.RongYaoZhanLing ? highReward : zhanjiangReward1;
    // Missing config gives an empty list, which also clears what an earlier call had shown.
    this.list.dataProvider = rewards ?? [];
  }
}

export const zhanLingGuide = part(ZhanLingGuide);

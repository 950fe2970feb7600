/*
 * Paints one stone beside a soul: its picture, level, own attributes and its bonus for the whole
 * soul. All it needs arrives in a StoneView that the panel puts together, so the item never asks
 * the model and can be repainted for another soul. Taps are handled by the panel as well.
 */
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { Component } from '../../../engine/ui/Component';
import { column, group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const GeneralSoulStoneMainItemSkin = skin(
  'GeneralSoulStoneMainItemSkin',
  { width: 200, height: 164 },
  group(
    'gpIcon',
    { width: 84, height: 84, horizontalCenter: 0, y: 4 },
    image('imgIcon', whole),
    image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.55, ...whole }),
    image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: -6, right: -6, top: -6, bottom: -6 }),
    label('labLevel', { look: 'number', right: 6, bottom: 2 }),
  ),
  column(
    { gap: 2, align: 'center', horizontalCenter: 0, y: 96 },
    label('labAttr', { look: 'note', wordWrap: false }),
    label('labSysAttr', { look: 'note', wordWrap: false }),
  ),
);

/**
 * A snapshot for one repaint, made anew each time.
 */
export interface StoneView {
  isChosen: boolean;
  picture: string;
  level: number;
  attributes: readonly Attribute[];
  /** What raises the whole soul. */
  rates: readonly Attribute[];
}

/** A stone of a soul; dark until it has a level. */
export class GeneralSoulStoneMainItem extends skinned(Component, GeneralSoulStoneMainItemSkin) {
  show({ isChosen, picture, level, attributes, rates }: StoneView): void {
    this.imgIcon.source = picture;
    this.imgChoose.visible = isChosen;
    // Level 0 means that the stone has not been raised yet: the dark cover is on and the number is
    // left blank.
    this.imgMask.visible = level <= 0;
    this.labLevel.text = level > 0 ? level : '';
    this.labAttr.text = AttributeData.getAttStr(attributes, 0);
    // Rates are in hundredths of a percent and the text ends in a percent sign, hence the 100: a
    // rate of 250 stands for 2.5%.
    this.labSysAttr.text = AttributeData.GetSumRateAttrText(rates, 100, '将魂{0}+{1}%');
    // Many stones may carry no such rate; the line is then hidden, not shown with an empty value.
    UIHelper.SetVisible(this.labSysAttr, rates.length > 0);
  }
}

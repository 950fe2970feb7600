import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { away } from '../../framework/skinParts';
import { UserWarn } from '../../tips/UserWarn';
import { Color } from '../Color';
import { UIHelper } from '../UIHelper';

/** As high as a thumb needs it. */
const link = { touchEnabled: true, ...away, wordWrap: false, height: 44, verticalAlign: 'middle' } as const;
const way = () => label(link);

const GainLabelSkin = skin(
  'GainLabelSkin',
  { minHeight: 44 },
  row(
    { gap: 14, align: 'center', verticalCenter: 0 },
    label('getwayLabel', link),
    row('getGroup', { gap: 14, align: 'center' }, way(), way(), way()),
  ),
);

const usualTitle = '获取途径';

/** Tells in a line where an item can be had. A tap leads there. */
export class GainLabel extends skinned(Component, GainLabelSkin) {
  private _itemId = 0;

  constructor() {
    super();
    this.getwayLabel.addEventListener(Touch.TAP, this._go, this);
    this._ways().forEach((text, index) => {
      text.name = String(index);
      text.addEventListener(Touch.TAP, this._go, this);
    });
  }

  /** Only the link, for items that can be had somewhere. */
  SetJustLabel(itemId: number): void {
    this._itemId = itemId;
    this._entitle(GG.Config.GainItemConfig?.[itemId] ? usualTitle : '', Color.GreenColor);
  }

  /** A word for each way; perhaps the item's name before them. */
  SetId(itemId: number, showsName = false, color: number = Color.Green): void {
    this._itemId = itemId;
    const labels = this._ways();
    for (const text of labels) UIHelper.SetVisible(text, false);
    const known = GG.Config.GainItemConfig?.[itemId]?.gainWay;
    const ways = known?.length ? known : ([['暂无', []]] as const);
    ways.slice(0, labels.length).forEach(([name, , isLink], index) => {
      const text = labels[index]!;
      UIHelper.SetVisible(text, true);
      if (isLink) UIHelper.SetLinkStyleLabel(text, name, color);
      else text.text = name;
    });
    const hasName = showsName && ways.some(([, , isLink]) => isLink);
    if (hasName) this._entitle(`${GG.GetItem(itemId)?.name ?? ''}:`, color);
    // The name of the last item goes, the usual title stays.
    else if (this.getwayLabel.text !== usualTitle) this._entitle('', color);
  }

  /** An empty title is not shown. */
  private _entitle(text: string, color: number): void {
    UIHelper.SetLinkStyleLabel(this.getwayLabel, text, color);
    UIHelper.SetVisible(this.getwayLabel, text !== '');
  }

  private _ways(): Label[] {
    return this.getGroup.children as Label[];
  }

  private _go(): void {
    UserWarn.handleItemGetWay(this._itemId);
  }
}

export const gainLabel = part(GainLabel);

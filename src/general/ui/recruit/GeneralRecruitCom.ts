/*
 * Shows one kind of recruiting with what the player holds of its currency, and buttons for one
 * draw and for ten. The owner sets onDraw and calls UpdateContent, which stores the type and
 * passes it on to the parts. A tap does no more than report type and count through onDraw, so
 * checking the cost and paying are left to the owner.
 */
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { type PriceButton, priceButton } from '../../../ui/widgets/small/PriceButton';
import { isRecruitFree, isRecruitingLuckier, recruitCost } from '../../recruitCost';
import { sureDraws } from './SureDraws';

/** The kinds of draws that an activity can make luckier. */
const luckier: readonly number[] = [2, 3];

const GeneralRecruitComSkin = skin(
  'GeneralRecruitComSkin',
  { width: 696, height: 268 },
  image('imgBg', whole),
  priceIcon('held', { right: 20, top: 12 }),
  image('imgUp', { source: 'ui_wjzm_gltisheng', left: 24, top: 106, width: 128, height: 34, visible: false }),
  sureDraws('sure', { left: 24, top: 136 }),
  row(
    { gap: 20, horizontalCenter: 0, bottom: 18 },
    priceButton('btn1', { width: 316, height: 70 }),
    priceButton('btn10', { width: 316, height: 70 }),
  ),
);

/** One kind of recruiting: what it costs, and how soon it brings somebody good. */
export class GeneralRecruitCom extends skinned(Component, GeneralRecruitComSkin) {
  /** Called with the number of draws that the player wants. */
  onDraw: ((type: number, count: number) => void) | undefined;
  private _type = 0;

  UpdateContent(type: number): void {
    // Stored before the buttons are filled, because _showButton reads _type and does not get it as
    // a parameter.
    this._type = type;
    const { drawcost, picture = '', button = '' } = GG.Config.LuckTypeConfig?.[type] ?? {};
    this.imgBg.source = picture;
    this.held.type = drawcost?.id ?? 0;
    // Without a table entry for the type, there is no currency to look up and the amount is 0.
    this.held.price = drawcost ? ownedOf(drawcost.type, drawcost.id) : 0;
    this._showButton(this.btn1, 1, button);
    this._showButton(this.btn10, 10, button);
    this.sure.show(type);
    // Takes both: types 2 and 3 show the mark while recruiting is luckier, and any other type
    // keeps it hidden even then.
    this.imgUp.visible = luckier.includes(type) && isRecruitingLuckier();
  }

  protected override addEvents(): void {
    // onDraw is looked up at the tap, so it may be set after the events were added; until then a
    // tap does nothing.
    this.AddClick(this.btn1, () => this.onDraw?.(this._type, 1));
    this.AddClick(this.btn10, () => this.onDraw?.(this._type, 10));
  }

  private _showButton(button: PriceButton, count: number, picture: string): void {
    const isFree = count === 1 && isRecruitFree(this._type);
    button.background.source = picture;
    button.SetPriceOrName(
      isFree ? undefined : recruitCost(this._type, count),
      `${isFree ? '免费　' : ''}招募${count}次`,
    );
    button.redPoint.visible = isFree;
  }
}

export const generalRecruitCom = part(GeneralRecruitCom);

/*
 * Draws one gift of an offer: the condition and progress on top, the items below, and price, count
 * and button at the side. `dataChanged` takes state and reach from the model and sets the side;
 * `_showCondition` then fills the top line from the offer alone. A tap goes to `claimGift`, which
 * checks everything again, so the button's label decides nothing.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column, row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { RewardState } from '../../../../general_growth/shared/constants/RewardState';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { claimGift } from '../claim';
import { GodPieCondType, type GodPieOffer } from '../GodPieOffer';

/** One of the gifts of an offer. */
export interface GiftRow {
  /**
   * The model's own object, which it changes in place on updates.
   */
  offer: GodPieOffer;
  /**
   * Place among the offer's gifts, from 0.
   */
  at: number;
}

const line = { wordWrap: false } as const;

const GodPieListItemSkin = skin(
  'GodPieListItemSkin',
  { width: 592, height: 170 },
  image({ source: pictures.row, ...whole }),
  row({ x: 16, y: 14, gap: 6 }, label('contion', line), label('contionLabel', line)),
  scroller({ x: 16, y: 54, width: 386, height: 104 }, rowList('list', { itemRenderer: ItemBaseNotName, gap: 10 })),
  column(
    'buyGroup',
    { right: 16, bottom: 20, width: 160, gap: 4, align: 'center' },
    label('priceTxt', { look: 'note', ...line }),
    label('consumeLabel', { look: 'note', ...line }),
    dottedButton('send', { minWidth: 0, width: 160 }),
  ),
  image('geted', { source: 'ui_tjhl_ylq', right: 30, verticalCenter: 10 }),
);

const [green, red, sand] = [0x66d266, 0xd22626, 0xe8dfd5];
const { TYPE_01, TYPE_02, TYPE_03, TYPE_04 } = GodPieCondType;
const { addColor } = StringUtils;

/**
 * Keyed by `condType`; for a kind that is missing here the top line falls back to the name of a
 * pack or stays empty.
 */
const conditions: Readonly<Record<number, (target: number) => string>> = {
  [TYPE_01]: (target) => `累计充值${addColor(`${target}元`, green)}`,
  [TYPE_02]: (target) => `累计消费${addColor(`${target}元宝`, green)}`,
  [TYPE_03]: (target) => `单笔充值${addColor(`任意${target}元`, green)}档位`,
};

/**
 * Keyed by `gtype`, not by condition. Kinds 3 and 5 are not paid with money and so have no entry.
 */
const currencies: Readonly<Record<number, string>> = { [TYPE_01]: '元', [TYPE_02]: '元宝', [TYPE_04]: '灵玉' };

/** A gift, with what it asks for and what it costs. */
export class GodPieListItem extends skinned(ItemRenderer<GiftRow>, GodPieListItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.send, () => claimGift(this.data.offer, this.data.at));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { offer, at } = this.data;
    const { gtype, condType, gifts } = offer;
    const { items = [], price = 0 } = gifts[at] ?? {};
    const { GodPieModel: model } = GG;
    const state = model.GetInfoStateByIndex(offer, at);
    // Also true when the place holds no gift, since the model reports that as taken.
    const isTaken = state === RewardState.Gotten;
    this.list.dataProvider = items;
    this.geted.visible = isTaken;
    this.buyGroup.visible = !isTaken;
    const currency = currencies[gtype];
    // A gift with a condition is not called free even at price 0; its price label is hidden
    // instead.
    const isFree = !condType && !price;
    // A price without a known currency is hidden too, so the text set next is not seen in that
    // case.
    UIHelper.SetVisible(this.priceTxt, isFree || Boolean(price && currency));
    this.priceTxt.text = isFree ? '免费' : `${price}${currency}购买`;
    const isSingle = condType === TYPE_03;
    // A price of 1 does not count as a purchase here: the button then reads 获取 and the count stays
    // hidden.
    const showsCount = isSingle || price > 1;
    this.consumeLabel.text = model.GetBuyCountStr(offer, at);
    // The count text is empty for a gift that can be had just once.
    UIHelper.SetVisible(this.consumeLabel, showsCount && this.consumeLabel.text !== '');
    const isReached = model.isReached(offer, at);
    // For a single recharge the button names the next step: collect once it is reached, and until
    // then go and recharge, which is what `claimGift` does as well.
    if (isSingle) this.send.label = isReached ? '领取' : '前往充值';
    else this.send.label = showsCount ? '购买' : '获取';
    // Other gifts get the point if they have no price: one for 50 ingots stays without it even
    // when the player can pay.
    UIHelper.ShowRedPoint(this.send, isSingle ? isReached : !price && state === RewardState.CanGet);
    this._showCondition();
  }

  private _showCondition(): void {
    const { offer, at } = this.data;
    const { gtype, condType, step, gifts } = offer;
    const { target = 0, price = 0 } = gifts[at] ?? {};
    // A target of 0 means no condition, whatever `condType` says.
    const condition = target ? conditions[condType]?.(target) : undefined;
    // Names the gift by its price when there is no condition to tell: 98 ingots become 98元宝礼包.
    const isPack = price > 1 && (gtype === TYPE_02 || gtype === TYPE_04);
    const text = condition ?? (isPack ? `${price}${currencies[gtype]}礼包` : '');
    this.contion.textFlow = TextFlowMaker.generateTextFlow(text);
    UIHelper.SetVisible(this.contion, text !== '');
    const isSum = condType === TYPE_01 || condType === TYPE_02;
    // Progress is shown for running totals alone, and goes away once the target is reached.
    UIHelper.SetVisible(this.contionLabel, isSum && condition !== undefined && step < target);
    // The brackets are split over two colours: step 10 of 30 gives (10 in red and /30) in sand. A
    // negative step is shown as 0.
    const progress = `(${addColor(Math.max(0, step), red)}${addColor(`/${target})`, sand)}`;
    this.contionLabel.textFlow = TextFlowMaker.generateTextFlow(progress);
  }
}

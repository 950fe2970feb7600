/*
 * Draws one exchange as a line of parts: the things to give, joined by plus signs, then an arrow
 * and what comes of it. `GodCollectItem` builds the parts from the gift and `PartItem` draws each
 * of them. The button leads to `claimGift`, and its red point follows the state the model works
 * out.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import type { RewardEntry } from '../../../../core/helpers/Util';
import { ownedOf } from '../../../../core/money/ownedOf';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { RewardState } from '../../../../general_growth/shared/constants/RewardState';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { ownedOverNeeded } from '../../../../ui/widgets/price/costTexts';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { claimGift } from '../claim';
import { takenOf } from '../GodPieOffer';
import type { GiftRow } from './GodPieListItem';

/** Something of an exchange: what is given, or what comes of it. */
interface Part {
  /**
   * For a cost, `count` is the amount needed; for the gain, the amount received.
   */
  entry: RewardEntry;
  /** The sign before it. */
  sign: string;
  /**
   * Decides whether the amount stands below the icon as owned over needed, or on the icon itself.
   */
  isCost: boolean;
}

const PartSkin = skin(
  'GodCollectPartSkin',
  { width: 134, height: 132 },
  image('imgSign', { width: 26, height: 26, x: 2, y: 37 }),
  itemBaseNotName('item', { x: 32, y: 0 }),
  label('labNum', { look: 'outlined', x: 32, y: 104, width: 100, textAlign: 'center', wordWrap: false }),
);

class PartItem extends skinned(ItemRenderer<Part>, PartSkin) {
  protected override dataChanged(): void {
    // A renderer may be without data, and there is nothing to draw then.
    if (!this.data) return;
    const { entry, sign, isCost } = this.data;
    const { type, id, count } = entry;
    this.imgSign.source = sign;
    // The copy with a count of 1 keeps the needed amount off the icon, as the label already gives
    // it; the shared config entry stays unchanged.
    this.item.data = isCost ? { ...entry, count: 1 } : entry;
    const owned = ownedOf(type, id);
    const { overLength } = CommonUtils;
    // Numbers are shortened for display, but the comparison uses the full ones: 3 owned of 4
    // needed counts as not enough.
    const amounts = ownedOverNeeded(overLength(owned), overLength(count), owned >= count);
    // The empty flow clears the label for a gain, which needs no amount owned.
    this.labNum.textFlow = isCost ? amounts : [];
  }
}

const GodListItem2Skin = skin(
  'GodListItem2Skin',
  { width: 592, height: 166 },
  image({ source: pictures.row, ...whole }),
  scroller({ x: 4, y: 22, width: 410, height: 134 }, rowList('list', { itemRenderer: PartItem })),
  row(
    { right: 16, y: 28, gap: 4 },
    label('labTxt', { text: '剩余次数：', look: 'note', wordWrap: false }),
    label('titleTxt', { wordWrap: false }),
  ),
  dottedButton('btn', { label: '兑换', minWidth: 0, width: 160, right: 16, bottom: 24 }),
);

/**
 * Picture names: the first stands between costs, the second before the gain.
 */
const [plus, arrow] = ['tyzy_jiahao', 'tyzy_dengyu'];

/** An exchange: some things for another one. */
export class GodCollectItem extends skinned(ItemRenderer<GiftRow>, GodListItem2Skin) {
  protected override addEvents(): void {
    // Offer and place are read at the tap, so the button acts on the row's present data.
    this.AddClick(this.btn, () => claimGift(this.data.offer, this.data.at));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { offer, at } = this.data;
    // The defaults cover a place without a gift: no parts, and a count that starts from 0.
    const { costs = [], items = [], buycount = 0 } = offer.gifts[at] ?? {};
    // The first cost has no sign before it. Two costs and a gain thus get the signs '', `plus` and
    // `arrow`.
    const given = costs.map((entry, place) => ({ entry, sign: place ? plus : '', isCost: true }));
    // Just the first item is shown, even if the gift holds more.
    const gained = items.slice(0, 1).map((entry) => ({ entry, sign: arrow, isCost: false }));
    this.list.dataProvider = new ArrayCollection<Part>([...given, ...gained]);
    // What is left, not what was taken: a gift that can be had 5 times and was taken twice shows
    // 3.
    this.titleTxt.text = String(buycount - takenOf(offer, at));
    const state = GG.GodPieModel.GetInfoStateByIndex(offer, at);
    // `CanGet` means here that the offer runs, the count is not used up, the condition is met and
    // all costs are owned.
    UIHelper.ShowRedPoint(this.btn, state === RewardState.CanGet);
  }
}

import { Checker } from '../../../core/checks/Checker';
import { toRewards } from '../../../core/money/toRewards';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade } from '../../../ui/framework/skinParts';
import { createClip } from '../../../ui/widgets/clips';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { recruitCost } from '../../recruitCost';
import { GeneralRecruitResItem } from './GeneralRecruitResItem';

const GeneralRecruitResultSkin = skin(
  'GeneralRecruitResultSkin',
  {},
  shade(0.92, true),
  group('gpEffect', { horizontalCenter: 0, verticalCenter: -60, width: 1, height: 1, touchEnabled: false }),
  image({ source: 'ui_gxhd_hdwj', horizontalCenter: 0, verticalCenter: -510 }),
  group('gpCards', { width: 704, height: 760, horizontalCenter: 0, verticalCenter: -30 }),
  priceIcon('price', { horizontalCenter: 160, verticalCenter: 424 }),
  row(
    'gpButtons',
    { gap: 60, horizontalCenter: 0, verticalCenter: 490 },
    button('btnClose', { label: '确 定', skinName: 'BlueButtonSkin', width: 260, height: 72 }),
    button('btnAgain', { width: 260, height: 72 }),
  ),
);

/** Cards in each row; a single one is larger. */
const rowsOfTen = [3, 4, 3];
const card = { width: 160, height: 232, gap: 14 } as const;
const large = 1.6;
/** When the first card is dealt, and how much later each further one opens. */
const [dealDelay, openTime, singleDelay] = [700, 100, 600];
const [buttonsAfterOne, buttonsAfterTen] = [2000, 3300];

/** Turns over the cards of the generals who were recruited. */
export class GeneralRecruitResultPanel extends skinned(BaseEuiView, GeneralRecruitResultSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  treasureType = 1;
  drawCount = 1;

  override OnOpen({ luck_type = 1, drawcnt = 1, rewards }: Sproto['sc_luck_ret_request'] = {}): void {
    this.treasureType = luck_type;
    this.drawCount = drawcnt;
    const isSingle = drawcnt === 1;
    this.AddClick(this.btnClose, this.CloseSelf);
    this.AddClick(this.btnAgain, this._drawAgain);
    this.gpButtons.visible = this.price.visible = false;
    this.AddTimer(isSingle ? buttonsAfterOne : buttonsAfterTen, 1, this._showButtons);
    const light = this.gpEffect.addChild(createClip());
    light.scaleX = light.scaleY = 2.5;
    light.loadUIEft('eff_ui_draw3');
    const cards = shuffle(toRewards(rewards)).map((reward) => {
      const item = new GeneralRecruitResItem();
      item.data = reward;
      return item;
    });
    if (isSingle) this._deal(cards.slice(0, 1));
    else this.AddTimer(dealDelay, 1, () => this._deal(cards));
  }

  override OnClose(): void {
    GG.TreasureHuntModel.isRecruitReward = false;
  }

  private _deal(cards: readonly GeneralRecruitResItem[]): void {
    const places = cards.length === 1 ? [[0, 0] as const] : placesOf(rowsOfTen);
    cards.forEach((item, index) => {
      const [x, y] = places[index] ?? [0, 0];
      const scale = cards.length === 1 ? large : 1;
      item.scaleX = item.scaleY = scale;
      item.x = this.gpCards.width / 2 + x - (card.width * scale) / 2;
      item.y = this.gpCards.height / 2 + y - (card.height * scale) / 2;
      this.gpCards.addChild(item);
      item.OpenCard(cards.length === 1 ? singleDelay : openTime * (index + 2));
    });
  }

  private _showButtons(): void {
    const cost = recruitCost(this.treasureType, this.drawCount);
    this.gpButtons.visible = this.price.visible = true;
    this.btnAgain.label = `再招${this.drawCount}次`;
    this.price.type = cost.id;
    this.price.price = cost.count;
    this.price.setMyCount(cost.type === 0 ? GG.actorModel.GetNum(cost.id) : GG.UserBag.GetCount(cost.id));
  }

  private _drawAgain(): void {
    const { treasureType, drawCount } = this;
    if (Checker.Data(recruitCost(treasureType, drawCount), true, true)) {
      GG.TreasureHuntModel.SendTreasure(treasureType, drawCount);
    }
    this.CloseSelf();
  }
}

/** Middles of cards in rows of these lengths, from the middle of all. */
function placesOf(rows: readonly number[]): (readonly [x: number, y: number])[] {
  return rows.flatMap((count, line) =>
    Array.from({ length: count }, (_, at) => {
      const x = (at - (count - 1) / 2) * (card.width + card.gap);
      return [x, (line - (rows.length - 1) / 2) * (card.height + card.gap)] as const;
    }),
  );
}

function shuffle<T>(list: T[]): T[] {
  for (let left = list.length; left > 1; left--) {
    const at = Math.floor(Math.random() * left);
    [list[left - 1], list[at]] = [list[at]!, list[left - 1]!];
  }
  return list;
}

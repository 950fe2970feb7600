/*
 * Forms the main page of the battle: four floor markers, three scrolling lanes of strongholds, the
 * counts left, and one button that leads to the next floor or back to the start. The state lives
 * in GG.RedCliffModel; OnOpen asks for it when the model holds no strongholds and hands the
 * display methods to follow. _nextStep chooses what the button says and _goOn what it does, both
 * from isFloorDone and floor, so the two have to be changed together. A reset that would cost the
 * player something is confirmed first.
 */
import { askToPay } from '../../../../core/checks/askToPay';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MONEYCONST_TO_ITEMCOFIG } from '../../../../core/money/MoneyConst';
import { ownedOf } from '../../../../core/money/ownedOf';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { group, row } from '../../../../engine/ui/Group';
import { list } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { pageGround } from '../../../../shared/dungeons/pageGround';
import { BaseView } from '../../../../ui/framework/BaseView';
import { HelpType } from '../../../../ui/framework/HelpType';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { lanes } from '../../fog';
import { lastFloor } from '../../RedCliffModel';
import { card, RedCliffItem } from './RedCliffItem';

const word = { wordWrap: false } as const;
/** Scroll position that shows the beginning of the lanes. */
const toTheFront = 360;
/**
 * Skins for btnGo: blue marks the way to the next floor, yellow the other cases.
 */
const [yellow, blue] = ['ButtonSkin', 'BlueButtonSkin'];

/**
 * The type parameter keeps the floor as a literal, so the parts get exact names such as floor1 and
 * passed1, by which _showFloors finds them. The caption takes the character at floor - 1: floor 3
 * reads 第三关.
 */
const marker = <Floor extends 1 | 2 | 3 | 4>(floor: Floor) =>
  group(
    { width: 132, height: 80 },
    image(`floor${floor}`, { width: 132, height: 80 }),
    label({ text: `第${'一二三四'[floor - 1]}关`, look: 'outlined', horizontalCenter: 0, verticalCenter: 0, ...word }),
    image(`passed${floor}`, { source: 'ui_bzsc_yitongguan', width: 36, height: 36, right: 2, bottom: 0 }),
  );

const lane = { itemRenderer: RedCliffItem, gap: 8, width: card.width } as const;

const RedCliffMainSkin = pageSkin(
  'RedCliffMainSkin',
  pageGround('ui_bzsc_bg'),
  row({ gap: 24, horizontalCenter: 0, y: 6 }, marker(1), marker(2), marker(3), marker(4)),
  scroller(
    { x: 12, y: 94, width: 696, height: 776 },
    group(
      'lanes',
      { touchThrough: true },
      row({ gap: 9 }, list('lane1', lane), list('lane2', lane), list('lane3', lane)),
    ),
  ),
  panel(
    { x: 12, y: 878, width: 696, height: 184 },
    label('lbChallenges', { x: 22, y: 18, ...word }),
    label('lbResets', { x: 22, y: 52, ...word }),
    row({ x: 16, y: 84, gap: 6, align: 'center' }, priceIcon('money'), label('lbMoney', { look: 'note', ...word })),
    entryButton('btnRank', { icon: 'ui_bzsc_paihang', label: '排行榜', x: 372, y: 6 }),
    entryButton('btnShop', { icon: 'ui_bzsc_shangdian', label: '军械商店', x: 480, y: 6 }),
    entryButton('btnChest', { icon: 'ui_bzsc_baoxiang', label: '军库秘密', x: 588, y: 6 }),
    button('btnGo', { right: 20, bottom: 12, width: 300, height: 64 }),
  ),
);

/** The battle of the red cliff: a floor with three lanes of strongholds. */
export class RedCliffMainPanel extends skinned(BaseView, RedCliffMainSkin) {
  static override NAME = '赤壁之战';
  static override TITLE = '赤壁之战';
  static override ICON = 'ui_fy1_cbzz';
  static override OPENID = DeblockingType.TYPE_2066;
  static override TAG = TagType.RedCliff;
  static override HELP = HelpType.BZSC;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    const model = GG.RedCliffModel;
    // The request goes out only while the model has no strongholds; otherwise the page starts with
    // those already there.
    if (!model.mStrongholdList.size) model.SendGetInfo();
    this.AddClick(this.btnRank, () => GG.ViewManager.open('RedCliffRankPanel'));
    this.AddClick(this.btnShop, () => GG.ViewManager.open('RedCliffShopPanel'));
    this.AddClick(this.btnChest, () => GG.ViewManager.open('RedCliffSecretPanel'));
    this.AddClick(this.btnGo, this._goOn);
    // A chest that is open and still waiting brings up its panel at once, without a click on
    // btnChest.
    if (model.isChestWaiting && model.IsOpen()) GG.ViewManager.open('RedCliffSecretPanel');
    for (const show of [this.UpdateContent, this._showMoney]) this.follow(show);
    // The lanes begin at their lower end, because UpdateContent puts the highest y on top. Four
    // cards are 4 × 278 + 3 × 8 = 1136 high; less the 776 of the scroller, that leaves 360 as the
    // lowest position. Another card height, gap or number of cards needs another value.
    this.lanes.scrollV = toTheFront;
    GG.KuaFuGuideModel.TriggerGuide(6);
  }

  UpdateContent(): void {
    const model = GG.RedCliffModel;
    const [text, look] = this._nextStep;
    this.btnGo.label = text;
    this.btnGo.skinName = look;
    this.lbChallenges.textFlow = count('剩余挑战次数：', model.challengesLeft);
    this.lbResets.textFlow = count('剩余重置次数：', model.resetsLeft);
    for (const lane of lanes) {
      const strongholds = model.mStrongholdList.get(lane) ?? [];
      // sort works in place, so it gets a copy; otherwise it would reorder the list inside the
      // model. Strongholds with y 1, 2, 3 come out as 3, 2, 1 from top to bottom, and a missing y
      // counts as 0.
      const fromAbove = [...strongholds].sort((one, other) => (other.y ?? 0) - (one.y ?? 0));
      this[`lane${lane}`].dataProvider = fromAbove;
    }
    this._showFloors();
  }

  /** What the armory takes. */
  private _showMoney(): void {
    // This is the same first entry that the shop panel shows as the price of a refresh. Without it
    // the row keeps what it had.
    const [money] = GG.Config.HundredBattleConfig.refreshprop2;
    if (!money) return;
    this.money.setType(money.id);
    this.money.setPrice(ownedOf(money.type, money.id));
    // Some money ids stand for an item with a different id; an id that is not in the map is looked
    // up as it is.
    this.lbMoney.text = GG.GetItem(MONEYCONST_TO_ITEMCOFIG.get(money.id) ?? money.id)?.name;
  }

  /**
   * Only the case with the blue skin leads to SendNextFloor in _goOn. The other two, an unfinished
   * floor and a finished last one, take the path of the reset there.
   */
  private get _nextStep(): [text: string, look: string] {
    const { isFloorDone, floor } = GG.RedCliffModel;
    if (!isFloorDone) return ['重新开始', yellow];
    return floor < lastFloor ? ['下一关', blue] : ['已通关', yellow];
  }

  private _showFloors(): void {
    const { floor: present } = GG.RedCliffModel;
    for (const floor of [1, 2, 3, 4] as const) {
      // Picks the picture for floors behind, at and ahead of the present one. With present 2,
      // floor 1 gets state 1, floor 2 state 2, and floors 3 and 4 state 3.
      const state = floor < present ? 1 : floor === present ? 2 : 3;
      this[`floor${floor}`].source = `ui_bzsc_guangqiadi0${state}`;
      this[`passed${floor}`].visible = floor <= present;
    }
  }

  /** To the next floor, or once more from the first one. */
  private _goOn(): void {
    const model = GG.RedCliffModel;
    // Moving on costs no reset, so this is settled before resetsLeft is looked at; a player
    // without resets can still go to the next floor.
    if (model.isFloorDone && model.floor < lastFloor) {
      model.SendNextFloor();
      return;
    }
    if (model.resetsLeft < 1) {
      GG.UserTips.showTips('重置次数不足');
      return;
    }
    const reset = () => model.SendReset();
    // With nothing to lose the reset goes out directly. The text is passed as a function, so each
    // call of it reads the loss of that moment.
    if (this._loss) askToPay({ text: () => this._loss, onConfirm: reset, canRefuse: true });
    else reset();
  }

  /** What the player would lose by beginning anew. */
  private get _loss(): string | undefined {
    const model = GG.RedCliffModel;
    // One warning is given at a time, and the unclaimed chest goes before the unused challenges.
    // Undefined means that nothing is at stake, and _goOn then skips the question.
    if (model.IsOpen() && model.isChestWaiting) return '暂未领取宝箱，重置将丢失进度';
    return model.challengesLeft > 0 ? '还有次数未使用，重置将重置次数' : undefined;
  }
}

/**
 * The caption gets its own colour and the number follows as a plain piece: 5 left ends in |5. As a
 * const below the class it is ready only once the module has run, which is soon enough for methods
 * called on an opened panel.
 */
const count = (text: string, left: number) => TextFlowMaker.generateTextFlow(`|C:0xebc892&T:${text}|${left}`);

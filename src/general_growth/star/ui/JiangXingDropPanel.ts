import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import type { RewardEntry } from '../../../core/helpers/Util';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { TimerManager } from '../../../core/timer/TimerManager';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, row } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { BagType } from '../../../items/constants/BagType';
import type { ItemData } from '../../../shared/items/ItemData';
import { BaseView } from '../../../ui/framework/BaseView';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { SentSteps } from '../../../ui/widgets/advance/SentSteps';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { PriceMode, priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { RUN } from '../JiangXingDropModel';
import { JxUtil } from '../JxUtil';
import { starsInBag } from '../materials';
import { JiangXingBagItem } from './JiangXingBagItem';
import { starSeeItem } from './StarSeeItem';

const action = { width: 190, height: 68 } as const;
const bagAction = { skinName: 'BlueButtonSkin', width: 170, height: 62 } as const;
const tier = <const Name extends string>(name: Name, level: number, y: number) =>
  starSeeItem(name, { data: level, x: 24 + 136 * (level - 1), y });
const priced = { gap: 4, align: 'center' } as const;

const JiangXingDropSkin = pageSkin(
  'JiangXingDropSkin',
  panel(
    { x: 12, y: 8, width: 696, height: 396 },
    image({ source: 'ui_jx_xingkong', left: 6, right: 6, top: 6, bottom: 6 }),
  ),
  tier('tier1', 1, 96),
  tier('tier2', 2, 60),
  tier('tier3', 3, 42),
  tier('tier4', 4, 60),
  tier('tier5', 5, 96),
  priceIcon('owned', { right: 30, y: 18 }),
  entryButton('btnPreview', { label: '将星预览', icon: 'ui_jx_yulan', x: 22, y: 296 }),
  row(
    { gap: 14, right: 24, y: 284, align: 'end' },
    column(priced, priceIcon('price'), button('btnOne', { label: '观星1次', ...action, width: 170 })),
    button('btnTen', { label: '观星10次', ...action }),
    column(
      priced,
      priceIcon('priceRed'),
      button('btnRed', { label: '一键红星', skinName: 'RedButtonSkin', ...action, width: 170 }),
    ),
  ),
  panel(
    { x: 12, y: 412, width: 696, height: 650 },
    label('labRoom', { x: 24, y: 22, wordWrap: false }),
    checkBox('auto', { right: 24, y: 4 }),
    scroller(
      { x: 18, y: 66, width: 660, height: 492 },
      gridList('bagList', {
        itemRenderer: JiangXingBagItem,
        columns: 5,
        gap: 18,
        padding: 8,
        whenEmpty: '观星可获得将星',
      }),
    ),
    row(
      { gap: 24, horizontalCenter: 0, bottom: 14 },
      button('btnResolve', { label: '分解', ...bagAction }),
      button('btnStrength', { label: '培养', ...bagAction }),
      button('btnSort', { label: '整理', ...bagAction }),
    ),
  ),
);

const highest = 5;
/** Between two gazes of a run, and between two steps of the light. */
const [soon, step] = [10, 100];

/** Gazes at the stars, one after the other or ten in a run, and the stars that the player has. */
export class JiangXingDropPanel extends skinned(BaseView, JiangXingDropSkin) {
  static override TITLE = '观星';
  static override NAME = '观星';
  static override ICON = 'bb_jx_gx';
  static override OPENID = DeblockingType.TYPE_1016;
  static override HELP = HelpType.JiangStar;

  /** Gazes of the run that were sent. */
  private _seeCount = 0;
  private _isAutoing = false;
  /** Places in the list, by handle, since the player has sorted it; newer stars come last. */
  private _order: ReadonlyMap<number, number> = new Map();
  /** The tier that the light has reached, 0 while it does not run. */
  private _light = 0;
  private readonly _sent = new SentSteps(
    () => this._isAutoing,
    () => this._stopRun(),
  );
  private readonly _tiers = [this.tier1, this.tier2, this.tier3, this.tier4, this.tier5];

  override OnOpen(): void {
    this.observe(MessageDef.SEE_STAR_ONEKEY_RED, this._runLight);
    this.observe(MessageDef.JXTEN_CLICK, this._startRun);
    this.AddClick(this.btnOne, this._seeOne);
    this.AddClick(this.btnTen, this._startRun);
    this.AddClick(this.btnRed, this._jump);
    this.AddClick(this.btnPreview, () => GG.ViewManager.open('JiangXingPreview'));
    this.AddClick(this.btnResolve, () => GG.ViewManager.open('JiangXingResolvePanelPanel', 'select'));
    this.AddClick(this.btnStrength, this._train);
    this.AddClick(this.btnSort, this._sort);
    this.AddItemClick(this.bagList, ({ item }: ListItemEvent<ItemData>) => GG.JiangXingDropModel.choose(item.handle));
    this.AddChange(this.auto, () => {
      GG.JiangXingDropModel.isAutoResolve = this.auto.selected;
    });
    this._order = new Map();
    this._light = 0;
    this.auto.selected = GG.JiangXingDropModel.isAutoResolve;
    for (const show of [this._showTier, this._showJump, this._showBag]) this.follow(show);
  }

  override OnClose(): void {
    this._stopRun();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnOne };
  }

  // Gazing

  private get _cost(): readonly RewardEntry[] {
    return GG.JiangXingDropModel.GetSeeStarCost(GG.JiangXingDropModel.level);
  }

  private _showTier(): void {
    this._highlight(this._light || GG.JiangXingDropModel.level);
    const [cost] = this._cost;
    if (cost) this.price.setCost(cost, PriceMode.Short);
  }

  private _highlight(tier: number): void {
    this._tiers.forEach((item, index) => {
      item.SetSelect(index + 1 === tier);
    });
  }

  /** An item of the player's leads there first, then ingots. */
  private _showJump(): void {
    const { itemcost, moneycost } = GG.Config.NewStarBaseConfig;
    const [token] = itemcost;
    if (token) {
      this.owned.type = token.id;
      this.owned.price = ownedOf(token.type, token.id);
    }
    const [cost] = Checker.Datas(itemcost, false) ? itemcost : moneycost;
    if (cost) this.priceRed.setCost(cost);
  }

  private _hasRoom(): boolean {
    if (GG.UserBag.getBagItemNum(BagType.STAR) < GG.Config.NewStarBaseConfig.Bag) return true;
    GG.UserTips.InfoTip('背包空间不足');
    return false;
  }

  private _seeOne(): void {
    if (!this._hasRoom()) return;
    GG.JiangXingDropModel.curSelect = 1;
    if (Checker.Datas(this._cost)) GG.JiangXingDropModel.sendseeStar(1);
  }

  /** Sends further gazes without waiting for replies. Only the first one counts as a tap. */
  private _startRun(): void {
    if (this._isAutoing || !this._hasRoom() || !this._see()) return;
    this._isAutoing = true;
    this.btnTen.label = '停止';
    Object.assign(GG.JiangXingDropModel, { curSelect: RUN, rewardList: [] });
    this.AddTimer(soon, 0, this._seeNext);
  }

  private _seeNext(): void {
    if (!this._see() || this._seeCount >= RUN) this._stopRun();
  }

  private _see(): boolean {
    const isSent = Checker.Datas(this._cost) && GG.JiangXingDropModel.sendseeStar(1);
    if (isSent) {
      this._seeCount++;
      this._sent.add();
    }
    return isSent;
  }

  private _stopRun(): void {
    this._isAutoing = false;
    this._seeCount = 0;
    this.btnTen.label = `观星${RUN}次`;
    TimerManager.ins().remove(this._seeNext, this);
  }

  private _jump(): void {
    const { itemcost, moneycost } = GG.Config.NewStarBaseConfig;
    if (Checker.Datas(itemcost, false) || Checker.Datas(moneycost)) GG.JiangXingDropModel.OneKeyRed();
    else Checker.YunbaoTip();
  }

  /** A light runs up to the highest tier, and then to that of the next gaze. */
  private _runLight(): void {
    this._light = 0;
    this._moveLight();
    this.AddTimer(step, highest, this._moveLight);
  }

  private _moveLight(): void {
    this._light = this._light < highest ? this._light + 1 : 0;
    this.follow(this._showTier);
  }

  // Stars of the bag

  private _showBag(): void {
    const { quality } = GG.JiangXingDropModel;
    const placeOf = ({ handle }: ItemData) => this._order.get(handle) ?? this._order.size;
    const stars = starsInBag().sort((one, other) => placeOf(one) - placeOf(other));
    this.bagList.dataProvider = stars;
    const { length } = stars;
    const kinds = StringUtils.addColor(ItemBase.QUALITY_NAME[quality], Color.Blue);
    this.auto.labelDisplay!.textFlow = TextFlowMaker.generateTextFlow(`自动分解${kinds}及以下将星`);
    const room = `容量：|C:0x58BC58&T:${length}/${GG.Config.NewStarBaseConfig.Bag}|`;
    this.labRoom.textFlow = TextFlowMaker.generateTextFlow(room);
  }

  private _train(): void {
    const { selectHandle } = GG.JiangXingDropModel;
    const star = GG.UserBag.getItemDataByHandler(selectHandle);
    if (selectHandle < 0) GG.UserTips.InfoTip('请选择将星');
    else if (star) GG.ViewManager.open('JXNewStrengthPanel', star);
  }

  private _sort(): void {
    this._order = new Map(sortStars(starsInBag()).map(({ handle }, place) => [handle, place]));
    this.follow(this._showBag);
  }
}

/** The strongest first. */
function sortStars(stars: readonly ItemData[]): ItemData[] {
  const powers = new Map(stars.map((star) => [star, JxUtil.getJxPower(star)]));
  const orders = [
    (star: ItemData) => powers.get(star)!,
    ({ itemConfig }: ItemData) => itemConfig.quality,
    ({ configID }: ItemData) => configID,
  ];
  return [...stars].sort((one, other) => {
    const order = orders.find((rank) => rank(one) !== rank(other));
    return order ? order(other) - order(one) : 0;
  });
}

/*
 * Shows the stones of a soul on both sides of its avatar, with the cost of raising the chosen one
 * and the bonus for all of them together. A fixed set of slots is built once; showGrown places and
 * fills as many as the soul has and hides the rest. The number of the chosen stone ties the parts
 * together: the marked slot, the cost and the request that is sent all follow from it. Stones are
 * counted from 1 and slots from 0, so each crossing between them adds or takes away one.
 */
import { itemPicture } from '../../../assets/itemPicture';
import type { RewardEntry } from '../../../core/helpers/Util';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralSoulConst } from '../GeneralSoulConst';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import type { GeneralSoulRow } from '../tables';
import { GeneralSoulStoneMainItem } from './GeneralSoulStoneMainItem';
import { GrownSoulPage, SoulPage } from './SoulPage';

const GeneralSoulStoneMainSkin = pageSkin(
  'GeneralSoulStoneMainSkin',
  ...inMiddle(
    200,
    770,
    generalShowPanel('showPanel', { x: 360, y: 620, width: 1, height: 1, scaleX: 1.2, scaleY: 1.2 }),
    commonStarLevelItem('starLevel', { horizontalCenter: 0, y: 244 }),
    group('grpItem', { x: 0, y: 240, width: 720, height: 520, touchThrough: true }),
    entryButton('btnSuit', { label: '符石大师', icon: 'ui_jianghun_dashi', horizontalCenter: 0, y: 664 }),
    panel(
      { x: 12, y: 778, width: 696, height: 88 },
      label('labNextSuit', { look: 'heading', x: 24, y: 10, wordWrap: false }),
      label('labSuit', { look: 'note', x: 24, y: 48, wordWrap: false }),
      row('gpCurrent', { gap: 28, x: 140, y: 42 }),
    ),
    row(
      { gap: 8, align: 'center', horizontalCenter: 0, y: 872 },
      image('imgCost', { width: 40, height: 40 }),
      label('labCostName', { wordWrap: false }),
      label('labCostNum', { wordWrap: false }),
      image('btnAdd', { source: 'ui_tyzy_jiahao', width: 44, height: 44, touchEnabled: true }),
    ),
    stepBox('step', { x: 12, y: 926, text: '提升' }),
  ),
);

/**
 * Sets how many slots exist; a stone beyond the sixth would have none to be shown in.
 */
const mostStones = 6;

/** Half of them on each side of the soul. */
function placeOf(index: number, count: number): { x: number; y: number } {
  // Also the length of one column, so the count is taken to be even.
  const rows = count / 2;
  // Shorter columns are centred by moving them down 88, half a row, for each stone that they lack.
  // Of 6 stones, index 4 is at x 504, y 176; of 4 stones, index 3 is at x 504, y 176 + 88 = 264.
  return { x: index < rows ? 16 : 504, y: 176 * (index % rows) + 88 * (3 - rows) };
}

/** The stones of a soul. They rise as far as its stars let them, and all of them together give more. */
export class GeneralSoulStoneMainPanel extends skinned(GrownSoulPage, GeneralSoulStoneMainSkin) {
  static override NAME = '符石';
  static override TAG = TagType.GeneralSoulStone;

  /** Its number, from 1 on. */
  private _stone = 1;
  /**
   * Kept from the last redraw for btnAdd, which leads to the ways of getting this item. Undefined
   * when the stone has no cost.
   */
  private _cost: RewardEntry | undefined;
  private readonly _slots = Array.from({ length: mostStones }, () =>
    this.grpItem.addChild(new GeneralSoulStoneMainItem()),
  );

  override OnOpen(): void {
    this._stone = 1;
    this.btns = [this.step.btnUp];
    this.starLevel.SetImgS(GeneralSoulConst.mImgSource);
    super.OnOpen();
    this._slots.forEach((slot, index) => {
      this.AddClick(slot, () => {
        this._stone = index + 1;
        // The chosen stone decides the frame, the cost and the state of the step box, so the whole
        // content is drawn again and not just the slot.
        this.follow(this.UpdateContent);
      });
    });
    this.AddClick(this.btnAdd, () => this._cost && UserWarn.handleItemGetWay(this._cost.id));
    this.AddClick(this.btnSuit, () => GG.ViewManager.open('GeneralSoulStoneSuitWin', SoulPage.soul));
  }

  override OnClose(): void {
    super.OnClose();
    // The avatar is released on closing; showGrown sets it again when the page is next drawn.
    this.showPanel.CleanAvatar();
  }

  override GetCost(): readonly RewardEntry[] {
    // Follows the chosen stone, so the answer changes with each tap on a slot.
    return this.soul?.GetStoneUpCost(this._stone) ?? [];
  }

  override SendAdvance(): void {
    const stone = this._stone;
    // The stars of the soul limit its stones, so the request is held back with a tip until they
    // allow a step. A soul without info ends here too, because the negated undefined is true.
    if (!this.soul?.CheckStoneIsCanUpStone(stone)) {
      GG.UserTips.InfoTip('需提升将魂星级');
      return;
    }
    GG.GeneralSoulModel.SendStoneUp(SoulPage.soul, stone);
    // Starts as soon as the request is handed over and does not wait for an answer. Slots count
    // from 0, hence the minus one.
    UIHelper.PlayEff(this._slots[stone - 1]!.gpIcon, 'eff_ui_duanzao', 1.2);
  }

  protected override showGrown({ actionid }: GeneralSoulRow, soul: GeneralSoulInfo): void {
    this.showPanel.SetUpdateAvatarId(actionid);
    this.starLevel.level = soul.starLv;
    const count = soul.GetStoneNum();
    // Another soul can have fewer stones: with stone 5 chosen, a soul with 4 falls back to stone
    // 1. This has to precede both the slots and the cost, which rely on a stone that exists.
    if (this._stone > count) this._stone = 1;
    this._showStones(soul, count);
    const next = soul.GetNextSuitLevel();
    // No next level means that the last goal has been reached, and the text says so.
    this.labNextSuit.text = `下一目标：${next ? `全部符石+${next}` : '已满级'}`;
    const ofSuit = soul.GetStoneSuitAttr();
    // The label holds only the heading, or the word for none; the attributes themselves go into
    // the row beside it.
    this.labSuit.text = `当前加成：${ofSuit.length ? '' : '无'}`;
    UIHelper.SetGroupAttrs(this.gpCurrent, ofSuit);
    this._showCost(soul);
  }

  private _showStones(soul: GeneralSoulInfo, count: number): void {
    this._slots.forEach((slot, index) => {
      const stone = index + 1;
      slot.visible = index < count;
      // Stops before the model is asked about a stone that this soul does not have.
      if (!slot.visible) return;
      // Places depend on the count, so they are set on each redraw: the same slot moves when a
      // soul with another number of stones is chosen.
      Object.assign(slot, placeOf(index, count));
      slot.show({
        isChosen: stone === this._stone,
        picture: soul.GetStoneIcon(),
        level: soul.GetStoneLevel(stone),
        attributes: soul.GetStoneAttr(stone),
        rates: soul.GetStoneAttr2(stone),
      });
    });
  }

  private _showCost(soul: GeneralSoulInfo): void {
    const costs = soul.GetStoneUpCost(this._stone);
    this._cost = costs?.[0];
    // Undefined tells the box that the stone is at its top level, while an empty list only says
    // that no cost was found. The box is given just the first cost, the same one that the line
    // above it names.
    this.step.show(soul.CheckStoneIsMaxLevel(this._stone) ? undefined : (costs?.slice(0, 1) ?? []));
    if (!this._cost) return;
    const { type, id } = this._cost;
    const { name = '', quality = 0 } = GG.GetItem(id) ?? {};
    this.imgCost.source = itemPicture(id);
    this.labCostName.text = `${name}：`;
    ItemBase.SetColor(this.labCostName, quality);
    this.labCostNum.text = ownedOf(type, id);
  }
}

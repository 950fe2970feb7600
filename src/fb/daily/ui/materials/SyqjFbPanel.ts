/*
 * Runs the flood dungeon in a popup: a row of difficulties, the rewards of the chosen one, and a
 * single button that challenges or sweeps. The position in _chosen ties it together: it is set
 * when the children are created, moved by _choose, and read by UpdateContent for drawing and by
 * _use for the request. Payment and sending are left to useDifficulty.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { column } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { isFighting } from '../../../../shared/dungeons/dungeonFights';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { FbUse, FLOOD } from '../../MaterialFbModel';
import type { MaterialFbRow } from '../../tables';
import { type FloodDifficulty, SyqjFbItem } from './SyqjFbItem';
import { triesText, useDifficulty } from './useDifficulty';

/**
 * Width of a card plus its gap, 148 + 8. Scrolling counts in these steps, so it must change
 * together with the width in SyqjFBItemSkin.
 */
const pitch = 156;
const shown = 4;

const SyqjFBSkin = popupSkin(
  'SyqjFBSkin',
  { title: '水淹七军', width: 692, gap: 20 },
  scroller(
    { width: shown * pitch, height: 190 },
    rowList('difficulties', { itemRenderer: SyqjFbItem, gap: pitch - 148, paddingLeft: 4 }),
  ),
  label({ text: '通关奖励', look: 'heading' }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 14 }),
  column(
    { gap: 8, align: 'center' },
    priceIcon('price'),
    button('btnUse', { minWidth: 220 }),
    label('lbTries', { look: 'note', wordWrap: false }),
  ),
);

/** The flood that swallowed seven armies: one dungeon, whose difficulties are chosen first. */
export class SyqjFbPanel extends skinned(PopupView, SyqjFBSkin) {
  static override NAME = '水淹七军';
  static override TITLE = '水淹七军';
  static override ICON = 'ui_fuben_syqj';
  static override TAG = TagType.SYQJ;
  static override OPENID = DeblockingType.TYPE_2102;

  /** Tells the frame to call the window when it is shown. */
  readonly ICommonWindowTitle = true;
  /**
   * Counted from 0, unlike the index of a row.
   */
  private _chosen = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Needed before OnOpen, which scrolls to this position.
    this._chosen = highestInReach();
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddItemClick(this.difficulties, this._choose);
    this.AddClick(this.btnUse, this._use);
    this.follow(this.UpdateContent);
    // The furthest scroll step that still fills the view: 8 rows with 4 shown give 4. With fewer
    // rows than fit it is negative and is raised to 0 below.
    const last = GG.MaterialFbModel.difficultiesOf(FLOOD).length - shown;
    // Leaves two cards before the chosen one where possible. Position 3 scrolls by one card, 156;
    // position 7 of 8 would ask for 5 steps and is held at 4, which is 624.
    this.difficulties.scrollH = pitch * Math.min(Math.max(this._chosen - 2, 0), Math.max(last, 0));
  }

  UpdateContent(): void {
    const model = GG.MaterialFbModel;
    const rows = model.difficultiesOf(FLOOD);
    this.difficulties.dataProvider = rows.map((cfg): FloodDifficulty => ({ cfg, chooseIdx: this._chosen }));
    const row = rows[this._chosen];
    // The list is emptied when there is no row at the chosen position.
    this.list.dataProvider = row?.dailyAward ?? [];
    // Must follow the same test as _use, so that the button does what it says.
    this.btnUse.label = row && model.isFirstPass(FLOOD, row.index) ? '扫荡' : '挑战';
    // The price belongs to the dungeon, so it is the same for every difficulty.
    const cost = model.nextCost(FLOOD);
    UIHelper.SetVisible(this.price, cost !== undefined);
    if (cost) this.price.setCost(cost);
    this.lbTries.text = triesText(FLOOD);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnUse };
  }

  private _choose({ item: { cfg }, itemIndex }: ListItemEvent<FloodDifficulty>): void {
    if (itemIndex === this._chosen) return;
    // The old choice stays. Order is not checked here, so a difficulty that is not yet next can be
    // looked at, and _use refuses it.
    if (cfg.power > GG.actorModel.power) {
      GG.UserTips.InfoTip('战力不足');
      return;
    }
    this._chosen = itemIndex;
    // Changing the field redraws nothing by itself; this draws the highlight, rewards and button
    // for the new position.
    this.follow(this.UpdateContent);
  }

  private _use(): void {
    const model = GG.MaterialFbModel;
    const row = model.difficultiesOf(FLOOD)[this._chosen];
    if (!row || isFighting()) return;
    const isPassed = model.isFirstPass(FLOOD, row.index);
    // Power is asked for sweeps as well here, whereas DifficultyItem asks it for challenges only.
    if (row.power > GG.actorModel.power) GG.UserTips.InfoTip('战力不足');
    else if (model.getMaterialCount(FLOOD) < 1) GG.UserTips.InfoTip('次数不足');
    else if (!isPassed && !model.isNext(row)) GG.UserTips.InfoTip('需通关前一难度');
    else useDifficulty(row, isPassed ? FbUse.Sweep : FbUse.Challenge);
  }
}

/** Position of the highest difficulty that the player could try now. */
function highestInReach(): number {
  const model = GG.MaterialFbModel;
  const rows: readonly MaterialFbRow[] = model.difficultiesOf(FLOOD);
  // The first row that is out of order or too strong ends the reach. With the first passed and
  // power for the second only, end is 2 and the result 1.
  const end = rows.findIndex((row) => !model.isNext(row) || row.power > GG.actorModel.power);
  // If no row fails, the last one is taken. The lower bound covers an empty table and a first row
  // that is already too strong.
  return Math.max(0, (end < 0 ? rows.length : end) - 1);
}

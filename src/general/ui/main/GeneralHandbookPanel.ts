/*
 * Lists the generals by quality, from 4 down to 1, each quality under its own heading, and offers
 * to collect rewards in one go. The chosen camp is kept in the static SELECT_IDX, so other code
 * can read it too. Both opening and tapping a tab lead to _showCamp, which stores the camp and
 * then has _show rebuild the rows in one collection that the list keeps throughout.
 */
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralTabItem } from '../../../shared/general/GeneralTabItem';
import { BaseView } from '../../../ui/framework/BaseView';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { GeneralConst } from '../../constants/GeneralConst';
import { columns, GeneralHandbookRow, type HandbookRow } from './GeneralHandbookRow';

/**
 * The rewards state lifts the bottom of the scroller from 8 to 100, which keeps the last row clear
 * of the button: that one reaches up to 14 + 72 = 86.
 */
const GeneralHandbookSkin = skin(
  'GeneralHandbookSkin',
  { width: 720, touchEnabled: false, touchThrough: true },
  tabBar('tabBar', { itemRenderer: GeneralTabItem, gap: 4, horizontalCenter: 0, top: 10 }),
  scroller(
    'scroller',
    { x: 22, width: 676, top: 82, bottom: 8 },
    list('list', { itemRenderer: GeneralHandbookRow, gap: 12, paddingTop: 4, paddingBottom: 8 }),
  ),
  dottedButton('btnAll', {
    label: '一键领取',
    width: 240,
    height: 72,
    horizontalCenter: 0,
    bottom: 14,
    visible: false,
  }),
).withStates({
  normal: {},
  rewards: { scroller: { bottom: 100 }, btnAll: { visible: true } },
});

/** The kind of general that the tutorial points at. */
const guided = 3301;

/** Every general there is, the best first. */
export class GeneralHandbookPanel extends skinned(BaseView, GeneralHandbookSkin) {
  static override ICON = 'wj_tj';
  static override NAME = '图鉴';
  static override TITLE = '图鉴';
  static override BG = WindowBgType.BG1;
  static override TAG = TagType.GeneralHandbook;
  static readonly MAX_QUALITY = 4;
  /** The camp that was chosen last, 0 for all. Who looks at one of the generals goes on to the next of that camp. */
  static SELECT_IDX = 0;

  private readonly _rows = new ArrayCollection<HandbookRow>();

  override OnOpen(): void {
    this.AddItemClick(this.tabBar, this._choose);
    this.AddClick(this.btnAll, () => GG.GeneralModel.generalHandbookModel.OnekeyGainRewards());
    this.tabBar.dataProvider = GG.GeneralModel.GetGeneralCampInfoArray();
    this.list.dataProvider = this._rows;
    this._showCamp(0);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    // Headings have a title and no cells, so the test for cells must come before they are
    // searched.
    const hasGuided = (row: HandbookRow) => 'cells' in row && row.cells.some(({ data }) => data.mPetId === guided);
    const at = this._rows.source.findIndex(hasGuided);
    // Row 0 is a heading when there are any rows, so 1 is the first row with generals and serves
    // when the guided one is not listed.
    const row = this.list.getElementAt(at < 0 ? 1 : at) as GeneralHandbookRow | undefined;
    this.scroller.validateNow();
    // Brings the row into view, since the target would otherwise lie outside the visible part;
    // without a row the list goes to the top.
    this.list.scrollV = row?.y ?? 0;
    return { 1: row?.cells.find((cell) => cell.data?.data.mPetId === guided) ?? row?.cells[0] };
  }

  private _choose({ itemIndex }: ListItemEvent): void {
    if (itemIndex !== GeneralHandbookPanel.SELECT_IDX) this._showCamp(itemIndex);
  }

  private _showCamp(camp: number): void {
    // Set before _show is handed over, because that reads the camp from here and not from an
    // argument.
    GeneralHandbookPanel.SELECT_IDX = this.tabBar.selectedIndex = camp;
    this.scroller.stopAnimation();
    this.follow(this._show);
    this.list.scrollV = 0;
  }

  private _show(): void {
    const hasReward = GG.GeneralModel.generalHandbookModel.HasActReward();
    this.currentState = hasReward ? 'rewards' : 'normal';
    this.btnAll.redPoint.visible = hasReward;
    // A length of 4 gives 1, 2, 3, 4, reversed to 4, 3, 2, 1, so the best quality comes first.
    const qualities = Array.from({ length: GeneralHandbookPanel.MAX_QUALITY }, (_, index) => index + 1).reverse();
    this._rows.replaceAll(qualities.flatMap((quality) => rowsOf(quality, GeneralHandbookPanel.SELECT_IDX)));
  }
}

/** A quality without generals has no heading either. */
function rowsOf(quality: number, camp: number): HandbookRow[] {
  const { generalHandbookModel: handbook } = GG.GeneralModel;
  const cells = handbook.GetAllListByQaulity(quality, camp).map((general) => ({
    data: general,
    isAct: handbook.CheckIsActByGeneralId(general.mPetId),
    showZZ: true,
  }));
  if (!cells.length) return [];
  const rows: HandbookRow[] = [{ title: GeneralConst.GENERAL_LONG_TITLE_STR[quality] ?? '' }];
  // Cuts the cells into rows of at most columns. Were columns 3, seven cells would start rows at
  // 0, 3 and 6, the last holding a single cell.
  for (let at = 0; at < cells.length; at += columns) rows.push({ cells: cells.slice(at, at + columns) });
  return rows;
}

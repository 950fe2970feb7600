/*
 * Shows the ranking of the pass: three podium slots, a scrolling list from place 4 on, and the
 * player's own place with a button that scrolls to it. Opening asks the server for the ranks, and
 * _showRanks redraws everything from the ranking model. Until there is data, the slots are blank
 * and the list shows its empty text.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { RankingModel } from '../../../pvp/ranking/RankingModel';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSize } from './RewardTrackPage';
import { ZLRankItem, zlTopThreeItem } from './ZLRankItem';

/**
 * Must equal the height of ZLRankItem, and the list must keep its gap of 0, or _locate scrolls to
 * the wrong row.
 */
const rowHeight = 103;
const podium = 3;
const listed = 100;

const ZhanLingRankSkin = skin(
  'ZhanLingRankSkin',
  pageSize,
  image({ source: pictures.rowChosen, left: 0, right: 0, top: 0, height: 232 }),
  zlTopThreeItem('second', { x: 4, y: 20 }),
  zlTopThreeItem('first', { x: 200, y: 12 }),
  zlTopThreeItem('third', { x: 396, y: 20 }),
  scroller(
    'scroller',
    { left: 0, right: 0, top: 244, bottom: 82 },
    list('rows', { itemRenderer: ZLRankItem, gap: 0, whenEmpty: '虚位以待' }),
  ),
  label({ text: '我的排名', look: 'note', x: 14, bottom: 28, wordWrap: false }),
  label('lbOwn', { look: 'heading', x: 116, bottom: 24, wordWrap: false }),
  button('btnLocate', { label: '定位', skinName: 'BlueButtonSkin', minWidth: 150, right: 0, bottom: 6 }),
);

/** The players with the highest passes. */
export class ZhanLingRank extends skinned(BaseView, ZhanLingRankSkin) {
  static override ICON = 'ui_zl_yqz_phb1';

  override OnOpen(): void {
    this.AddClick(this.btnLocate, this._locate);
    this.follow(this._showRanks);
    GG.RankingModel.sendRank(RankingModel.RANK_TYPE_ZL);
  }

  private get _ranking() {
    return GG.RankingModel.ranks.get(RankingModel.RANK_TYPE_ZL);
  }

  private _showRanks(): void {
    const { datas = [], selfRank = 0 } = this._ranking ?? {};
    // Each slot is called even when there are fewer than three players, because the undefined
    // record is what blanks it.
    for (const [index, slot] of [this.first, this.second, this.third].entries()) slot.show(index + 1, datas[index]);
    this.rows.dataProvider = datas.slice(podium);
    this.lbOwn.text = selfRank > 0 ? `第${selfRank}名` : '未上榜';
    // The podium is always in view and places past 100 are not sought in the list, so the button
    // is offered for places 4 to 100.
    this.btnLocate.visible = selfRank > podium && selfRank <= listed;
  }

  private _locate(): void {
    const { selfRank = 0 } = this._ranking ?? {};
    // The furthest useful scroll position; it is 0 when the rows do not fill the view.
    const end = Math.max(0, this.rows.numElements * rowHeight - this.scroller.height);
    // Place 4 is the first row, so place 10 lies at (10 - 3 - 1) * 103 = 618. Near the end of the
    // list the limit wins, which keeps the last row at the bottom edge.
    this.rows.scrollV = Math.min(end, (selfRank - podium - 1) * rowHeight);
  }
}

/*
 * Shows one ranking at a time: the list of rankings at the left, the podium, the player's own
 * place and a page of ten rows. `_type` and `_page` hold what is chosen. Choosing a ranking or
 * turning a page sets them first and then follows `_show`, which reads them together with the
 * model's answer and fills the whole page. `_showKeys` and `_showWorship` are followed separately,
 * as they depend on other data.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { pageButton } from '../../../ui/widgets/lists/PageButton';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { RankKey } from '../RankingModel';
import { captionOf, rankNumber } from '../rankKinds';
import { KeyItem } from './KeyItem';
import { phbShowPanel } from './PHBShowPanel';
import { ValueItem } from './ValueItem';

const perPage = 10;
/**
 * Left edge of everything beside the list of rankings; the podium, rows and buttons are placed
 * relative to it.
 */
const right = 160;
const line = { wordWrap: false } as const;

const RankingWinSkin = pageSkin(
  'RankingWinSkin',
  scroller({ x: 8, y: 12, width: 144, height: 1046 }, list('keyList', { itemRenderer: KeyItem, gap: 8 })),
  loopingEffect('light', { x: right + 216, y: 76, width: 120, height: 120 }),
  phbShowPanel('top2Panel', { x: right, y: 34 }),
  phbShowPanel('top1Panel', { x: right + 186, y: 4 }),
  phbShowPanel('top3Panel', { x: right + 372, y: 34 }),
  panel(
    { x: right, y: 336, width: 552, height: 88 },
    row({ x: 18, y: 12, gap: 8 }, label({ text: '我的排名:', ...line }), label('lbRank', { look: 'heading', ...line })),
    row({ x: 18, y: 46, gap: 8 }, label('lbCaption', line), label('lbValue', { look: 'heading', ...line })),
    dottedButton('btnWorship', { label: '膜拜', right: 14, verticalCenter: 0, width: 150, height: 54 }),
  ),
  list('list', { itemRenderer: ValueItem, gap: 3, x: right, y: 430, width: 552, height: 568 }),
  pageButton('page', { x: right + 20, y: 1002 }),
  button('btnReturn', { label: '返回', skinName: 'BlueButtonSkin', x: right + 402, y: 1002, width: 150, height: 60 }),
);

/** The rankings, each with its first three on a podium, ten players a page and the player's own place. */
export class RankingWinPanel extends skinned(BaseView, RankingWinSkin) {
  static override TITLE = '排行';
  static override ICON = 'ui_phb_phb';
  static override BG = WindowBgType.BG2;
  static override OPENID = DeblockingType.TYPE_86;

  private _type = 1;
  private _page = 1;

  override OnOpen(): void {
    this.AddItemClick(this.keyList, () => {
      // With nothing selected the type falls back to the current one. A click on the ranking
      // already shown therefore does nothing, and the player keeps his page.
      const { type = this._type } = (this.keyList.selectedItem as RankKey | undefined) ?? {};
      if (type !== this._type) this._choose(type);
    });
    this.AddClick(this.btnWorship, () => GG.RankingModel.sendWorship());
    this.AddClick(this.btnReturn, () => GG.ViewManager.close('RankingWin'));
    this.observe(MessageDef.PAGE_BUTTON_UPDATE, this._turnTo);
    this.registerTag(TagType.Worship, this.btnWorship.redPoint);
    this.light.show('eff_ui_ton_daguang');
    // Comes before `_showKeys` is followed, because that marks the entry whose type is in `_type`.
    // A panel that is opened again starts with type 1, not with the last choice.
    this._choose(1);
    for (const show of [this._showKeys, this._showWorship]) this.follow(show);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 2: this.btnWorship };
  }

  private _choose(type: number): void {
    // Both fields are set before `_show` is followed, since it reads them. The page goes back to 1
    // because a page number of one ranking means nothing in the next.
    this._type = type;
    this._page = 1;
    this.page.setPage(1);
    // The request carries the `type` of this call, not the field, so each call of `_choose` asks
    // for its own ranking.
    this.askEveryMinute(() => GG.RankingModel.sendRank(type));
    this.follow(this._show);
  }

  private _turnTo(page: number): void {
    this._page = page;
    this.follow(this._show);
  }

  private _showKeys(): void {
    const keys = GG.RankingModel.getKeyItemData();
    this.keyList.dataProvider = keys;
    // Higher levels open others, which may stand before it.
    this.keyList.selectedIndex = keys.source.findIndex(({ type }) => type === this._type);
  }

  /** What came earlier is shown until the answer is there. */
  private _show(): void {
    const { _type: type } = this;
    const ranking = GG.RankingModel.ranks.get(type);
    const { selfRank, value, datas = [] } = ranking ?? {};
    this.lbCaption.text = captionOf(type);
    // Without an answer the text stays empty. With one, a rank of 0 or none means that the player
    // is not in the ranking.
    this.lbRank.text = ranking ? selfRank || '未上榜' : '';
    // A value of 0 or none falls back to what the model knows of the player for this type, and
    // then to 0.
    this.lbValue.text = ranking ? rankNumber(value || GG.RankingModel.getTypePower(type) || 0) : '';
    for (const [at, slot] of [this.top1Panel, this.top2Panel, this.top3Panel].entries()) {
      const place = at + 1;
      slot.show(
        place,
        datas.find(({ pos }) => pos === place),
        type,
      );
    }
    // 23 players make 3 pages; an empty ranking still has one.
    const pages = Math.max(1, Math.ceil(datas.length / perPage));
    // A newer answer may be shorter: on page 3 with only 12 players left, the page becomes 2
    // instead of showing no rows.
    this._page = Math.min(this._page, pages);
    this.page.setMax(pages);
    // Pages count from 1, so page 2 takes the indexes 10 to 19; slice cuts the last page short by
    // itself.
    const shown = datas.slice(perPage * (this._page - 1), perPage * this._page);
    // Each row carries the type as well, because the text for how far somebody is depends on it.
    this.list.dataProvider = shown.map((entry) => ({ entry, type }));
  }

  private _showWorship(): void {
    UIHelper.setGray(this.btnWorship, GG.RankingModel.isRedPoint());
  }
}

/*
 * Lists what can be donated, shows how many donations are used today and offers two links to
 * places where the items are found. The rows come from the config table and are drawn by
 * GangJanXianItem, which also carries out the donation. This window itself handles only the
 * counter and the links, and both links close it on the way.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { mayFight } from '../../../fight/mayFight';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { popupSkin } from '../../../ui/framework/PopupView';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GuildPopup } from '../GuildPopup';
import { GangJanXianItem } from './GangJanXianItem';

const link = { touchEnabled: true, wordWrap: false, height: 52, verticalAlign: 'middle' } as const;

/**
 * The scroller has a greatest height and no fixed one, so a short list need not take up 640.
 */
const GangJuanXianListSkin = popupSkin(
  'GangJuanXianListSkin',
  { title: '联盟捐献', width: 680 },
  label('lbTimes', { wordWrap: false }),
  scroller({ width: 600, maxHeight: 640 }, list('listGang', { itemRenderer: GangJanXianItem, gap: 6 })),
  row(
    { gap: 28, align: 'center' },
    label({ text: '获取途径：', look: 'note', wordWrap: false }),
    label('get_txt1', link),
    label('get_txt2', link),
  ),
);

/** What the player can give to his guild, and where he finds it. */
export class GangJuanXianListWin extends skinned(GuildPopup, GangJuanXianListSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The wording is fixed, so it is set once with the children; the clicks on these labels are
    // bound in OnOpen.
    UIHelper.SetLinkStyleLabel(this.get_txt1, '联盟副本');
    UIHelper.SetLinkStyleLabel(this.get_txt2, '联盟地图');
  }

  override OnOpen(): void {
    super.OnOpen();
    // The rows are taken from the config at each opening. Only the counter is put under follow
    // below, since the table does not depend on what the player does.
    this.listGang.dataProvider = rowsOf(GG.Config.GuildDonateConfig);
    this.AddClick(this.get_txt1, this._showTasks);
    this.AddClick(this.get_txt2, this._goToMap);
    this.follow(this._showTimes);
  }

  private _showTimes(): void {
    // A missing limit or count is shown as 0, the same fallback that isDoneForToday in
    // GangJanXianItem uses, so the text and the check agree.
    const { maxcount: most = 0 } = GG.Config.GuildConfig;
    this.lbTimes.text = `今日捐献次数：${GG.GangModel.mCoutributeCount ?? 0}/${most}`;
  }

  private _showTasks(): void {
    this.CloseSelf();
    // The second argument names the page wanted inside the window that the first one names.
    GG.ViewManager.openUI('GangMainWin', 'GangTaskPanel');
  }

  private _goToMap(): void {
    // Asked before closing: if the player may not go, this window stays open and nothing else
    // happens.
    if (!mayFight()) return;
    this.CloseSelf();
    GG.ViewManager.Guide(ViewIndexDef.TYPE_1060);
  }
}

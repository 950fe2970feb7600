import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { vlwsMainPanel } from './vlwsMainPanel';

/** The knockout tournament; its title tells which league plays. */
export class vlwsMainWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(vlwsMainPanel);

  /** May be told on which page of the tournament to begin. */
  override OnOpen(tab = 0, page?: number): void {
    this.showPages(tab, page);
    this.follow(this._showLeague);
    this.AddLoopTimer(1000, this._noteViewer);
  }

  override OnClose(): void {
    GG.vlwsModel.WinOpenState = false;
  }

  /** Whoever has gone on to a shop or to recharges is not led to a fight. */
  private _noteViewer(): void {
    GG.vlwsModel.WinOpenState = LayerManager.UI_Main.children.at(-1) === this;
  }

  private _showLeague(): void {
    vlwsMainPanel.TITLE = GG.vlwsModel.Cross ? '跨服联赛' : '本服联赛';
    this.commonWindowBg.SetTitle(vlwsMainPanel.TITLE);
  }
}

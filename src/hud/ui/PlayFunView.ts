import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { button } from '../../engine/ui/Button';
import { group } from '../../engine/ui/Group';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { hangProfitBoxView } from '../../fight/hud/side/HangProfitBoxView';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { whole } from '../../ui/framework/skinParts';
import { showWaitingPoster } from '../levelPosters';
import { fubenBossWinView } from '../quest/FubenBossWinView';
import { fateItemView } from './FateItemView';

const MainPlayFunViewSkin = skin(
  'MainPlayFunViewSkin',
  { touchEnabled: false, touchThrough: true },
  fateItemView('fateInfo', { left: 8, top: 130, touchEnabled: true }),
  group(
    { left: 12, bottom: 170, width: 140, height: 130, touchEnabled: true, touchThrough: false },
    hangProfitBoxView('profitBox', { left: 0, top: 0, touchEnabled: false, touchChildren: false }),
  ),
  group(
    { right: 12, bottom: 160, width: 200, height: 146 },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    label('lbStage', { look: 'heading', horizontalCenter: 0, top: 10, wordWrap: false }),
    part(ProgressBar)('barBoss', { left: 14, right: 14, top: 46, height: 24 }),
    button('btnChallenge', { label: '挑战首领', left: 10, right: 10, bottom: 8 }),
  ),
  // Above the box, whose light reaches up to it.
  fubenBossWinView('taskCom', { left: 12, bottom: 318 }),
);

/** What lies over the idle field: the functions to come, and the boss of the stage. */
export class PlayFunView extends skinned(BaseEuiView, MainPlayFunViewSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;

  override OnOpen(): void {
    this.AddClick(this.fateInfo, () => GG.ViewManager.open('FuncOpenPreview'));
    this.AddClick(this.btnChallenge, () => GG.getFightModel()?.sendBoss());
    this.observe(MessageDef.Now_Kill_Monter, this._show);
    this.observe(MessageDef.GUANQIA_CHANGE, this._show);
    this.fateInfo.DoOpen();
    this.profitBox.Init();
    this.taskCom.DoOpen();
    this.AddLoopTimer(1000, this._checkIncome);
    this._show();
    showWaitingPoster();
  }

  override OnClose(): void {
    this.profitBox.DoClose();
    this.taskCom.DoClose();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.taskCom.gp, 3: this.btnChallenge };
  }

  /** Kept for the next opening. */
  override destoryView(): void {}

  /** A dot tells when there is no room for more. */
  private _checkIncome(): void {
    const { drop_times: most = Infinity } = GG.Config.ChaptersCommonConfig ?? {};
    this.profitBox.setRedPoint(serverClock.seconds - GG.UserFb.mProfitPro >= 60 * most);
  }

  private _show(): void {
    const { guanqiaID, killMonsterCount, bossNeedWave } = GG.UserFb;
    this.lbStage.text = `第${Math.max(1, guanqiaID)}关`;
    this.barBoss.maximum = bossNeedWave;
    this.barBoss.value = killMonsterCount;
  }
}

import type { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import type { Button } from '../../engine/ui/Button';
import type { Label } from '../../engine/ui/Label';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { BattleStatisticsAssist } from './BattleStatisticsAssist';
import type { CommonEffItem } from './CommonEffItem';

const usualSeconds = 5;

/**
 * Base of the windows that end a battle. They close by themselves after a while; whichever way they close, what
 * follows runs once.
 */
export class ResultBasePanel extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly showsGains = true;
  declare readonly closeBtn: Button;
  declare readonly lbClose: Label;
  declare readonly titleLabel?: Label;
  declare readonly eff?: CommonEffItem;
  declare readonly btnStatistics?: Button;
  protected closeFunc: (() => void) | undefined;
  private m_EndTime = usualSeconds;
  private m_LbStr = '秒后自动关闭';
  private _kind: FightType | undefined;

  EndTime(seconds?: number): void {
    this.m_EndTime = seconds || usualSeconds;
  }

  SetCloseFunc(close: (() => void) | undefined): void {
    this.closeFunc = close;
  }

  SetBlText(text: string): void {
    this.m_LbStr = text;
  }

  SetBtnLabel(text: string): void {
    this.closeBtn.label = text;
  }

  SetTitleLabel(text: string): void {
    if (this.titleLabel) this.titleLabel.text = text;
  }

  /** What every result has in common; the light behind the title comes with the outcome. */
  protected begin(close: (() => void) | undefined, seconds: number, isWin?: boolean): void {
    this.SetCloseFunc(close);
    this.EndTime(seconds);
    if (isWin !== undefined) this.eff?.isShowEff(isWin);
    this.AddClick(this.closeBtn, this.CloseSelf);
    this._countDown();
    this.AddTimer(1000, 0, this._countWhileSeen);
  }

  /** Offers the statistics where that kind of battle has them. */
  protected offerStatistics(kind: FightType | undefined): void {
    this._kind = kind;
    const button = this.btnStatistics;
    if (!button) return;
    button.visible = button.includeInLayout = BattleStatisticsAssist.IsShowTypeByFBType(kind) !== 0;
    this.AddClick(button, this._showStatistics);
  }

  override OnClose(): void {
    const close = this.closeFunc;
    this.closeFunc = undefined;
    this.eff?.clearEff();
    close?.();
  }

  /** The countdown pauses while another window covers the result. */
  private _countWhileSeen(): void {
    if (!LayerManager.isBeneath(this)) this._countDown();
  }

  private _countDown(): void {
    this.m_EndTime--;
    this.lbClose.text = `${this.m_EndTime}${this.m_LbStr}`;
    if (this.m_EndTime <= 0) this.CloseSelf();
  }

  /** Leaves the battle first; the statistics stay until the next one. */
  private _showStatistics(): void {
    const statistics = GG.getFightModel()?.GetBattleStatisticsAssist();
    const kind = this._kind;
    this.CloseSelf();
    GG.ViewManager.open('ResultBattleStatisticsWin', statistics?.GetSelfMap(), statistics?.GetOtherMap(), kind);
  }
}

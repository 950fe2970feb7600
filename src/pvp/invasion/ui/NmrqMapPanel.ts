/*
 * Lies over the invasion map with the timer, the wave, the top of the damage ranking and the
 * buttons for props, inspiring and auto mode. The display methods only read the model, and the
 * buttons open windows or change the model, so no state of the event is kept here. The one thing
 * the panel counts itself is the short countdown before a wave. Its clock also takes the player
 * off the map when the event is over.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { DateFormats } from '../../../core/time/DateFormats';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { noticeBand } from '../../../shared/screen/noticeBand';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * Spread into several labels, so a change here reaches the timer, the wave, the bonus and the
 * ranking alike.
 */
const line = { look: 'number', wordWrap: false } as const;
const lit = { x: 8, y: 0, width: 72, height: 72 } as const;
const prop = { width: 88, height: 100 } as const;
/** Over the last lines of the chat. */
const overChat = 250;

const NmrqMapPanelSkin = skin(
  'NmrqMapPanelSkin',
  {},
  panel(
    { left: 8, top: noticeBand.bottom, width: 350, height: 210 },
    label('lbTimer', { ...line, left: 16, top: 14 }),
    row({ left: 16, top: 44, gap: 24 }, label('lbCurNum', line), label('lbAddition', line)),
    label({ ...line, look: 'heading', text: '伤害排行', left: 16, top: 76 }),
    column('gRankLb', { left: 16, top: 114, gap: 6 }, label(line), label(line), label(line)),
  ),
  button('btnClose', { label: '离开', skinName: 'RedButtonSkin', right: 12, top: noticeBand.bottom, minWidth: 120 }),
  column(
    { right: 14, top: noticeBand.bottom + 80, gap: 10 },
    entryButton('btnRank', { icon: 'ui_nmrq_paihang', label: '积分奖励' }),
    entryButton('btnInspire', { icon: 'ui_nmrq_guwu', label: '伤害鼓舞' }),
    entryButton('btnAuto', { label: '自动战斗' }),
  ),
  row(
    { left: 12, bottom: overChat, gap: 16 },
    group(prop, entryButton('btnSpeed', { icon: 'ui_nmrq_jiasu', label: '出征鼓' }), loopingEffect('eff0', lit)),
    group(prop, entryButton('btnReinforce', { icon: 'ui_nmrq_yuanjun', label: '援军令' }), loopingEffect('eff1', lit)),
    group(prop, entryButton('btnShield', { icon: 'ui_nmrq_hudun', label: '玄铁盾' }), loopingEffect('eff2', lit)),
  ),
  column(
    'gTips',
    { horizontalCenter: 0, verticalCenter: -160, gap: 10, align: 'center', visible: false },
    label('lbWaveNum', { look: 'title', size: 44, stroke: 4, wordWrap: false }),
    image('imgCount'),
  ),
);

/** Seconds before the troops of a wave come. */
const countdown = 3;
const propLight = 'eff_ui_huodongtubiao';

/** Over the map of the invasion: how long it takes, who deals how much, and what the player can do beside fighting. */
export class NmrqMapPanel extends skinned(BaseEuiView, NmrqMapPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_GAME_MAP;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.BOTTOM;

  /**
   * The number now shown in the countdown before a wave, from 3 down to 1.
   */
  private _count = countdown;

  override OnOpen(): void {
    this._listen();
    for (const show of [this._show, this._showRanking, this._showAuto]) this.follow(show);
    this.AddLoopTimer(1000, this._showTime);
    // Asked for on opening; as long as there is no ranking data, the rows show their placeholder.
    GG.NmrqModel.SendGetRank();
  }

  private _listen(): void {
    // Kinds of props count from 1 and positions from 0: the first button opens kind 1, the third
    // kind 3. The lights in _show rely on the same order.
    for (const [at, control] of [this.btnSpeed, this.btnReinforce, this.btnShield].entries()) {
      this.AddClick(control, () => GG.ViewManager.open('NmrqUserPropPanel', at + 1));
    }
    this.AddClick(this.btnRank, () => GG.ViewManager.open('NmrqRankRewardsWin'));
    this.AddClick(this.btnInspire, inspire);
    this.AddClick(this.btnClose, leave);
    this.AddClick(this.btnAuto, () => GG.NmrqModel.setAuto(!GG.NmrqModel.isAutoFight));
    this.observe(MessageDef.NMQR_SHOW_COUNTER, this._announce);
  }

  private _show(): void {
    const { nWaveNum, nInspireTimes } = GG.NmrqModel;
    const { worldmoncnt, guwuTime } = GG.Config.nanmanBaseConfig;
    // Hidden as long as no wave has come, when the number is still 0.
    UIHelper.SetVisible(this.lbCurNum, nWaveNum > 0);
    this.lbCurNum.text = `波数 ${nWaveNum}/${worldmoncnt}`;
    this.lbAddition.text = `伤害+${percent(guwuTime * nInspireTimes)}%`;
    for (const [at, light] of [this.eff0, this.eff1, this.eff2].entries()) {
      // Lit while the player owns at least one prop of that kind; undefined stands for no effect.
      light.show(GG.NmrqModel.GetItemCount(at + 1) > 0 ? propLight : undefined);
    }
  }

  private _showRanking(): void {
    const { attackinfos = [] } = GG.NmrqModel.rankData ?? {};
    // The skin fixes the number of rows at three. Further entries are ignored, and a row without
    // an entry, or whose entry has no name, shows the placeholder.
    for (const [at, child] of this.gRankLb.children.entries()) {
      const { name, injure = 0 } = attackinfos[at] ?? {};
      const text = name === undefined ? '暂无' : `${name}  ${CommonUtils.overLength(injure)}`;
      // The cast holds because the skin puts nothing but labels into this column.
      (child as Label).text = `${at + 1} ${text}`;
    }
  }

  private _showAuto(): void {
    const { isAutoFight } = GG.NmrqModel;
    this.btnAuto.icon = isAutoFight ? 'ui_nmrq_anshoudong' : 'ui_nmrq_anzidong';
    this.btnAuto.label = isAutoFight ? '手动战斗' : '自动战斗';
  }

  private _showTime(): void {
    const { openTime, endTime } = GG.NmrqModel;
    const now = GameServer.serverTime;
    // Seconds until the first wave. With openTime 1000 and pretime 60, second 1020 gives 40; from
    // second 1060 on the label counts towards endTime instead.
    const before = openTime + GG.Config.nanmanBaseConfig.pretime - now;
    this.lbTimer.visible = before > 0 || endTime > now;
    this.lbTimer.text =
      before > 0 ? `活动还有${before}秒正式开启` : `活动还有${DateFormats.format_19(1000 * (endTime - now))}结束`;
    // The server may not have told the times yet.
    if (this.lbTimer.visible || !endTime) return;
    // Stops the clock before leaving, so that later ticks don't ask to leave again.
    TimerManager.ins().remove(this._showTime, this);
    // The map is empty now.
    GG.ActivityCityModel.leave();
  }

  /** A wave breaks out. */
  private _announce(): void {
    // If a wave is announced during a running countdown, the old timer must go first, or two
    // timers would lower the same number.
    TimerManager.ins().remove(this._countDown, this);
    this._count = countdown;
    this.gTips.visible = true;
    // The announcement comes before the model counts the new wave, hence the 1 added: at nWaveNum
    // 0 it announces the first.
    this.lbWaveNum.text = `第${StringUtils.numberToChinese(GG.NmrqModel.nWaveNum + 1)}波`;
    this.imgCount.source = `ui_nmrq_djs${this._count}`;
    // The 3 is on screen at once, the ticks show 2 and 1, and the third tick hides the tips. Fewer
    // ticks than the starting number would leave them standing.
    this.AddTimer(1000, countdown, this._countDown);
  }

  private _countDown(): void {
    this._count--;
    if (this._count > 0) this.imgCount.source = `ui_nmrq_djs${this._count}`;
    else {
      this.gTips.visible = false;
      this._count = countdown;
    }
  }
}

/** A part as a whole number of percent. */
export const percent = (part: number): number => Math.round(100 * part);

/**
 * At the limit from the configuration the player gets a notice instead of the window, so he isn't
 * asked to pay for nothing.
 */
function inspire(): void {
  const isMost = GG.NmrqModel.nInspireTimes >= GG.Config.nanmanBaseConfig.guwuCount;
  if (isMost) GG.UserTips.InfoTip('已达到最大伤害');
  else GG.ViewManager.open('NmrqInspirePanel');
}

function leave(): void {
  ask({
    text: '是否退出活动',
    // The question makes sense only while the player is on the map; the clock of the panel may
    // take him off it in the meantime.
    holds: () => GG.ActivityCityModel.isInMap(),
    onConfirm: () => GG.ActivityCityModel.leave(),
    canRefuse: true,
  });
}

import { Checker } from '../../../../core/checks/Checker';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { GameServer } from '../../../../core/time/GameServer';
import { clock } from '../../../../engine/time/clock';
import { group, row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import { PriceMode, priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton, entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { readBoxes, type ShakeKind, shakeCost, shakeKinds, shakeLimits, shakeReward } from '../goldTree';

const width = 596;
const [columnWidth, columnHeight] = [192, 220];
const middle = { horizontalCenter: 0 } as const;

/** A kind of shake: what it brings, how often it is left, its price, and its button. */
const shake = <const At extends 0 | 1 | 2>(at: At) =>
  group(
    { width: columnWidth, height: columnHeight },
    image({ source: pictures.panel, ...whole }),
    priceIcon(`priceType${at}` as const, { ...middle, y: 12 }),
    label(`labType${at}` as const, { ...middle, y: 64, wordWrap: false }),
    dottedButton(`btnType${at}` as const, { label: at ? '摇一摇' : '免费摇', ...middle, y: 142, width: 160 }),
    image(`imgGet${at}` as const, { source: 'tyzy_syicon_ylq', ...middle, y: 142, width: 116, height: 60 }),
  );

const cost = { width: columnWidth, height: 44, y: 94, touchThrough: true } as const;
const box = { icon: 'ui_yqs_box' } as const;

const MoneyTreeSkin = popupSkin(
  'MoneyTreeSkin',
  { title: '摇钱树', width: width + 64, gap: 12 },
  group(
    { width, height: 300 },
    image({ source: 'ui_yqs_jing', ...whole }),
    image({ source: 'ui_yqs_tree', width: 250, height: 250, ...middle, bottom: 6 }),
    loopingEffect('glow', { ...middle, y: 96 }),
    group('gpShake', { width: 0, height: 0, ...middle, y: 140 }),
    entryButton('btnLogin', { icon: 'ui_yqs_dlsj', label: '登录送金', right: 8, top: 8 }),
  ),
  durationLabel('lbTime'),
  group(
    { width, height: columnHeight },
    row({ gap: 10 }, shake(0), shake(1), shake(2)),
    group('gpType1', { x: columnWidth + 10, ...cost }, priceIcon('priceCost', { ...middle })),
    group('gpType2', { x: 2 * (columnWidth + 10), ...cost }, priceIcon('priceCost0', { ...middle })),
  ),
  row({ gap: 60 }, entryButton('btnBox0', box), entryButton('btnBox1', box), entryButton('btnBox2', box)),
);

const free: ShakeKind = 1;
/** Milliseconds that the tree shakes: taps meanwhile play nothing more. */
const shakeTime = 1000;

/** The gold tree: three kinds of shakes, each some times a day. */
export class MoneyTreePanel extends skinned(PopupView, MoneyTreeSkin) {
  static override OPENID = DeblockingType.TYPE_2134;
  private _shookAt = -Infinity;

  override OnOpen(): void {
    super.OnOpen();
    this.glow.show('eff_ui_yqs01');
    this.lbTime.SetSize(22);
    this.lbTime.SetTextFormat('|C:0xe8dfd5&T:刷新时间：||C:0x58bc58&T:{0}|');
    for (const [at, button] of this._buttons.entries()) this.AddClick(button, () => this._shake(shakeKinds[at]!));
    for (const [at, button] of this._boxes.entries()) this.AddClick(button, () => this._openBox(at));
    this.AddClick(this.btnLogin, () => GG.ViewManager.open('FuliGiveGoldMainPanel'));
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const rewards = GG.Config.yqsRewardConfig?.[GG.actorModel.level];
    if (!rewards) return;
    const { yqsBaseConfig: base } = GG.Config;
    const icons = [this.priceType0, this.priceType1, this.priceType2];
    const labels = [this.labType0, this.labType1, this.labType2];
    const stamps = [this.imgGet0, this.imgGet1, this.imgGet2];
    for (const [at, kind] of shakeKinds.entries()) {
      const left = Math.max(0, this._left(kind));
      const [reward] = shakeReward(rewards, kind);
      if (reward) icons[at]!.type = reward.id;
      icons[at]!.setPrice(reward?.count ?? 0, PriceMode.Short);
      labels[at]!.textFlow = TextFlowMaker.generateTextFlow(`剩余：${StringUtils.addColor(left, Color.l_green_2)}`);
      this._buttons[at]!.visible = left > 0;
      stamps[at]!.visible = left <= 0;
    }
    this.btnType0.redPoint.visible = this.btnType0.visible;
    this.gpType1.visible = this.btnType1.visible;
    this.gpType2.visible = this.btnType2.visible;
    const [second, third] = [shakeCost(base, 2)[0], shakeCost(base, 3)[0]];
    if (second) this.priceCost.setCost(second);
    if (third) this.priceCost0.setCost(third);
    this.lbTime.SetEndTime(GG.FuliModel.FuliData.moneyTreeTime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
    this.btnLogin.redPoint.visible = GG.FuliModel.GoldShowRedPoint();
    this._showBoxes();
  }

  private get _buttons() {
    return [this.btnType0, this.btnType1, this.btnType2];
  }

  private get _boxes() {
    return [this.btnBox0, this.btnBox1, this.btnBox2];
  }

  private _left(kind: ShakeKind): number {
    const limits = shakeLimits(GG.Config.yqsBaseConfig, GameServer.serverOpenDay ?? 0);
    return (limits[kind - 1] ?? 0) - (GG.FuliModel.FuliData.shake[kind - 1] ?? 0);
  }

  private _shake(kind: ShakeKind): void {
    if (this._left(kind) <= 0) {
      GG.UserTips.InfoTip('次数不足!');
      return;
    }
    if (kind !== free && !Checker.Datas(shakeCost(GG.Config.yqsBaseConfig, kind))) return;
    GG.FuliModel.playGold(kind);
    if (clock.now - this._shookAt < shakeTime) return;
    this._shookAt = clock.now;
    UIHelper.PlayEff(this.gpShake, 'eff_ui_yqs02');
  }

  private _showBoxes(): void {
    const { earned, next } = readBoxes(GG.FuliModel.FuliData.drawBin);
    for (const [at, button] of this._boxes.entries()) {
      const config = GG.Config.CashCowBoxConfig?.[at + 1];
      button.visible = config !== undefined;
      button.label = config?.count ? `${CommonUtils.overLength(config.count)}次` : '';
      button.redPoint.visible = at + 1 === next && next <= earned;
      UIHelper.SetGrayFilter(button, at + 1 < next);
    }
  }

  /** Boxes are taken in their order: one that was earned leads to the first of those that wait. */
  private _openBox(at: number): void {
    const { shakes, earned, next } = readBoxes(GG.FuliModel.FuliData.drawBin);
    GG.ViewManager.open('FuliGoldTreeItemPanel', at < earned && at >= next ? next - 1 : at, shakes);
  }
}

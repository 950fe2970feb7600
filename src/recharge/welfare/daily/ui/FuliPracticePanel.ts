import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group, row } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { HelpButtonSkin } from '../../../../ui/framework/CommonWindowBg';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { practiceReward } from '../practice';
import { RoleComponent, roleComponent } from './RoleComponent';

const width = 616;
const barLength = 480;
const line = { wordWrap: false } as const;

/** A box: the frame that marks the chosen one, its picture, the stamp of a taken one and its red dot. */
const box = <const At extends 0 | 1 | 2>(at: At) =>
  group(
    `box${at}` as const,
    { y: 52, width: 90, height: 96 },
    image(`selectBoxImg${at}` as const, { source: 'ui_ll_xuanzhong', ...whole, touchEnabled: false }),
    image(`boxImg${at}` as const, { x: 9, y: 8, width: 72, height: 72, touchEnabled: true }),
    image(`gainedImg${at}` as const, { source: 'tyzy_syicon_ylq', x: -4, y: 24, width: 98, height: 50 }),
    image(`redPoint${at}` as const, { source: 'tyzy_red', right: 0, top: 0 }),
    label(`target${at}` as const, { look: 'number', horizontalCenter: 0, y: 76, ...line }),
  );

const FuliPracticeSkin = popupSkin(
  'FuliPracticeSkin',
  { title: '修炼福利', width: width + 64, gap: 12 },
  group(
    { width, height: 324 },
    image({ source: pictures.panel, ...whole }),
    label('worldClassLab', { look: 'heading', size: 22, horizontalCenter: 0, y: 14, ...line }),
    button('questionBtn', { skinName: HelpButtonSkin.name, right: 8, y: 2, scaleX: 0.8, scaleY: 0.8 }),
    row({ x: 4, y: 48, gap: 4 }, roleComponent('top1Panel'), roleComponent('top2Panel'), roleComponent('top3Panel')),
  ),
  group(
    { width, height: 196 },
    image({ source: pictures.panel, ...whole }),
    label({ text: '今日活跃', look: 'heading', size: 22, x: 24, y: 16, ...line }),
    label('score', { look: 'number', x: 136, y: 18, ...line }),
    label('gotoLab', { right: 24, y: 6, height: 44, verticalAlign: 'middle', touchEnabled: true, ...line }),
    progressBar('progressBar', { x: 40, y: 158, width: barLength, height: 18 }),
    box(0),
    box(1),
    box(2),
  ),
  group(
    { width, height: 140 },
    itemBase('item', { x: 150, y: 4 }),
    dottedButton('receiveBtn', { label: '领取', x: 300, y: 24, width: 180 }),
    image('itemGetImg', { source: 'tyzy_syicon_ylq', x: 332, y: 24, width: 116, height: 60 }),
  ),
);

const rankColors = [0xff5900, 0xaf2bb7, 0x5a6ee7] as const;

/** Boxes for the points of the day's tasks, which help whoever is behind the others to catch up. */
export class FuliPracticePanel extends skinned(PopupView, FuliPracticeSkin) {
  static override TITLE = '福利';
  static override NAME = '修炼福利';
  static override ICON = 'ui_icon_vlfl';
  /** The chosen box, from 1. */
  boxIndex = 1;

  override OnOpen(): void {
    super.OnOpen();
    for (const [at, picture] of this._boxes.entries()) this.AddClick(picture, () => this._choose(at + 1));
    this.AddClick(this.receiveBtn, this._claim);
    this.AddClick(this.questionBtn, this._explain);
    this.AddClick(this.gotoLab, this._showTasks);
    UIHelper.SetLinkStyleLabel(this.gotoLab, '前往日常');
    this.boxIndex = this._firstLeft();
    this.follow(this._show);
  }

  private get _boxes() {
    return [this.boxImg0, this.boxImg1, this.boxImg2];
  }

  private get _targets(): readonly number[] {
    return GG.Config.WelfareBaseConfig?.score ?? [];
  }

  /** The one after the last that was taken. */
  private _firstLeft(): number {
    const taken = [1, 2, 3].filter((no) => GG.FuliModel.isReceive(no));
    return Math.min((taken.at(-1) ?? 0) + 1, 3);
  }

  private _isReached(no: number): boolean {
    return GG.DailyModel.baseInfo.mCurActive >= (this._targets[no - 1] ?? Infinity);
  }

  private _show(): void {
    const { mCurActive: points } = GG.DailyModel.baseInfo;
    const { avgLv } = GG.FuliModel.FuliData;
    this.score.text = String(points);
    this.progressBar.maximum = this._targets.at(-1) ?? 0;
    this.progressBar.value = points;
    this.progressBar.labelDisplay!.visible = false;
    this.worldClassLab.text = `世界等级：${avgLv}`;
    this.item.data = practiceReward(GG.Config.WelfareConfig, GG.actorModel.level, avgLv)[0];
    this._showBoxes();
    this._showBest();
  }

  private _showBoxes(): void {
    const groups = [this.box0, this.box1, this.box2];
    const stamps = [this.gainedImg0, this.gainedImg1, this.gainedImg2];
    const dots = [this.redPoint0, this.redPoint1, this.redPoint2];
    const frames = [this.selectBoxImg0, this.selectBoxImg1, this.selectBoxImg2];
    const labels = [this.target0, this.target1, this.target2];
    for (const [at, picture] of this._boxes.entries()) {
      const isTaken = GG.FuliModel.isReceive(at + 1);
      const isReached = this._isReached(at + 1);
      const target = this._targets[at] ?? 0;
      groups[at]!.x = this.progressBar.x + (barLength * target) / (this._targets.at(-1) || 1) - 45;
      picture.source = isReached ? 'ui_ll_baoxiangliang' : 'ui_ll_baoxianghui';
      stamps[at]!.visible = isTaken;
      dots[at]!.visible = isReached && !isTaken;
      frames[at]!.visible = at + 1 === this.boxIndex;
      labels[at]!.text = String(target);
    }
    const isTaken = GG.FuliModel.isReceive(this.boxIndex);
    this.itemGetImg.visible = isTaken;
    this.receiveBtn.visible = !isTaken;
    this.receiveBtn.redPoint.visible = !isTaken && this._isReached(this.boxIndex);
  }

  private _showBest(): void {
    const { rankData } = GG.FuliModel.FuliData;
    for (const [at, slot] of [this.top1Panel, this.top2Panel, this.top3Panel].entries()) {
      const player = rankData[at];
      slot.visible = player !== undefined;
      if (!player) continue;
      RoleComponent.setlv(slot, player.level ?? 0, rankColors[at]!);
      slot.setName(player.name ?? '', rankColors[at]!);
      slot.showPlayer(player);
    }
  }

  private _choose(no: number): void {
    this.boxIndex = no;
    this._showBoxes();
  }

  private _claim(): void {
    if (this._isReached(this.boxIndex)) GG.FuliModel.ReceiveItem(this.boxIndex);
    else GG.UserTips.InfoTip('活跃度不足');
  }

  private _explain(): void {
    GG.ViewManager.open('ActivityDescPanel', GG.Config.WelfareBaseConfig?.welfarehelpinfo);
  }

  private _showTasks(): void {
    this.CloseSelf();
    GG.ViewManager.open('DailyMainWin');
  }
}

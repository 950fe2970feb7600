/*
 * Draws one monthly card in one of two states: before it runs, the progress of recharging and a
 * buy button; while it runs, a mark and a button for the daily reward. The view sends nothing and
 * handles no taps itself. Its parent passes the player's state to show, wires the buttons, and
 * reads canActivate to learn what a tap on the buy button should do.
 */
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Component } from '../../../engine/ui/Component';
import { group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** What the player has of a card: recharges that count towards it, days left, and whether today's reward was taken. */
interface CardState {
  recharged: number;
  days: number;
  isTaken: boolean;
}

const tipLine = { look: 'body', x: 250, wordWrap: false } as const;

const MonthCardViewSkin = skin(
  'MonthCardViewSkin',
  { width: 696, height: 400 },
  image({ source: pictures.panel, ...whole }),
  image('imgCard', { x: 26, y: 76, width: 200, height: 250 }),
  label('lbName', { look: 'title', horizontalCenter: 0, y: 20, wordWrap: false }),
  label('lbMonthTips0', { ...tipLine, y: 78 }),
  label('lbMonthTips1', { ...tipLine, y: 114 }),
  label('lbMonthTips2', { ...tipLine, y: 150 }),
  label('lbDaily', { look: 'note', x: 250, y: 204, wordWrap: false }),
  group(
    'BuyGroup',
    { x: 250, y: 292, width: 420, height: 80 },
    label({ text: '累计充值（元）', look: 'note', x: 0, y: 0 }),
    progressBar('probar', { x: 0, y: 34, width: 230, height: 28 }),
    dottedButton('buyBtn', { x: 246, y: 6, width: 172, height: 64 }),
  ),
  group(
    'active',
    { x: 250, y: 298, width: 230, height: 66 },
    image({ source: 'ui_yk_shengxiao', x: 0, y: 8, width: 130, height: 50 }),
  ),
  dottedButton('btnMonthGet', { label: '领取', x: 496, y: 298, width: 172, height: 64 }),
);

/** A monthly card: how far it is from being had, and while it runs what it pays. */
export class MonthCardView extends skinned(Component, MonthCardViewSkin) {
  /**
   * Set by show and false until then, so a tap before the first show counts as not enough
   * recharged.
   */
  private _isReached = false;

  /** Enough was recharged: the button starts the card, otherwise it leads to where one recharges. */
  get canActivate(): boolean {
    return this._isReached;
  }

  show(type: number, { recharged, days, isTaken }: CardState): void {
    // Without a row for this type the target is 0 and the reward is empty, so all the amounts
    // below come out as 0.
    const { money = 0, reward = [] } = GG.Config.NewMonthCardConfig?.[type] ?? {};
    // The first reward alone stands for the daily amount; further entries do not enter the
    // figures.
    const count = reward[0]?.count ?? 0;
    const isRunning = days > 0;
    const canTake = isRunning && !isTaken;
    // The days left include today, so a reward already taken today removes one. With 10 days, a
    // count of 100 and today's reward taken, the lines read 900 left, 9 days and 0 for today;
    // untaken they read 1000, 10 and 100.
    const daysToTake = isRunning ? days - Number(isTaken) : 0;
    this._isReached = recharged >= money;
    this.probar.maximum = money;
    // Recharges beyond the target are cut off, so the bar never gets a value above its maximum.
    this.probar.value = Math.min(recharged, money);
    // The buy group and the running state occupy the same area of the skin, so one has to be
    // hidden whenever the other shows.
    this.BuyGroup.visible = !isRunning;
    this.active.visible = this.btnMonthGet.visible = isRunning;
    this.buyBtn.label = this._isReached ? '激活' : '前往充值';
    UIHelper.setGray(this.btnMonthGet, canTake);
    // A running card asks for no activation, even if enough has been recharged.
    UIHelper.ShowRedPoint(this.buyBtn, this._isReached && !isRunning);
    UIHelper.ShowRedPoint(this.btnMonthGet, canTake);
    this.lbDaily.text = isRunning ? '' : `激活后每日可领取${count}元宝`;
    write(this.lbMonthTips0, '剩余可领取元宝：', count * daysToTake);
    write(this.lbMonthTips1, '可领取天数：', daysToTake);
    write(this.lbMonthTips2, '本日可领取元宝：', canTake ? count : 0);
  }
}

/**
 * Only the number is coloured; the words before it keep the style of the label.
 */
function write(line: Label, text: string, value: number): void {
  line.textFlow = TextFlowMaker.generateTextFlow(text + StringUtils.addColor(value, 0x46fe3d));
}

export const monthCardView = part(MonthCardView);

/*
 * Runs one turntable from the tap on a draw button to the prize on show. A request goes out
 * through the model, the answer comes back as a message with the slot, the pointer turns there,
 * and its stop lets go of the prize and draws the page again. While the model holds a prize, new
 * draws and changes of the prizes are refused, and the wheel and the records keep their old look.
 * That state is kept in the model, one for both turntables, so a closing panel has to leave it in
 * order.
 */
import { itemPicture } from '../../../../assets/itemPicture';
import { Checker } from '../../../../core/checks/Checker';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { Ease, Tween } from '../../../../engine/time/tween';
import { Label } from '../../../../engine/ui/Label';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { classNamed } from '../../../../ui/framework/windowClasses';
import { UserWarn } from '../../../../ui/tips/UserWarn';
import type { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { showItemDetails } from '../../../../ui/widgets/item/itemDetails';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ShopType } from '../../../constants/shopTypes';
import { TurntableType } from '../../../constants/TurntableType';
import { angleOf, luckOnBar, stepLength } from '../turntableRules';
import { LuckTurntableSkin } from './LuckTurntableSkin';

/**
 * How many draws each button asks for; the second also multiplies the price.
 */
const [single, dozen] = [1, 12];
const spinTime = 2000;
const mostRecords = 6;
const [nameColor, prizeColor] = [0x139a13, 0xf25f00];

/** A wheel with eight prizes. The server draws; the pointer turns to what was drawn. */
export abstract class TurntableBasePanel extends skinned(BaseView, LuckTurntableSkin) {
  /**
   * Picks the entry, costs and stages in the model as well as the pictures, so a subclass has to
   * set it.
   */
  protected abstract readonly mType: TurntableType;

  override OnOpen(): void {
    const { mType: type } = this;
    this.AddClick(this.btnOne, () => this._draw(single));
    this.AddClick(this.btnMore, () => this._draw(dozen));
    this.AddClick(this.refreshBtn, this._change);
    this.AddClick(this.ShopBtn, () => classNamed('ShopLayer').open([ShopType.EN_SHOP_TURNTABLE]));
    this.AddClick(this.preview, () => GG.ViewManager.open('LuckTurnPreviewPanel'));
    this.AddClick(this.itemimg, () => showItemDetails(this._costs.draw?.id));
    // Ticking the box puts the pointer back to the top, but not during a turn: that would remove
    // the tween and with it the call of _stop.
    this.AddChange(this.checkBox, () => this._isTurning || this._turnBack());
    this.observe(MessageDef.LUCK_TURNTABLE_UPDATE, this._drawn);
    // Records that come during a turn are passed over here, as they could name the prize; _stop
    // shows them later.
    this.observe(MessageDef.LUCK_TURNTABLE_RECORD, () => this._isTurning || this._showRecords());
    GG.LuckturntableModel.SendGetRecord(type);
    const [ground, wheel] = type === TurntableType.LuckTB ? ['bg01', 'zpdi01'] : ['bg2', 'zpdi02'];
    this.imgBg.source = `ui_xyzp_${ground}`;
    this.imgTruntable.source = `ui_xyzp_${wheel}`;
    UIHelper.SetLinkStyleLabel(this.preview, '奖励预览');
    this.AddLoopTimer(1000, this._showTime);
    this.follow(this.UpdateContent);
  }

  /** After closing, the prize is given without the animation, even if its draw is not answered yet. */
  override OnClose(): void {
    // Removing the tween means that _stop will not run, so the draw has to be ended by leave()
    // instead.
    this._turnBack();
    GG.LuckturntableModel.draw.leave();
  }

  UpdateContent(): void {
    // The result must not be visible before the pointer stops.
    if (!this._isTurning) this._showPrizes();
    this._showLuck();
    this._showChange();
    this._showTokens();
    for (const button of [this.btnOne, this.btnMore, this.refreshBtn]) {
      UIHelper.setGray(button, this._turntable !== undefined);
    }
  }

  private get _turntable() {
    return GG.LuckturntableModel.lucklist.get(this.mType);
  }

  private get _costs() {
    return GG.LuckturntableModel.costsOf(this.mType);
  }

  private get _isFree(): boolean {
    // The entry counts the free changes already used: with 1 allowed, 0 used is free and 1 used is
    // not. Without an entry none counts as used.
    return this._costs.freeChanges > (this._turntable?.freecnt ?? 0);
  }

  private get _isTurning(): boolean {
    return GG.LuckturntableModel.draw.isPrizeHeld;
  }

  private _showPrizes(): void {
    const { roundlist = [], givenlist = [] } = this._turntable ?? {};
    // The children are matched to roundlist by position alone, so the group may hold nothing but
    // prizes, in the order of their slots.
    for (const [slot, child] of this.itemGroup.children.entries()) {
      const id = roundlist[slot] ?? 0;
      const [prize] = GG.Config.LuckyRoundRateConfig?.[id]?.item ?? [];
      // A slot without a configured prize is hidden, and its old data is left alone.
      child.visible = prize !== undefined;
      if (prize) (child as ItemBase).data = prize;
      // Prizes already given stay on the wheel, but grey.
      UIHelper.SetGrayFilter(child, givenlist.includes(id));
    }
  }

  private _showLuck(): void {
    const { luckval = 0 } = this._turntable ?? {};
    const stages = GG.LuckturntableModel.stagesOf(this.mType);
    const values = stages.map(({ value }) => value);
    // The bar runs in steps and not in luck, so its own numbers would mislead; lbScore tells the
    // luck instead.
    this.pro.labelFunction = () => '';
    // Each reward takes 10, whatever luck it needs: five of them make 50. The value below is on
    // the same scale.
    this.pro.maximum = stepLength * stages.length;
    this.pro.value = luckOnBar(luckval, values);
    // The last value is taken as the goal, which relies on stages that rise; luckOnBar needs that
    // order too.
    this.lbScore.text = `幸运值 ${luckval}/${values.at(-1) ?? 0}`;
    this.stages.dataProvider = stages;
  }

  private _showChange(): void {
    const { _isFree: isFree } = this;
    const { change } = this._costs;
    this.refreshBtn.icon = isFree ? 'ui_xyzp_button-0' : 'ui_xyzp_button-3';
    this.refreshBtn.label = isFree ? '免费刷新' : '刷新奖励';
    this.refreshPrice.visible = this.lbFreeTime.visible = !isFree;
    // Without a known price the button still gets its look, and only the price keeps what it had.
    if (!change) return;
    this.refreshPrice.type = change.id;
    this.refreshPrice.price = change.count;
    this.refreshPrice.setMyCount(GG.actorModel.GetNum(change.id));
  }

  private _showTokens(): void {
    const { draw } = this._costs;
    if (!draw) return;
    this.itemimg.source = itemPicture(draw.id);
    this.itemnum.text = GG.UserBag.GetCount(draw.id);
    this.onePrice.setCost({ type: 1, ...draw });
    // Twelve draws cost twelve times the single price.
    this.morePrice.setCost({ type: 1, id: draw.id, count: draw.count * dozen });
    // The same test lets _draw send, so a red point means that a tap on that button can be paid
    // for.
    UIHelper.ShowRedPoint(this.btnOne, GG.LuckturntableModel.DoRemainTimes(this.mType));
    UIHelper.ShowRedPoint(this.btnMore, GG.LuckturntableModel.DoRemainTimes(this.mType, dozen));
  }

  private _showTime(): void {
    // Stays at 0 when the day is over or its end is not known yet, rather than going negative.
    const left = Math.max(0, (GameServer.dayEndTime ?? 0) - GameServer.serverTimeMilli);
    this.lbFreeTime.text = `${DateUtils.format_1(left)}后免费`;
  }

  /** The latest stands lowest. */
  private _showRecords(): void {
    // The list is built from scratch, so lines from an earlier call cannot pile up.
    this.gpRecord.removeChildren();
    this.lbNoRecord.visible = !GG.LuckturntableModel.mRecordList.length;
    for (const { name = '', itemid = 0 } of GG.LuckturntableModel.mRecordList.slice(0, mostRecords)) {
      const line = new Label();
      Object.assign(line, { size: 20, textColor: 0xad7d5e, maxWidth: 200 });
      line.textFlow = [
        { text: name, style: { color: nameColor } },
        // A line of its own, so that neither name is broken.
        { text: '\n获得' },
        { text: GG.GetItem(itemid)?.name ?? '', style: { color: prizeColor } },
      ];
      // The model lists the latest first. Putting each line on top of those before pushes the
      // first one down to the bottom.
      this.gpRecord.addChildAt(line, 0);
    }
  }

  // Draws

  private _draw(count: number): void {
    const { LuckturntableModel: model } = GG;
    // One draw at a time: a second tap does nothing until the prize is let go.
    if (this._isTurning) return;
    if (model.DoRemainTimes(this.mType, count)) {
      model.sendDraw(this.mType, this.checkBox.selected ? 0 : 1, count);
      return;
    }
    const { id = 0, count: price = 0 } = this._costs.draw ?? {};
    GG.UserTips.showTips('道具不足');
    // Names how many are lacking: at a price of 1, twelve draws with 5 in the bag lack 7.
    UserWarn.handleItemGetWay(id, price * count - GG.UserBag.GetCount(id));
  }

  private _drawn(slot: number): void {
    // Updates without a held prize do not move the pointer.
    if (!this._isTurning) return;
    // A further update during a turn replaces the tween, so that two do not pull at the pointer
    // and _stop is called once.
    Tween.removeTweens(this.pointGroup);
    Tween.get(this.pointGroup)
      .to({ rotation: angleOf(slot) }, spinTime, Ease.sineInOut)
      .call(this._stop, this);
  }

  private _stop(): void {
    // Has to come first: as long as the prize is held, UpdateContent leaves the wheel as it was.
    GG.LuckturntableModel.draw.stop();
    this.follow(this.UpdateContent);
    this._showRecords();
  }

  private _turnBack(): void {
    // A tween still running would overwrite the angle set below.
    Tween.removeTweens(this.pointGroup);
    this.pointGroup.rotation = 0;
  }

  private _change(): void {
    const { change } = this._costs;
    if (this._isTurning) GG.UserTips.showTips('抽奖中，不可刷新');
    else if (this._isFree || (change && Checker.Money(change.id, change.count, Checker.YUNBAO_FRAME))) {
      this._turnBack();
      GG.LuckturntableModel.freshReward(this.mType);
      for (const slot of this.itemGroup.children) UIHelper.PlayEff(slot as ItemBase, 'eff_ui_duanzao');
    }
  }
}

/**
 * Differs from its sibling only in its type and in what its tab shows.
 */
export class LuckTurntablePanel extends TurntableBasePanel {
  static override NAME = '幸运转盘';
  /**
   * A stem, not a whole picture name: the tab adds 1 or 2 for its two states.
   */
  static override ICON = 'ui_xyzp_anniu_xingyun0';
  static override TAG = TagType.luckDraw;
  protected override readonly mType = TurntableType.LuckTB;
}

/**
 * Its type takes the second branch in OnOpen, so it gets the other ground and wheel.
 */
export class SeniorTurntablePanel extends TurntableBasePanel {
  static override NAME = '高级转盘';
  static override ICON = 'ui_xyzp_anniu_gaoji0';
  static override TAG = TagType.SeniorTurntable;
  protected override readonly mType = TurntableType.SeniorTB;
}

/*
 * Draws one row of a pill list: the icon with its count, the name with the time left, and a button
 * that either uses the pill or leads to where more can be got. New data redraws both count and
 * time. While time is left, _showTime calls itself again each second, and once none is left it
 * hands over to _showCount. The bag count decides both the button's label and what _use does, so
 * the two must change together.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../ui/widgets/Color';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { UpLvDanType } from '../../constants/UpLvDanType';
import type { PillRow } from '../../tables';
import { growthSystem } from '../growthSystems';
import { canGetPills, endOfPill, questionOf } from '../pills';

const UpLvDanItemSkin = skin(
  'UpLvDanItemSkin',
  { width: 540, height: 122 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('item', { x: 16, y: 16 }),
  label('labName', { x: 124, width: 250, verticalCenter: 0, lineSpacing: 6 }),
  button('btnUse', { minWidth: 0, width: 130, height: 62, right: 16, verticalCenter: 0 }),
);

export interface GrowthPill {
  system: UpLvDanType;
  id: number;
}

/** A pill that raises a growth system by a stage: how many there are, and how long they last. */
export class UpLvDanItem extends skinned(ItemRenderer<GrowthPill>, UpLvDanItemSkin) {
  /** Called when a pill was used, or when another window opens to get some: the list then closes. */
  whenUsed: (() => void) | undefined;

  /**
   * The time is drawn here as well as in dataChanged, because _showTime does nothing until the row
   * has both data and a stage.
   */
  protected override addEvents(): void {
    this.AddClick(this.btnUse, this._use);
    this._showTime();
  }

  /**
   * Drops the pending call of _showTime, which is registered with this row as its owner.
   */
  protected override delEvents(): void {
    TimerManager.ins().removeAll(this);
  }

  protected override dataChanged(): void {
    this._showCount();
    this._showTime();
  }

  private get _row(): PillRow | undefined {
    return GG.Config.ChosendanConfig[this.data?.id];
  }

  private _showCount(): void {
    const { id } = this.data;
    const count = GG.UserBag.GetCount(id);
    this.item.data = id;
    this.item.setCount(count);
    // Unlike elsewhere, a count of 1 is shown, too.
    this.item.count.visible = count > 0;
    this.btnUse.label = count ? '使用' : '获取';
    // With none in the bag, the button stays only if there is a way to get pills.
    this.btnUse.visible = count > 0 || canGetPills();
  }

  /** The name, and with it the time that is left for one that ends. */
  private _showTime(): void {
    if (!this.data || !this.stage) return;
    const { id } = this.data;
    // Counted in seconds, hence the factor of 1000 below: an end 60 seconds ahead is formatted
    // from 60000. An empty bag counts as no time left, whatever the pill's end.
    const left = GG.UserBag.GetCount(id) ? endOfPill(id) - GameServer.serverTime : 0;
    const time = left > 0 ? `\n${StringUtils.addColor(`（${DateUtils.format_1(1000 * left)}）`, Color.Red)}` : '';
    this.labName.textFlow = TextFlowMaker.generateTextFlow(`${GG.GetItem(id)?.name ?? ''}${time}`);
    // The timer fires once, and each pass sets the next. The pass that finds no time left redraws
    // count and button instead, which ends the chain.
    if (left > 0) TimerManager.ins().doTimer(1000, 1, this._showTime, this);
    else this._showCount();
  }

  private _use(): void {
    const { system, id } = this.data;
    if (!GG.UserBag.GetCount(id)) {
      GG.ViewManager.Guide(ViewIndexDef.TYPE_1008605);
      this.whenUsed?.();
      GG.ViewManager.close('RideMainPanel');
      return;
    }
    // Without a table row there is nothing to build the question from, so the click does nothing.
    if (!this._row) return;
    askToPay({
      text: questionOf(this._row, GG.RideModel.GetSystemStep(system)),
      // The pill is requested and the list closed only on this path; a player who refuses keeps
      // the list open.
      onConfirm: () => {
        growthSystem(system)?.usePill(id);
        this.whenUsed?.();
      },
      canRefuse: true,
    });
  }
}

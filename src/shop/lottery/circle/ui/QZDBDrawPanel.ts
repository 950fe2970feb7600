/*
 * Shows the circle of prizes and, in the same place, the week's rewards for spending, one of the
 * two groups at a time. A light steps round twelve places, slowly while idle and quickly after a
 * draw. `_draw` sends the request; the answer comes back as QZDB_UPDATE and starts `_spin`, whose
 * steps in `Movie` end the draw, after which `_stop` goes back to idling. The model's WheelDraw
 * holds the prize meanwhile, and as long as it does, no new draw starts and the won places are not
 * marked anew.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { TimerManager } from '../../../../core/timer/TimerManager';
import { group, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { type QZYBItem, qzybItem, slotSize } from './QZYBItem';
import { showWeek, weekParts } from './weekParts';

/** Prizes stand around a square, four on each side, clockwise from the corner at the top. */
const [side, step] = [4, slotSize + 10];
/**
 * Twelve places: each edge counts three, as its far corner belongs to the next edge.
 */
const slots = 4 * (side - 1);
const places = Array.from({ length: slots }, (_, at) => {
  const [edge, along] = [Math.floor(at / (side - 1)), at % (side - 1)];
  const last = side - 1;
  const [column, line] = [
    [along, 0],
    [last, along],
    [last - along, last],
    [0, last - along],
  ][edge]!;
  return qzybItem({ x: column! * step, y: line! * step });
});

/**
 * Three steps and one slot, because no gap follows the last place.
 */
const ring = step * (side - 1) + slotSize;
const inner = { width: 2 * step, horizontalCenter: 0, textAlign: 'center' } as const;

const QZDBPanelSkin = skin(
  'QZDBPanelSkin',
  { width: 596, height: 792 },
  group(
    'drawGroup',
    { width: 596, height: 792 },
    row(
      { x: 20, y: 16, gap: 6, align: 'center' },
      label({ text: '拥有珍宝令：' }),
      label('countLabel', { look: 'number', wordWrap: false }),
    ),
    label('leftLabel', { right: 20, y: 16, wordWrap: false }),
    group(
      { x: (596 - ring) / 2, y: 84, width: ring, height: ring },
      group('itemGroup', { width: ring, height: ring }, ...places),
      priceIcon('costItem', { horizontalCenter: 0, y: 168 }),
      label('cost', { ...inner, y: 222 }),
      dottedButton('chouJiangBtn', { label: '夺宝', horizontalCenter: 0, y: 272, width: 200 }),
    ),
    dottedButton('gotoRechargeBtn', { label: '每周消费奖励', horizontalCenter: 0, y: 700, width: 260 }),
  ),
  group(
    'rechargeGroup',
    { width: 596, height: 792, visible: false },
    ...weekParts,
    dottedButton('gotoDrawBtn', { label: '返回夺宝', horizontalCenter: 0, y: 712, width: 260 }),
  ),
);

enum View {
  Circle,
  Week,
}

/**
 * The light steps twenty times as fast in a spin, and makes three full rounds on top of the way to
 * the prize.
 */
const [idleStep, spinStep, laps] = [1000, 50, 3];
/** After it tokens come as rewards for spending; until then they are bought. */
const firstWeek = 7;
const toShop = 1008602;

/** The circle of prizes. The server draws; the light runs on to what was drawn. */
export class QZDBDrawPanel extends skinned(BaseView, QZDBPanelSkin) {
  static override ICON = 'ui_qzddb_qzdb';
  static override TAG = TagType.QZDBDraw;

  private _view = View.Circle;
  /** The place that shines, from 1. */
  private _lit = 0;
  /** While the light runs: steps it has made, and those it will. */
  private _steps = 0;
  /**
   * 0 while no spin is on, which `_draw` and `Movie` rely on.
   */
  private _end = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The table counts from 1, the slots from 0.
    for (const [at, slot] of this._slots.entries()) slot.SetItemData(GG.Config.CircleDrawRewardConfig?.[at + 1]);
    // The light starts from the last place drawn, or from none (0) if there was no draw yet.
    this._lit = GG.QZDBModel.drawId;
  }

  override OnOpen(view: View = View.Circle): void {
    this._view = view;
    this.AddClick(this.chouJiangBtn, this._draw);
    this.AddClick(this.gotoRechargeBtn, () => this._turnTo(View.Week));
    this.AddClick(this.gotoDrawBtn, () => this._turnTo(View.Circle));
    this.observe(MessageDef.QZDB_UPDATE, this._spin);
    this._rest();
    this.follow(this.UpdateContent);
  }

  /** After closing, the prize is given without the animation, even if its draw is not answered yet. */
  override OnClose(): void {
    // Without an end, a late step of the light cannot stop the draw. `leave` then claims a prize
    // that is held, and makes an answer still on its way claim its own on arrival.
    this._end = 0;
    GG.QZDBModel.draw.leave();
  }

  UpdateContent(): void {
    const { _view: view } = this;
    this.drawGroup.visible = view === View.Circle;
    this.rechargeGroup.visible = view === View.Week;
    if (view === View.Week) showWeek(this);
    else this._showCircle();
  }

  private get _slots(): readonly QZYBItem[] {
    return this.itemGroup.children as unknown as readonly QZYBItem[];
  }

  private _showCircle(): void {
    const { cost, costID, draw } = GG.QZDBModel;
    this.countLabel.text = GG.UserBag.GetCount(costID);
    this.leftLabel.text = `剩余奖励:${GG.QZDBModel.remainCount()}`;
    // Without a cost, the text says that everything was drawn only if no prizes remain. Before the
    // server has told, it stays empty.
    const none = GG.QZDBModel.remainCount() ? '' : '奖励已全部抽完';
    this.cost.text = cost ? `消耗${cost.count}珍宝令` : none;
    this.costItem.visible = cost !== undefined;
    if (cost) {
      this.costItem.type = cost.id;
      this.costItem.text = '';
    }
    UIHelper.setGray(this.chouJiangBtn, cost !== undefined && !draw.isPrizeHeld);
    UIHelper.ShowRedPoint(this.chouJiangBtn, GG.QZDBModel.isDrawRedPoint());
    // The way to the week's rewards appears from day 8.
    UIHelper.SetVisible(this.gotoRechargeBtn, (GameServer.serverOpenDay ?? 0) > firstWeek);
    UIHelper.ShowRedPoint(this.gotoRechargeBtn, GG.QZDBModel.isWeekRedPoint());
    // The result must not be visible before the light stops.
    if (!draw.isPrizeHeld) for (const slot of this._slots) slot.isWon = GG.QZDBModel.drawlist.includes(slot.id);
  }

  private _turnTo(view: View): void {
    this._view = view;
    this.follow(this.UpdateContent);
  }

  /** The light goes round slowly. */
  private _rest(): void {
    this._end = 0;
    this._light(this._lit);
    this.AddTimer(idleStep, 0, this.Movie);
  }

  private _light(place: number): void {
    this._lit = place;
    for (const slot of this._slots) slot.SetChooseState(place);
  }

  /** One step of the light. */
  protected Movie(): void {
    // From 12 the light goes on to 1, and from 0, where nothing shines, to 1 as well.
    this._light((this._lit % slots) + 1);
    // Idle steps are not counted, since `_end` is 0 then.
    if (this._end && ++this._steps === this._end) GG.QZDBModel.draw.stop();
  }

  private _draw(): void {
    const { QZDBModel: model } = GG;
    // A tap does nothing during a spin, while a prize is still held, or when there is no next draw
    // to pay for.
    if (this._end || model.draw.isPrizeHeld || !model.cost) return;
    // The condition of the red point doubles as the check that the tokens are enough.
    if (model.isDrawRedPoint()) {
      model.sendDraw();
      return;
    }
    // Up to day 7 the hint leads to a go-to id. After that none is passed, and QZDBTipsPanel opens
    // the week's rewards instead.
    const isEarly = (GameServer.serverOpenDay ?? 0) <= firstWeek;
    GG.ViewManager.open('QZDBTipsPanel', '您的珍宝令不足，是否前往获得？', isEarly ? toShop : undefined);
  }

  private _spin(): void {
    // The model passes the answer to its draw before it sends the message. If no prize is held by
    // now, it was claimed already, for example when the window was closed and opened again before
    // the answer came.
    if (!GG.QZDBModel.draw.isPrizeHeld) {
      this._rest();
      return;
    }
    // The count starts at 1, so an `_end` of 34 is reached by the 33rd step, and the prize is
    // claimed there.
    this._steps = 1;
    // From place 5 to a drawn 3: 3 + 36 - 5 = 34 steps, and 5 + 34 = 39 is three rounds and 3. As
    // the light is at 12 at most, the result stays above 0.
    this._end = GG.QZDBModel.drawId + laps * slots - this._lit;
    TimerManager.ins().doTimer(spinStep, this._end, this.Movie, this, this._stop, this);
  }

  private _stop(): void {
    // By now the prize has been claimed, so the update that follows may mark the place as won.
    this._rest();
    this.follow(this.UpdateContent);
  }
}

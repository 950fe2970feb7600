import { Output, OutputType } from '../../core/helpers/Output';
import { PoolUtil } from '../../core/pool/PoolUtil';
import type { EmitterInfo } from '../actions/EmitterInfo';
import { EmitterType } from '../constants/battle';
import { ThingType } from '../constants/things';
import type { IEmitterHandler } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingViewBase } from '../things/ThingViewBase';
import { MotionList } from './MotionList';
import { type EmitterBase, Potshot, ShotItem, Stone } from './projectiles';

/** The types that fly; all others are ignored. */
const classes: Partial<Record<EmitterType, new () => EmitterBase>> = {
  [EmitterType.Shot]: ShotItem,
  [EmitterType.Rockfall]: Stone,
  [EmitterType.Potshot]: Potshot,
};
/** A thing has one flight at a time, so all share one kind. */
const ITEM = 0;

/** Everything that flies on one map. */
export class EmitterHandler implements IEmitterHandler {
  private readonly _items = new MotionList<EmitterBase>();

  constructor(readonly ctl: FightCtrlInfo) {}

  /** A thing that already flies has arrived with the second call, and is removed. */
  send(thing: ThingViewBase, emitter: EmitterInfo, toRight: boolean): void {
    if (this._items.get(thing, ITEM)) {
      this.lifecycleOver(thing);
      return;
    }
    const type = classes[emitter.type];
    if (!type) return;
    const item = PoolUtil.create(type);
    item.init(this, thing, emitter, toRight);
    this._items.add(thing, ITEM, item);
  }

  delItem(thing: ThingViewBase): void {
    const item = this._items.delete(thing, ITEM);
    if (!item) return;
    item.clean();
    PoolUtil.releaseDelay(item);
  }

  /** The flight is over, and with it the thing. */
  lifecycleOver(thing: ThingViewBase): void {
    this.delItem(thing);
    if (thing.data) this.ctl.atr.delEntity(thing.data.handler);
    else Output.print(OutputType.Error, 'EmitterHandler.lifecycleOver not find view:', ThingType[thing.type]);
  }

  pause(): void {
    this._items.pause();
  }

  resume(): void {
    this._items.resume();
  }

  clean(): void {
    for (const item of this._items.takeAll()) {
      item.clean();
      PoolUtil.releaseDelay(item);
    }
  }
}

/*
 * Turns a kind of thing into a view of the matching class and recycles these views through
 * PoolUtil. A view goes out with its controller and plain display values set, is filled by the
 * caller, and is cleaned when it comes back, so the same object serves many things in turn. Nobody
 * may hold on to a view after returning it.
 */
import { Output, OutputType } from '../../core/helpers/Output';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { LogController } from '../constants/LogController';
import { ThingType } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ActivitySpecialView, NpcView, PlayerActivityView, PlayerCityMaxView, PlayerCityView } from './cityThings';
import {
  BossView,
  BuffView,
  EffectView,
  GeneralView,
  MonsterView,
  PlayerView,
  StatueView,
  SundriesView,
} from './fighters';
import { BoxView, BuidingView, CollectionView, EleAreaView, FallDownElement } from './MapElement';
import type { ThingViewBase } from './ThingViewBase';

/**
 * Kinds without an entry can't be created: create() prints an error and answers undefined, which
 * callers must handle.
 */
const classes: Partial<Record<ThingType, new () => ThingViewBase>> = {
  [ThingType.Monster]: MonsterView,
  [ThingType.General]: GeneralView,
  [ThingType.Effect]: EffectView,
  [ThingType.Boss]: BossView,
  [ThingType.Npc]: NpcView,
  [ThingType.PlayerCityMax]: PlayerCityMaxView,
  [ThingType.Buff]: BuffView,
  [ThingType.Sundries]: SundriesView,
  [ThingType.ActivityEntity]: ActivitySpecialView,
  [ThingType.Collection]: CollectionView,
  [ThingType.Element]: EleAreaView,
  [ThingType.BoxCity]: BoxView,
  [ThingType.Item]: FallDownElement,
  [ThingType.Statues]: StatueView,
  [ThingType.Player]: PlayerView,
  [ThingType.PlayerCity]: PlayerCityView,
  [ThingType.PlayerActivity]: PlayerActivityView,
  [ThingType.Buiding]: BuidingView,
};

/** Hands out things by kind and takes them back. */
export const AvatarPool = {
  create(kind: ThingType, ctl: FightCtrlInfo): ThingViewBase | undefined {
    const type = classes[kind];
    if (!type) {
      Output.print(OutputType.Error, '>>>>>>>>>>>>>>>>>>>>>>>>>', 'ThingType Error! ', kind);
      return undefined;
    }
    const thing = PoolUtil.create(type);
    thing.setCtl(ctl);
    // A reused view may still have the place, scale and transparency of its last owner, so all of
    // them are set again.
    thing.x = thing.y = 0;
    thing.scaleX = thing.scaleY = thing.alpha = 1;
    thing.visible = true;
    return thing;
  },

  /** Answers false for one that was given back already. */
  giveBack(thing: ThingViewBase): boolean {
    // Read before clean(), so that the log below can still name the kind.
    const kind = thing.type;
    // The release comes first because it tells whether the view was still in use; a second return
    // ends here and isn't cleaned again.
    if (!PoolUtil.release(thing)) return false;
    thing.clean();
    if (LogController.AvatarViewLog) console.log(ThingType[kind], PoolUtil.getLen(classes[kind]!));
    return true;
  },
};

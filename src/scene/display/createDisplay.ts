/*
 * Picks the display class for a thing by its type, takes an instance from the pool and has it show
 * the thing. Types without an entry in the table fall back to the plain fighter display.
 */
import { ThingType } from '../../battle/constants/things';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { PoolUtil } from '../../core/pool/PoolUtil';
import {
  ActivitySpecialDisplay,
  NpcDisplay,
  PlayerActivityDisplay,
  PlayerCityDisplay,
  StatueDisplay,
} from './cityKinds';
import { BoxDisplay, BuidingDisplay, ElementDisplay } from './ElementDisplay';
import { FighterDisplay } from './FighterDisplay';
import { BossDisplay, GeneralDisplay, PlayerDisplay } from './fighterKinds';
import type { ThingDisplay } from './ThingDisplay';

// biome-ignore lint/suspicious/noExplicitAny: each shows its own kind of thing
type DisplayClass = new () => ThingDisplay<any>;

/** Whoever is not listed has a body and nothing else. */
const classes: Partial<Record<ThingType, DisplayClass>> = {
  [ThingType.Player]: PlayerDisplay,
  [ThingType.General]: GeneralDisplay,
  [ThingType.Boss]: BossDisplay,
  [ThingType.Npc]: NpcDisplay,
  [ThingType.PlayerCity]: PlayerCityDisplay,
  [ThingType.PlayerCityMax]: StatueDisplay,
  [ThingType.PlayerActivity]: PlayerActivityDisplay,
  [ThingType.ActivityEntity]: ActivitySpecialDisplay,
  [ThingType.BoxCity]: BoxDisplay,
  [ThingType.Buiding]: BuidingDisplay,
  [ThingType.Collection]: ElementDisplay,
  [ThingType.Element]: ElementDisplay,
  [ThingType.Item]: ElementDisplay,
};

/** What shows the thing until it is disposed. */
export function createDisplay(thing: ThingViewBase): ThingDisplay {
  // A monster has no entry, so the lookup gives undefined and `??` turns it into FighterDisplay.
  // `show` answers the display, so the caller gets one that is already bound to its thing. A new
  // type that needs more than a body has to be entered in `classes`.
  return PoolUtil.create(classes[thing.type] ?? FighterDisplay).show(thing);
}

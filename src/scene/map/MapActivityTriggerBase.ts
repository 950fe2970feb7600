import type { FightType } from '../../battle/constants/FightType';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { LayerManager } from '../../ui/framework/LayerManager';
import type { MapActivityView } from './MapActivityView';

/** The rules of one kind of activity map. It is kept for later visits. */
export abstract class MapActivityTriggerBase {
  constructor(readonly map: MapActivityView) {}

  /** Whether the player has the map before him. Only then may battles begin without a tap. */
  protected get isWatched(): boolean {
    return this.map.visible && !LayerManager.isMapCovered();
  }

  /** The map is there: puts up what belongs to the activity. */
  abstract createMap(): void;
  /** The map comes on the screen. */
  abstract addEvents(): void;
  /** The player leaves the map. */
  abstract exit(): void;
  /** The map goes off the screen. */
  abstract delEvents(): void;
  /** Things were tapped, the most important first. */
  abstract clickItems(things: ThingViewBase[]): void;

  /** The map is seen, for the first time or again. */
  resume(): void {}
}

type TriggerClass = new (map: MapActivityView) => MapActivityTriggerBase;

const classes = new Map<FightType, TriggerClass>();

/** Some kinds belong to features above the scene: the start of the client hands them in. */
export function registerTrigger(type: FightType, trigger: TriggerClass): void {
  classes.set(type, trigger);
}

export function findTrigger(type: FightType): TriggerClass | undefined {
  return classes.get(type);
}

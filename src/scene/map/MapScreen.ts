import { GG } from '../../core/registry/GG';
import { Container } from '../../engine/display/Container';
import { Tween } from '../../engine/time/tween';
import type { FightScreen } from '../../fight/contracts';
import type { SCEntityDamage } from '../../fight/engine/SCEntityDamage';
import { LayerManager } from '../../ui/framework/LayerManager';
import { GameMapChildType, mapHost } from '../../ui/framework/mapHost';
import { ThingDisplay } from '../display/ThingDisplay';
import { ThingType } from '../things/constants/things';
import type { ThingViewBase } from '../things/ThingViewBase';
import type { MapViewBase } from './MapViewBase';

const SHAKES = 5;
const SHAKE_STEP = 10;
const SHAKE_SITES = [
  [0, -18],
  [-18, 0],
  [18, 0],
  [0, 18],
  [0, 0],
] as const;

/** Shows on a map what its battle tells. The things themselves are read on every frame. */
export class MapScreen implements FightScreen {
  /** Everything that stands on the map, from back to front. */
  readonly things = new Container();
  arePlayersHidden = false;
  private readonly _displays = new Map<ThingViewBase, ThingDisplay>();
  private _shake: Tween | undefined;

  constructor(private readonly _view: MapViewBase) {}

  update(): void {
    for (const [thing, display] of this._displays) display.update(this._isHidden(thing));
  }

  thingAdded(thing: ThingViewBase): void {
    const display = new ThingDisplay(thing);
    this._displays.set(thing, display);
    const parent = thing.parent && this._displays.get(thing.parent);
    if (parent) parent.addChild(display);
    else this.things.addChild(display);
    display.update(this._isHidden(thing));
  }

  thingRemoved(thing: ThingViewBase): void {
    this._displays.get(thing)?.dispose();
    this._displays.delete(thing);
  }

  thingsSorted(things: readonly ThingViewBase[]): void {
    things.forEach((thing, index) => {
      const display = this._displays.get(thing);
      if (display?.parent === this.things) this.things.setChildIndex(display, index);
    });
  }

  playExit(thing: ThingViewBase, onEnd: () => void): void {
    const display = this._displays.get(thing);
    if (display) display.playExit(onEnd);
    else onEnd();
  }

  showHurt(_thing: ThingViewBase, _damage: SCEntityDamage): void {}

  showProtect(_thing: ThingViewBase): void {}

  shake(): void {
    if (this._shake?.isRunning || !this._view.stage) return;
    this._shake = Tween.get(this._view as Container);
    for (let round = 0; round < SHAKES; round++) {
      for (const [x, y] of SHAKE_SITES) this._shake.wait(SHAKE_STEP).to({ anchorOffsetX: x, anchorOffsetY: y });
    }
  }

  toBlackScreen(milliseconds: number): void {
    const { mapView, mapCloseshotView } = this._view;
    mapView.toBlackScreen(milliseconds);
    mapCloseshotView.setCloseshotVisible(false);
    Tween.removeTweens(mapCloseshotView);
    Tween.get(mapCloseshotView)
      .wait(milliseconds)
      .call(() => mapCloseshotView.setCloseshotVisible(true));
  }

  setCloseUp(isOn: boolean): void {
    const { mapView, mapCloseshotView } = this._view;
    if (isOn) mapView.addBlackScreen();
    else mapView.delBlackScreen();
    mapCloseshotView.setCloseshotVisible(!isOn);
    for (const display of this._displays.values()) display.setCloseUp(isOn);
  }

  playSound(name: string): void {
    const isHeard = mapHost().getCurMap() === GameMapChildType.Fight && !LayerManager.HasMainPanel();
    if (isHeard) GG.SoundManager.PlayFightEffect(name);
  }

  /** The pictures that announce such skills are not there yet: the skill begins at once. */
  showSplash(_kind: 'joint' | 'bagua', _skillId: number, onClose: () => void): boolean {
    onClose();
    return true;
  }

  private _isHidden(thing: ThingViewBase): boolean {
    return this.arePlayersHidden && isPlayer(thing.type) && !thing.data?.isSelf;
  }
}

function isPlayer(type: ThingType): boolean {
  return type === ThingType.PlayerCity || type === ThingType.PlayerActivity;
}

import type { Rectangle } from '../../engine/display/geometry';
import { ThingType } from '../constants/things';
import { ThingViewBase } from './ThingViewBase';

/** A picture or a clip that stands on the map and never moves. */
export abstract class MapElement extends ThingViewBase {
  override get isLock(): boolean {
    return true;
  }

  override get isLockToMove(): boolean {
    return false;
  }

  /** What can be tapped; the display tells it once the picture is there. */
  override getHitRect(): Rectangle {
    return this.body.rect;
  }

  setHitRect(x: number, y: number, width: number, height: number): void {
    this.body.rect.set(x, y, width, height);
  }
}

/** A treasure box of the main city. */
export class BoxView extends MapElement {
  override get type(): ThingType {
    return ThingType.BoxCity;
  }

  override hasShadow(): boolean {
    return true;
  }

  override delSpecial(onEnd: () => void): void {
    const { screen } = this.ctl;
    if (screen) screen.playExit(this, onEnd);
    else onEnd();
  }
}

/** A clip that plays on a building. */
export interface BuildingEffect {
  readonly name: string;
  readonly x: number;
  readonly y: number;
  /** -1 is without end. */
  readonly times: number;
}

/** A building of an activity map; whoever places it says where its bar is. */
export class BuidingView extends MapElement {
  readonly bar = { x: 0, y: 0 };
  readonly effects: (BuildingEffect | undefined)[] = [];
  /** Takes the place of the picture that it came with; how much lower it stands. */
  picture = '';
  pictureY = 0;

  override get type(): ThingType {
    return ThingType.Buiding;
  }

  override initData(data?: unknown): void {
    super.initData(data);
    this.effects.length = this.pictureY = 0;
    this.picture = '';
  }

  /** An empty name only ends the clip that plays. */
  PlayEff1(name: string, x = 0, y = 0, times = -1): void {
    this._play(0, name, x, y, times);
  }

  PlayEff2(name: string, x = 0, y = 0, times = -1): void {
    this._play(1, name, x, y, times);
  }

  private _play(slot: number, name: string, x: number, y: number, times: number): void {
    if (this.effects[slot]?.name === name) return;
    this.effects[slot] = name ? { name, x, y, times } : undefined;
  }
}

/** Something to collect. */
export class CollectionView extends MapElement {
  override get type(): ThingType {
    return ThingType.Collection;
  }
}

/** An area with a clip of its own. */
export class EleAreaView extends MapElement {
  override get type(): ThingType {
    return ThingType.Element;
  }
}

/** An item that was dropped. */
export class FallDownElement extends MapElement {
  override get type(): ThingType {
    return ThingType.Item;
  }
}

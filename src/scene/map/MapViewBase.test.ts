/*
 * Drives a map view on a simulated clock to check what becomes of things whose figures arrive
 * late, of the cells they block, and of darkening, shaking and taps. Each test starts with a fresh
 * view and map. Things enter through `loadDrbAvatars`, `ui.advance` lets loading and time go on,
 * and the outcome is read from the view's entities, the map's cells or the recorded taps. The view
 * is put on the stage, and its events attached, just in the tests that depend on it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { SceneViewType } from '../../battle/constants/kinds';
import { ThingAvatarType, ThingType } from '../../battle/constants/things';
import type { MapData } from '../../battle/map/MapData';
import { drawMap } from '../../battle/map/testing';
import { MapModelBase } from '../../battle/models/MapModelBase';
import { ThingInfo } from '../../battle/records/ThingInfo';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { Rectangle } from '../../engine/display/geometry';
import { serveFiles } from '../../engine/res/testing';
import { startUi, type TestUi } from '../../ui/testing';
import { figureStore } from '../animation/figureStore';
import { MapViewBase } from './MapViewBase';

class Model extends MapModelBase {
  getMainGeneral(): number {
    return 0;
  }

  isInMap(): boolean {
    return true;
  }
}

class Square extends MapViewBase {
  readonly taps: number[][] = [];

  get type(): SceneViewType {
    return SceneViewType.City;
  }

  /**
   * The base constructor calls this before the fields of `Square` are set, so it must not read
   * `taps`. With the inherited `false`, `addEvents` would not listen for taps.
   */
  protected override hasGetChild(): boolean {
    return true;
  }

  /**
   * Adds one entry for each accepted tap. A tap that hits nothing adds an empty list, while an
   * ignored tap adds no entry, so the tests can tell them apart.
   */
  protected override clickItems(things: ThingViewBase[]): void {
    this.taps.push(things.map(({ data }) => data!.handler));
  }
}

let ui: TestUi;
let view: Square;
let map: MapData;

beforeEach(() => {
  ui = startUi();
  serveFiles({});
  ResLoadManager.forget();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  GG.initModule({ createModules() {}, config: plainStore({ ActionDesConfig: {} }) } as unknown as GameParts);
  view = new Square(new Model());
  // Cells are 64 pixels wide, so pixel (100, 100) lies in cell (1, 1) and (300, 100) in cell (4,
  // 1).
  map = drawMap(Array(20).fill('.'.repeat(12)));
  map.name = 'square';
  return () => {
    view.delEvents();
    view.mapView.clean();
    view.mapCloseshotView.clean();
    vi.restoreAllMocks();
  };
});

/** A box on a cell; the cell is blocked as long as it stands there. */
function box(handler: number, x: number, y: number): ThingInfo {
  const thing = ThingInfo.createBox(handler, ThingAvatarType.Statics, 'box', '', x, y, {});
  thing.isHinder = true;
  thing.hinderRect.set(0, 0, 1, 1);
  return thing;
}

const find = (handler: number) => view.ctlInfo.atr.findEntity(handler);

describe('a map view', () => {
  it('forgets what still loads when its map is left, also when it comes back', () => {
    view.updateMapData(map);
    view.loadDrbAvatars([box(1, 100, 100)]);
    view.exit();
    // This starts a new stay object. The first load still finishes, but it carries the old one, so
    // `loadComplete` drops box 1, whose cell `exit` has already freed.
    view.loadDrbAvatars([box(2, 300, 100)]);
    ui.advance(200);
    expect([find(1), find(2)?.x, map.checkWalkable(1, 1), map.checkWalkable(4, 1)]).toEqual([
      undefined,
      300,
      true,
      false,
    ]);
  });

  it('waits for what a thing wears now when it changed while it was loading', () => {
    view.updateMapData(map);
    const loads: (() => void)[] = [];
    vi.spyOn(figureStore, 'load').mockImplementation((_, onReady) => void loads.push(onReady));
    const thing = box(1, 100, 100);
    // Both loads name the same thing, and the second replaces its entry in `_loads`. When the
    // first finishes, its set of names is no longer the current one, so the thing is filtered out
    // and waits for the second.
    for (let looks = 0; looks < 2; looks++) view.loadDrbAvatars([thing]);
    loads[0]!();
    expect(find(1)).toBeUndefined();
    loads[1]!();
    expect(find(1)).toBeDefined();
  });

  it('frees the cells of a thing once, whether it was shown or still loading', () => {
    view.updateMapData(map);
    const [shown, late] = [box(1, 100, 100), box(2, 300, 100)];
    view.loadDrbAvatars([shown]);
    ui.advance(200);
    view.loadDrbAvatars([shown], true);
    view.loadDrbAvatars([late]);
    view.delEntity(1);
    view.delEntity(2);
    // The repeated removal must not subtract again, just as the update above must not block the
    // cell twice; either would leave a count other than 0.
    view.delEntity(2);
    expect([...map.roads].every((count) => count === 0)).toBe(true);
  });

  it('decides itself whether it goes dark for a skill, and does not where nobody sees it', () => {
    const darken = vi.spyOn(view, 'toBlackScreen').mockImplementation(() => {});
    // The view is not on the stage yet, so this call must not reach `toBlackScreen`; of the three,
    // just the one with 600 does.
    view.ctlInfo.blackScreen(500);
    ui.stage.stage.addChildAt(view, 0);
    view.ctlInfo.blackScreen(600);
    // The close-up of a victory is dark for as long as it lasts.
    view.ctlInfo.screen!.setCloseUp(true);
    view.ctlInfo.blackScreen(700);
    expect(darken.mock.calls).toEqual([[600]]);
  });

  it('shakes, but shows nothing beyond the edge of its map', () => {
    ui.stage.stage.addChildAt(view, 0);
    view.updateMapData(map);
    view.ctlInfo.shaking();
    const offsets = new Set<string>();
    for (let time = 0; time < 300; time += 10) {
      ui.advance(10);
      offsets.add(`${view.anchorOffsetX} ${view.anchorOffsetY}`);
    }
    // Sorting makes the result independent of which offset came first. The view may move sideways
    // by 18 pixels, but not up or down.
    expect([...offsets].sort()).toEqual(['0 0', '18 0']);
  });

  it('tells what was tapped, once in a while', () => {
    ui.stage.stage.addChildAt(view, 0);
    view.addEvents();
    const tap = (x: number, y: number) => {
      ui.stage.touch(x, y);
    };
    tap(300, 100);
    // Without a map there is no `rect`, so the tap is dropped before `_lastTap` is set and does
    // not delay the next one.
    expect(view.taps).toEqual([]);
    view.updateMapData(map);
    view.loadDrbAvatars([box(7, 300, 100)]);
    ui.advance(100);
    (find(7) as unknown as { setHitRect(...box: number[]): void }).setHitRect(250, 50, 100, 100);
    const { x, y } = view.ctlInfo.rect ?? new Rectangle();
    // Subtracting the corner of the visible part turns map pixels into stage pixels, so this tap
    // lands on (300, 100), inside the hit box.
    tap(300 - x, 100 - y);
    ui.advance(790);
    tap(300 - x, 100 - y);
    // Now 810 ms have passed since the accepted tap, which is over the gap of 800. The tap ignored
    // at 790 ms must not have restarted the wait, or this one would be lost too.
    ui.advance(20);
    tap(600 - x, 900 - y);
    expect(view.taps).toEqual([[7], []]);

    // Whoever is hidden takes no taps.
    vi.spyOn(find(7)!, 'type', 'get').mockReturnValue(ThingType.PlayerCity);
    // Each round waits out the tap gap first. When players are hidden the tap still counts, but
    // the thing is filtered out, which gives the empty list.
    for (const isHidden of [false, true]) {
      view.hidePlayers(isHidden);
      ui.advance(810);
      tap(300 - x, 100 - y);
    }
    expect(view.taps.slice(2)).toEqual([[7], []]);
  });
});

import { Container } from '../../src/engine/display/Container';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';
import type { PointLike } from '../../src/engine/display/geometry';
import type { Stage } from '../../src/engine/display/Stage';
import { Touch } from '../../src/engine/input/touch';
import { Button } from '../../src/engine/ui/Button';
import { Component } from '../../src/engine/ui/Component';
import { UIEvent } from '../../src/engine/ui/events';
import { Image } from '../../src/engine/ui/Image';
import { ItemRenderer } from '../../src/engine/ui/ItemRenderer';
import { Label } from '../../src/engine/ui/Label';
import { List } from '../../src/engine/ui/List';
import { Scroller } from '../../src/engine/ui/Scroller';
import { Slider } from '../../src/engine/ui/Slider';
import { TabBar } from '../../src/engine/ui/TabBar';
import { TextInput } from '../../src/engine/ui/TextInput';
import { MapViewBase } from '../../src/scene/map/MapViewBase';
import { BaseView } from '../../src/ui/framework/BaseView';
import { ItemBase } from '../../src/ui/widgets/item/ItemBase';

/** Something that a finger can use now. */
export interface Control {
  /** Window or page, then the names that lead to the control. */
  path: string;
  view: string;
  object: DisplayObject;
  /** Where a finger hits it. */
  x: number;
  y: number;
  /** Another control within it takes the taps on its middle. */
  isBeside?: boolean;
}

/** Places of a control that are tried until one is not covered: the middle, then near the edges. */
const places = [0.5, 0.04, 0.96].flatMap((x) => [0.5, 0.04, 0.96].map((y) => [x, y] as const));

/** Where a map is tapped: things on it stand anywhere. */
const ground = [120, 360, 600].flatMap((x) => [200, 420, 640, 860].map((y) => ({ x, y })));

const isTabOrHeard = (list: List) =>
  list instanceof TabBar || [UIEvent.ITEM_TAP, UIEvent.CHANGE].some((type) => list.hasEventListener(type));

const isLong = ({ viewport, width, height }: Scroller) =>
  viewport !== undefined && (viewport.contentWidth > width || viewport.contentHeight > height);

function isControl(object: DisplayObject): boolean {
  if (object instanceof ItemRenderer && object.parent instanceof List && isTabOrHeard(object.parent)) return true;
  if (object instanceof Scroller) return isLong(object);
  if (object.parent instanceof TextInput) return false;
  const isDragged = object instanceof List || object instanceof Slider;
  const types = isDragged ? [Touch.TAP] : [Touch.TAP, Touch.BEGIN, Touch.END];
  return types.some((type) => object.hasEventListener(type));
}

const controlAround = (hit: DisplayObject | null): DisplayObject | null => {
  let at = hit;
  while (at && !isControl(at)) at = at.parent;
  return at;
};

function nameOf(object: DisplayObject): string {
  const { parent } = object;
  const kind = object.constructor;
  // One empty cell stands for all.
  if (object instanceof ItemRenderer && parent instanceof List) {
    return `${parent.name || 'list'}[${object.data ? object.itemIndex : 'empty'}]`;
  }
  const twins = parent?.children.filter((child) => child.constructor === kind && !child.name) ?? [];
  return object.name || (twins.length > 1 ? `${kind.name}[${twins.indexOf(object)}]` : kind.name);
}

const wearsSkin = (object: DisplayObject) => object instanceof Component && object.skin !== undefined;

/** The page or window that the object belongs to, and the names of what lies between. */
export function pathOf(object: DisplayObject): { view: string; path: string } {
  const names: string[] = [];
  let at: DisplayObject | null = object;
  for (; at?.parent && !(at instanceof BaseView); at = at.parent) {
    if (at === object || wearsSkin(at)) names.unshift(nameOf(at));
  }
  const view = at instanceof BaseView ? at.constructor.name : 'Stage';
  return { view, path: [view, ...names].join('.') };
}

/** The points to try, on the stage. Of a text with links only these react. */
function pointsOf(object: DisplayObject): PointLike[] {
  const { width, height } = object;
  if (object instanceof Label && object.textLayout.lines.some(({ segments }) => segments.some(({ href }) => href))) {
    for (let y = 4; y < height; y += 8)
      for (let x = 4; x < width; x += 8) if (object.linkAt(x, y)) return [object.localToGlobal(x, y)];
  }
  return places.map(([x, y]) => object.localToGlobal(x * width, y * height));
}

/** A chosen tab is there already, an empty cell or picture has nothing to show, and some heads are only to be seen. */
function isIdle(object: DisplayObject): boolean {
  if (object instanceof Image && !object.source) return true;
  if ('isInert' in object && object.isInert) return true;
  if (object instanceof ItemRenderer && object.parent instanceof List) return object.selected;
  const cell = 'itemBase' in object ? object.itemBase : object;
  return cell instanceof ItemBase && !cell.itemConfig;
}

function isTakenWithin(object: DisplayObject, { x, y }: PointLike): boolean {
  const taker = controlAround(object.stage!.hitTest(x, y));
  return taker !== object && object instanceof Container && taker !== null && object.contains(taker);
}

/** Every control that a finger would hit, in the order of drawing. */
export function findControls(stage: Stage): Control[] {
  const found: Control[] = [];
  const visit = (object: DisplayObject) => {
    if (!object.visible) return;
    if (object !== stage && isControl(object) && !isIdle(object)) {
      const isHit = ({ x, y }: PointLike) =>
        x >= 0 &&
        y >= 0 &&
        x < stage.stageWidth &&
        y < stage.stageHeight &&
        controlAround(stage.hitTest(x, y)) === object;
      const { view, path } = pathOf(object);
      if (object instanceof MapViewBase) {
        for (const at of ground.filter(isHit)) found.push({ view, path: `${path}(${at.x},${at.y})`, object, ...at });
      } else {
        const points = pointsOf(object);
        const point = points.find(isHit);
        if (point) found.push({ view, path, object, ...point, isBeside: isTakenWithin(object, points[0]!) });
      }
    }
    if (object instanceof Container && object.touchChildren) for (const child of object.children) visit(child);
  };
  visit(stage);
  return found;
}

/** Leaves or closes something: to be tapped after everything else. */
export const leaves = ({ object }: Control): boolean =>
  (object instanceof Button && object.isClose) || ['dialogMask', 'btnQuit'].includes(object.name);

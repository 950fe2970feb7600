import type { RunningGame } from '../../src/app/main';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';
import type { Rectangle } from '../../src/engine/display/geometry';
import type { PictureVisual, TextVisual } from '../../src/engine/display/visuals';
import type { Group } from '../../src/engine/ui/Group';
import type { TouchScroll } from '../../src/engine/ui/TouchScroll';

/** Edges in units of the stage. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Something on the screen that can be measured. */
export interface Part {
  kind: 'text' | 'control' | 'frame';
  /** The class that holds it, and its name there. */
  name: string;
  box: Box;
  /** What of it shows now. */
  seen: Box;
  /** Where it can show at all, perhaps after scrolling. */
  room: Box;
  /** What takes the taps on the middle of this control in its place. */
  cover?: string;
  text?: string;
  /** Height of the smallest letters. */
  size?: number;
}

declare const game: RunningGame;

/** Runs within the page, so it stands alone: what an open window shows, in the order in which it is drawn. */
export function readParts(windowName: string): Part[] {
  type Node = DisplayObject & { children?: readonly Node[]; viewport?: Group; touchScrollV?: TouchScroll };
  const parts: Part[] = [];
  const { stage } = game;
  const window = game.GG.ViewManager.getView(windowName as 'TipsView') as unknown as Node | undefined;

  const cut = (one: Box, other: Box): Box => ({
    left: Math.max(one.left, other.left),
    top: Math.max(one.top, other.top),
    right: Math.min(one.right, other.right),
    bottom: Math.min(one.bottom, other.bottom),
  });

  /** Turned things are measured by the box around them. */
  const boxOf = (object: Node, x: number, y: number, width: number, height: number): Box => {
    const corners = [
      object.localToGlobal(x, y),
      object.localToGlobal(x + width, y),
      object.localToGlobal(x, y + height),
      object.localToGlobal(x + width, y + height),
    ];
    const across = corners.map((corner) => corner.x);
    const down = corners.map((corner) => corner.y);
    return { left: Math.min(...across), top: Math.min(...down), right: Math.max(...across), bottom: Math.max(...down) };
  };

  const nameOf = (object: Node): string => {
    for (let owner = object.parent; owner; owner = owner.parent) {
      const members = owner as unknown as Record<string, unknown>;
      const key = Object.keys(members).find((name) => !name.startsWith('_') && members[name] === object);
      if (key) return `${owner.constructor.name}.${key}`;
    }
    let owner = object.parent;
    while (owner && /^(Group|Container|Component)$/.test(owner.constructor.name)) owner = owner.parent;
    return `${owner?.constructor.name}.${object.name || object.constructor.name}`;
  };

  const readText = (object: Node, { field }: TextVisual, seen: Box, room: Box) => {
    const { lines, style } = field.textLayout;
    const scale = Math.abs(object.localToGlobal(0, 1).y - object.localToGlobal(0, 0).y);
    for (const { segments, width, y, height } of lines) {
      const text = segments.map((segment) => segment.text).join('');
      if (!text.trim()) continue;
      const rest = field.width - width;
      const x = style.align === 'left' ? 0 : style.align === 'center' ? rest / 2 : rest;
      const size = Math.max(...segments.map((segment) => segment.size));
      const smallest = Math.min(...segments.map((segment) => segment.size)) * scale;
      const box = boxOf(object, x, field.textTop + y + (height - size) / 2, width, size);
      parts.push({ kind: 'text', name: nameOf(object), box, seen: cut(box, seen), room, text, size: smallest });
    }
  };

  /** Nothing within a container that keeps all touches to itself can be tapped. */
  const isWithinControl = ({ parent }: Node): boolean =>
    parent !== null && (!parent.touchChildren || isWithinControl(parent as Node));

  const isWithin = (object: Node | null, holder: Node): boolean =>
    object !== null && (object === holder || isWithin(object.parent as Node | null, holder));

  const isAsLargeAsPage = ({ left, top, right, bottom }: Box) =>
    right - left >= stage.stageWidth && bottom - top >= stage.stageHeight;

  /** What shades a page lies behind or before all of its controls, and another window is meant to lie over this one. */
  const coverOf = (object: Node, seen: Box): string | undefined => {
    const hit = stage.hitTest((seen.left + seen.right) / 2, (seen.top + seen.bottom) / 2) as Node | null;
    if (!hit || !window || !isWithin(hit, window) || isWithin(hit, object) || isWithin(object, hit)) return undefined;
    const isShade = isAsLargeAsPage(seen) || isAsLargeAsPage(boxOf(hit, 0, 0, hit.width, hit.height));
    return isShade ? undefined : nameOf(hit);
  };

  const visit = (object: Node, seen: Box, room: Box, alpha: number) => {
    const { visual, wearers } = object.node;
    const strength = alpha * object.alpha;
    if (!object.visible || wearers || strength < 0.05 || !object.scaleX || !object.scaleY) return;
    const box = boxOf(object, 0, 0, object.width, object.height);
    if (visual?.type === 'text') readText(object, visual, seen, room);
    if (visual?.type === 'picture') {
      const { slice, texture } = visual as PictureVisual;
      if (texture && (slice ?? texture.slice)) {
        parts.push({ kind: 'frame', name: nameOf(object), box, seen: cut(box, seen), room });
      }
    }
    if (object.touchEnabled && object.hasEventListener('touchTap') && !isWithinControl(object)) {
      const part: Part = { kind: 'control', name: nameOf(object), box, seen: cut(box, seen), room };
      const cover = coverOf(object, part.seen);
      parts.push(cover ? { ...part, cover } : part);
    }
    const { mask, viewport } = object;
    let within = room;
    if (mask && !('node' in mask)) {
      const { x, y, width, height } = mask as Rectangle;
      const hole = boxOf(object, x, y, width, height);
      seen = cut(seen, hole);
      within = cut(room, hole);
      if (viewport) {
        // What lies beyond the hole comes into it where the content is longer; conversations go on upwards.
        const top = object.touchScrollV?.clamp(Number.NEGATIVE_INFINITY) ?? 0;
        const all = boxOf(viewport as Node, 0, top, viewport.contentWidth, viewport.contentHeight);
        if (viewport.contentWidth > width) Object.assign(within, { left: all.left, right: all.right });
        if (viewport.contentHeight > height) Object.assign(within, { top: all.top, bottom: all.bottom });
      }
    }
    for (const child of object.children ?? []) visit(child, seen, within, strength);
  };

  const page = { left: 0, top: 0, right: stage.stageWidth, bottom: stage.stageHeight };
  if (window) visit(window, page, page, 1);
  return parts;
}

import type { Box, Part } from './readParts';

export interface Fault {
  text: string;
  /** Nobody could want it so; other faults may be meant. */
  isCertain: boolean;
}

const smallestLetters = 20;
const smallestControl = 40;
/** Letters have some air around them, and rounding moves edges. */
const tolerance = 3;

const widthOf = ({ left, right }: Box) => right - left;
const heightOf = ({ top, bottom }: Box) => bottom - top;
const isSeen = ({ seen }: Part) => widthOf(seen) > 0 && heightOf(seen) > 0;

const shared = (one: Box, other: Box): Box => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

const holds = (outer: Box, { left, top, right, bottom }: Box) =>
  outer.left <= left && outer.top <= top && outer.right >= right && outer.bottom >= bottom;

/** By how much a box stands out of another at its worst side. */
const excess = (box: Box, room: Box) =>
  Math.max(room.left - box.left, room.top - box.top, box.right - room.right, box.bottom - room.bottom);

/** Whether a text nearly touches the upper or lower edge of its panel. Bars are hardly higher than their texts. */
const isTight = (box: Box, panel: Box) =>
  heightOf(panel) > 50 && Math.min(box.top - panel.top, panel.bottom - box.bottom) < 6;

const middleOf = ({ left, top, right, bottom }: Box): Box => {
  const x = (left + right) / 2;
  const y = (top + bottom) / 2;
  return { left: x, top: y, right: x, bottom: y };
};

const describe = ({ name, text }: Part) => (text ? `"${text.slice(0, 24)}" (${name})` : name);

const isOver = (one: Part, other: Part) => {
  const common = shared(one.seen, other.seen);
  return widthOf(common) > tolerance && heightOf(common) > tolerance;
};

/** Texts over each other, and texts of which a panel hides a part. */
function findOverlaps(parts: readonly Part[]): string[] {
  const found: string[] = [];
  parts.forEach((lower, at) => {
    if (lower.kind !== 'text') return;
    for (const upper of parts.slice(at + 1)) {
      if (upper.kind === 'control' || upper.name === lower.name || !isOver(lower, upper)) continue;
      // Whatever lies beneath a whole panel is not meant to be seen.
      if (upper.kind === 'frame' && holds(upper.seen, lower.seen)) return;
      found.push(`${describe(upper)} lies over ${describe(lower)}`);
      if (upper.kind === 'frame') return;
    }
  });
  return found;
}

/** The panel, row or button on which a part lies. What shows progress grows beneath its text. */
const frameOf = (parts: readonly Part[], index: number) =>
  parts
    .slice(0, index)
    .findLast(
      ({ kind, name, seen }) =>
        kind === 'frame' && !name.endsWith('.thumb') && holds(seen, middleOf(parts[index]!.box)),
    );

/** Whatever lies beneath a whole panel is not meant to be seen. */
const isHidden = (parts: readonly Part[], index: number) =>
  parts.slice(index + 1).some(({ kind, seen }) => kind === 'frame' && holds(seen, parts[index]!.seen));

/** What is wrong with the parts of a window. */
export function findFaults(all: readonly Part[]): Fault[] {
  const parts = all.filter(isSeen);
  const faults: Fault[] = [];
  const note = (text: string, isCertain = false) => {
    if (!faults.some((fault) => fault.text === text)) faults.push({ text, isCertain });
  };
  parts.forEach((part, index) => {
    const { kind, box, room, size = 0 } = part;
    if (kind === 'frame') return;
    // A cover that takes every tap may be larger than the page.
    const cut = holds(box, room) ? 0 : Math.round(excess(box, room));
    if (cut > tolerance) note(`${describe(part)} is cut off by ${cut}`, true);
    else if (kind === 'text') {
      const frame = frameOf(parts, index);
      const beyond = frame ? Math.round(excess(box, frame.box)) : 0;
      if (beyond > tolerance) note(`${describe(part)} stands out of ${describe(frame!)} by ${beyond}`);
      else if (frame && isTight(box, frame.box)) note(`${describe(part)} touches the edge of ${describe(frame)}`);
    }
    if (part.cover && !isHidden(parts, index)) note(`${part.cover} lies over ${describe(part)}`);
    if (kind === 'text' && size < smallestLetters) note(`${describe(part)} has letters of ${Math.round(size)}`);
    const [width, height] = [widthOf(box), heightOf(box)].map(Math.round) as [number, number];
    if (kind === 'control' && Math.min(width, height) < smallestControl) {
      note(`${describe(part)} is small for a thumb: ${width} x ${height}`);
    }
  });
  for (const text of findOverlaps(parts)) note(text);
  return faults;
}

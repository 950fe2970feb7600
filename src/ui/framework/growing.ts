import { Group, group } from '../../engine/ui/Group';
import { Scroller } from '../../engine/ui/Scroller';
import type { SkinNode } from '../../engine/ui/skin';

interface Place {
  readonly y: number;
  readonly height: number;
}

/** Panels whose lists end so near each other grow together. */
const MARGIN = 40;
/** What may lie between a list and the lower edge of the panel around it, such as a row of buttons. */
const BENEATH = 100;
/** What begins so far above the end of a list, such as its arrow downwards, belongs to its end. */
const OVERLAP = 70;
/** Lower ones are rows that scroll to the side. */
const LEAST = 260;

const placeOf = ({ props }: SkinNode): Place | undefined => {
  const { y, height } = (props ?? {}) as Partial<Place>;
  return typeof y === 'number' && typeof height === 'number' ? { y, height } : undefined;
};
const endOf = (node: SkinNode): number => {
  const place = placeOf(node);
  return place ? place.y + place.height : 0;
};
const isHolder = ({ kind }: SkinNode): boolean => kind.prototype instanceof Group || kind === (Group as unknown);

/** Lists, and what holds one down to its lower edge. */
function canGrow(node: SkinNode): boolean {
  const place = placeOf(node);
  if (!place || place.height < LEAST) return false;
  if (node.kind === (Scroller as unknown)) return true;
  return isHolder(node) && node.children.some((child) => canGrow(child) && place.height - endOf(child) <= BENEATH);
}

/** The same part, as high as its parent leaves room. */
function grown(node: SkinNode, height: number): SkinNode {
  const { y: top, height: own, ...props } = node.props as unknown as Place;
  const children = isHolder(node) ? withGrowingList(node.children, own) : node.children;
  return { ...node, props: { ...props, top, bottom: height - endOf(node) } as SkinNode['props'], children };
}

/** Grounds hold on to the edges of the page. */
const isHeld = ({ props }: SkinNode): boolean => !!props && ('bottom' in props || 'verticalCenter' in props);
const topOf = ({ props }: SkinNode): number => (props as Partial<Place> | undefined)?.y ?? 0;

/** The height that pages are drawn for. */
export const pageHeight = 1070;
const side = { left: 0, right: 0, height: pageHeight } as const;

/**
 * For pages without a list that could grow: on higher screens the parts between these heights stand in the middle of the
 * room, those above at the upper edge and those beneath at the lower one. With `from` 0 nothing stays above.
 *
 *   pageSkin('HeroSkin', ...inMiddle(0, 620, heroFigure('figure'), panel({ x: 12, y: 622 })))
 */
export function inMiddle<C extends SkinNode[]>(from: number, to: number, ...parts: C): C {
  const holdOf = (part: SkinNode): 'verticalCenter' | 'bottom' | undefined => {
    if (isHeld(part) || topOf(part) < from) return undefined;
    return topOf(part) < to ? 'verticalCenter' : 'bottom';
  };
  const placed: SkinNode[] = [];
  // Neighbours share a group, and no part changes its place in the order of drawing.
  for (let at = 0; at < parts.length; ) {
    const hold = holdOf(parts[at]!);
    const end = parts.findIndex((part, index) => index > at && holdOf(part) !== hold);
    const run = parts.slice(at, end < 0 ? undefined : end);
    placed.push(...(hold ? [group({ ...side, [hold]: 0 }, ...run)] : run));
    at += run.length;
  }
  return placed as C;
}

/**
 * The parts of a page that was drawn for one height, so that it fills higher screens too: the lowest list grows, with
 * the panels around and behind it, and what lies beneath stays at the lower edge. Other parts stay where they are.
 */
export function withGrowingList(nodes: readonly SkinNode[], height = pageHeight): readonly SkinNode[] {
  const end = Math.max(...nodes.filter(canGrow).map(endOf));
  if (!Number.isFinite(end)) return nodes;
  const isList = (node: SkinNode) => canGrow(node) && endOf(node) >= end - MARGIN;
  const isGround = (node: SkinNode) =>
    isHolder(node) && endOf(node) >= end - MARGIN && topOf(node) < end - OVERLAP && !!placeOf(node);
  const isBeneath = (node: SkinNode) => topOf(node) >= end - OVERLAP;
  const beneath = nodes.filter(isBeneath);
  const above = nodes
    .filter((node) => !isBeneath(node))
    .map((node) => (isList(node) || isGround(node) ? grown(node, height) : node));
  if (!beneath.length) return above;
  return [...above, group({ left: 0, right: 0, bottom: 0, height }, ...beneath)];
}

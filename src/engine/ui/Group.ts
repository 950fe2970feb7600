import { Component } from './Component';
import type { Layout } from './layouts';
import { LineLayout, type LineOptions } from './lines';
import { type Props, part } from './skin';
import { GridLayout, type GridOptions } from './tiles';

/** Holds other components. Touches pass between its children to what lies beneath. */
export class Group extends Component {
  private _scrollH = 0;
  private _scrollV = 0;

  constructor() {
    super();
    this.touchThrough = true;
  }

  /** How far the content is moved inside the scroller around the group. */
  get scrollH(): number {
    return this._scrollH;
  }
  set scrollH(value: number) {
    if (this._scrollH === value) return;
    this._scrollH = value;
    this.onScrolled();
  }
  get scrollV(): number {
    return this._scrollV;
  }
  set scrollV(value: number) {
    if (this._scrollV === value) return;
    this._scrollV = value;
    this.onScrolled();
  }

  /** Size of everything in the group, whatever part of it a scroller shows. */
  get contentWidth(): number {
    return this.measuredWidth;
  }
  get contentHeight(): number {
    return this.measuredHeight;
  }

  /** The scroller around the group sets this, to hear of every movement. */
  scrolled: (() => void) | undefined;

  protected onScrolled(): void {
    this.scrolled?.();
  }
}

export type WithLayout<T, O> = Props<T> & O;

const paddings = ['padding', 'paddingLeft', 'paddingRight', 'paddingTop', 'paddingBottom'] as const;
const optionNames = ['gap', 'align', 'justify', 'columns', 'horizontalGap', 'verticalGap', ...paddings];

/** Takes the options of the layout out of the properties of a part. Each part gets a layout of its own. */
export function laidOutBy<O extends object>(make: (options: O) => Layout) {
  return (props: O): object => {
    const own = { ...props } as Record<string, unknown>;
    const options: Record<string, unknown> = {};
    for (const name of optionNames) {
      if (name in own) options[name] = own[name];
      delete own[name];
    }
    return Object.defineProperty(own, 'layout', { get: () => make(options as O), enumerable: true });
  };
}

/** Children at free places, held by edges and centres. */
export const group = part(Group);
/** Children side by side. */
export const row = part<Group, WithLayout<Group, LineOptions>>(
  Group,
  laidOutBy((options: LineOptions) => new LineLayout(false, options)),
);
/** Children one below the other. */
export const column = part<Group, WithLayout<Group, LineOptions>>(
  Group,
  laidOutBy((options: LineOptions) => new LineLayout(true, options)),
);
/** Children in cells of equal size. */
export const grid = part<Group, WithLayout<Group, GridOptions>>(
  Group,
  laidOutBy((options: GridOptions) => new GridLayout(options)),
);

import { Component } from './Component';
import type { Layout } from './layouts';
import { GridLayout, type GridOptions, LineLayout, type LineOptions } from './lines';
import { type Props, part } from './skin';

/** Holds other components. Touches pass between its children to what lies beneath. */
export class Group extends Component {
  constructor() {
    super();
    this.touchThrough = true;
  }
}

type WithLayout<T> = Props<Group> & T;

/** Takes the options of the layout out of the properties of the group. */
function laidOutBy<T extends object>(keys: readonly (keyof T)[], make: (options: T) => Layout) {
  return (props: WithLayout<T>): object => {
    const own: Record<string, unknown> = { ...props };
    const options: Record<string, unknown> = {};
    for (const key of keys as readonly string[]) {
      if (!(key in own)) continue;
      options[key] = own[key];
      delete own[key];
    }
    return { ...own, layout: make(options as T) };
  };
}

const paddings = ['padding', 'paddingLeft', 'paddingRight', 'paddingTop', 'paddingBottom'] as const;
const lineKeys = ['gap', 'align', 'justify', ...paddings] as const;
const gridKeys = ['columns', 'gap', 'horizontalGap', 'verticalGap', ...paddings] as const;

class Row extends Group {
  constructor() {
    super();
    this.layout = new LineLayout(false);
  }
}
class Column extends Group {
  constructor() {
    super();
    this.layout = new LineLayout(true);
  }
}
class Grid extends Group {
  constructor() {
    super();
    this.layout = new GridLayout();
  }
}

/** Children at free places, held by edges and centres. */
export const group = part(Group);
/** Children side by side. */
export const row = part<Group, WithLayout<LineOptions>>(
  Row,
  laidOutBy<LineOptions>(lineKeys, (options) => new LineLayout(false, options)),
);
/** Children one below the other. */
export const column = part<Group, WithLayout<LineOptions>>(
  Column,
  laidOutBy<LineOptions>(lineKeys, (options) => new LineLayout(true, options)),
);
/** Children in cells of equal size. */
export const grid = part<Group, WithLayout<GridOptions>>(
  Grid,
  laidOutBy<GridOptions>(gridKeys, (options) => new GridLayout(options)),
);

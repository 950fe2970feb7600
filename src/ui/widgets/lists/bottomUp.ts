import type { Box } from '../../../engine/ui/Box';
import { laidOutBy, type WithLayout } from '../../../engine/ui/Group';
import { List } from '../../../engine/ui/List';
import { PaddedLayout, type PaddingOptions } from '../../../engine/ui/lines';
import { Scroller } from '../../../engine/ui/Scroller';
import { part } from '../../../engine/ui/skin';
import { TouchScroll } from '../../../engine/ui/TouchScroll';

interface BottomUpOptions extends PaddingOptions {
  gap?: number;
}

/**
 * For conversations: the first entry is the newest and stands at the bottom, the older ones above it, where they are
 * reached by scrolling up. While all fit, they begin at the top.
 */
export class CVerticalLayout extends PaddedLayout {
  readonly scrollAxis = 'vertical';
  gap: number;

  constructor(options: BottomUpOptions = {}) {
    super(options);
    this.gap = options.gap ?? 0;
  }

  measure(target: Box): void {
    let width = 0;
    for (const item of target.layoutChildren()) width = Math.max(width, item.preferredWidth);
    this.setContentSize(target, width, this._length(target));
  }

  arrange(target: Box, width: number, height: number): void {
    const room = height - this.paddingTop - this.paddingBottom;
    const items = target.layoutChildren();
    for (const item of items) {
      const share = item.percentWidth;
      const inner = width - this.paddingLeft - this.paddingRight;
      item.setLayoutSize(share === undefined ? undefined : Math.round((inner * share) / 100));
    }
    let bottom = this.paddingTop + Math.min(room, this._length(target));
    for (const item of items) {
      item.x = this.paddingLeft;
      item.y = Math.round(bottom - item.height);
      bottom -= item.height + this.gap;
    }
  }

  /** Room that the entries newer than this one take up. */
  GetPos(target: Box, index: number): number {
    const newer = target.layoutChildren().slice(0, index);
    return newer.reduce((sum, { height }) => sum + height + this.gap, this.paddingTop);
  }

  private _length(target: Box): number {
    const items = target.layoutChildren();
    return items.reduce((sum, { height }) => sum + height + this.gap, items.length ? -this.gap : 0);
  }
}

/** Scrolls upward from its start: positions run from 0 down to minus what is out of sight. */
export class CTouchScroll extends TouchScroll {
  protected override setRange(maximum: number): void {
    this.least = Math.min(0, -maximum);
    this.most = 0;
  }
}

/** The scroller for a list with a `CVerticalLayout`. */
export class CScroller extends Scroller {
  protected override createTouchScroll(update: (position: number) => void, end: () => void): TouchScroll {
    return new CTouchScroll(update, end);
  }
}

/** Keeps the line that the player reads in place while new entries arrive beneath it or rows change their height. */
export class Conversation extends List {
  /** Whether an entry that does not fit is left out, and not cut. */
  showsWholeRows = false;
  /** An entry in the middle of what can be seen, and where it was; none while the newest is in sight. */
  private _read: { entry: unknown; y: number } | undefined;

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    const { _read: read } = this;
    const index = read ? (this.dataProvider?.getItemIndex(read.entry) ?? -1) : -1;
    const place = this.layoutChildren()[index];
    if (read && place && place.y !== read.y) {
      const way = place.y - read.y;
      read.y = place.y;
      this.scrollV += way;
    }
    this._hideCutRows();
  }

  protected override onScrolled(): void {
    super.onScrolled();
    const middle = this.scrollV + this.height / 2;
    const row = this.scrollV < 0 ? this.rows.find(({ y }) => y <= middle) : undefined;
    this._read = row && { entry: row.data, y: row.y };
    this._hideCutRows();
  }

  /** The newest one is seen in any case. */
  private _hideCutRows(): void {
    if (!this.showsWholeRows) return;
    for (const [index, row] of this.rows.entries()) row.alpha = index && row.y < this.scrollV ? 0 : 1;
  }
}

export const cScroller = part(CScroller);
/** The list of a conversation, to stand in a `cScroller`. */
export const cList = part<Conversation, WithLayout<Conversation, BottomUpOptions>>(
  Conversation,
  laidOutBy((options: BottomUpOptions) => new CVerticalLayout(options)),
);

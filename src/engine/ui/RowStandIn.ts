import type { LayoutItem } from './layouts';

/** Of a row: what it takes up, and what of that is fixed, so that no layout stretches it. */
export interface UsualSize {
  width: number;
  height: number;
  explicitWidth?: number | undefined;
  explicitHeight?: number | undefined;
}

/** Keeps the place of a row that is out of sight and not built. Its size is that of the row it had, or the usual one. */
export class RowStandIn implements LayoutItem {
  x = 0;
  y = 0;
  readonly scaleX = 1;
  readonly scaleY = 1;
  readonly anchorOffsetX = 0;
  readonly anchorOffsetY = 0;
  layoutWidth: number | undefined;
  layoutHeight: number | undefined;

  constructor(
    private readonly _usual: Readonly<UsualSize>,
    private readonly _ownWidth?: number,
    private readonly _ownHeight?: number,
  ) {}

  get preferredWidth(): number {
    return this._ownWidth ?? this._usual.width;
  }
  get preferredHeight(): number {
    return this._ownHeight ?? this._usual.height;
  }
  get explicitWidth(): number | undefined {
    return this._usual.explicitWidth;
  }
  get explicitHeight(): number | undefined {
    return this._usual.explicitHeight;
  }
  get width(): number {
    return this.layoutWidth ?? this.preferredWidth;
  }
  get height(): number {
    return this.layoutHeight ?? this.preferredHeight;
  }

  setLayoutSize(width?: number, height?: number): void {
    this.layoutWidth = width;
    this.layoutHeight = height;
  }

  place(x: number, y: number, width?: number, height?: number): void {
    this.x = x;
    this.y = y;
    this.setLayoutSize(width, height);
  }
}

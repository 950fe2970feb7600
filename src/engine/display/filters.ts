/** Filters are plain shared descriptions that never change: the renderer remembers what it made of each. */
export class ColorMatrixFilter {
  /** 4 rows of 5: factors for red, green, blue, alpha, and an offset of 0 to 255. */
  constructor(readonly matrix: readonly number[]) {}
}

export class GlowFilter {
  constructor(
    readonly color: number,
    readonly alpha = 1,
    readonly blur = 6,
    readonly strength = 2,
  ) {}
}

export type Filter = ColorMatrixFilter | GlowFilter;

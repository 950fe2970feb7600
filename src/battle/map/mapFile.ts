import type { PointLike } from '../../engine/display/geometry';

/** What the description of a map holds. Sizes and places are pixels where nothing else is said. */
export interface MapFile {
  width: number;
  height: number;
  /** Columns and rows of the grid. */
  realWidth: number;
  realHeight: number;
  /** Size of one picture of the ground; 512 when it is missing. */
  chunkw?: number;
  chunkh?: number;
  scale?: number;
  scalechunk?: number;
  /** The cells, row by row: `MapCell`. */
  datas: number[];
  hasBg?: boolean;
  bgSites?: MapImageEntry[];
  hasBgEff?: boolean;
  bgEffSites?: MapImageEntry[];
  hasCloseShot?: boolean;
  closeShotSites?: MapImageEntry[];
  /** Where the ground begins, and how large it is. */
  bgMapSite?: PointLike;
  bgMapWidth?: number;
  bgMapHeight?: number;
  /** Width of the far background. */
  mapBgWidth?: number;
  bgMoveStyle?: number;
  /** In cells. */
  birthPoint?: PointLike[];
  monsterSites?: MonsterSite[];
  /** The ground's pictures are JPG files. */
  isJpg?: boolean;
}

export enum MapCell {
  Free = 0,
  Blocked = 1,
  /** Free, but behind something: whoever stands there is drawn translucent. */
  Alpha = 2,
}

export interface MonsterSite {
  id: number;
  /** In cells. */
  points: PointLike[];
  isTrap?: boolean | number;
}

export interface MapImageEntry {
  point?: PointLike;
  imagePath?: string;
  /** In tenths: 10 is full size. */
  scaleX?: number;
  scaleY?: number;
  moveX?: number;
  moveY?: number;
  flipX?: boolean;
  flipY?: boolean;
}

import { Output, OutputType } from '../../core/helpers/Output';
import { random } from '../../engine/base/random';
import type { PointLike, Rectangle } from '../../engine/display/geometry';
import { MapImage } from './MapImage';
import { MapCell, type MapFile, type MapImageEntry } from './mapFile';

const CHUNK_SIZE = 512;
const RANDOM_STEPS = 40;
/** Step and limit of the search in `getWalkX`, in pixels. */
const WALK_STEP = 8;

/**
 * One map: a grid of cells that says where things may walk, and what is drawn behind and before them. Things that stand
 * in the way block cells for as long as they are there.
 */
export class MapData {
  static readonly cellSize = 64;

  /** Two maps of one name are the same map. */
  name = '';
  /** The camera may move up and down. */
  isVertical = false;

  readonly width: number;
  readonly height: number;
  /** Columns and rows of the grid. */
  readonly realWidth: number;
  readonly realHeight: number;
  readonly chunkw: number;
  readonly chunkh: number;
  readonly scale: number;
  readonly scalechunk: number;
  readonly isJpg: boolean;
  readonly datas: readonly number[];

  readonly hasBg: boolean;
  readonly hasBgEff: boolean;
  readonly hasCloseShot: boolean;
  readonly bgSites: MapImage[] | undefined;
  readonly bgEffSites: MapImage[] | undefined;
  readonly closeShotSites: MapImage[] | undefined;
  readonly bgMapSite: PointLike;
  readonly bgMapWidth: number;
  readonly bgMapHeight: number;
  readonly mapBgWidth: number;
  readonly bgMoveStyle: number;

  readonly birthPoint: PointLike[] = [];
  readonly mBirthPointPix: PointLike[] = [];
  readonly monsterSites = new Map<number, PointLike[]>();
  readonly monsterTrapTags = new Map<number, boolean | number>();

  /** How many things block each cell. */
  readonly roads: Int32Array;
  /** Rises whenever cells were blocked or freed. */
  roadsVersion = 0;

  constructor(file: MapFile) {
    this.width = file.width;
    this.height = file.height;
    this.realWidth = file.realWidth ?? 0;
    this.realHeight = file.realHeight ?? 0;
    this.chunkw = file.chunkw || CHUNK_SIZE;
    this.chunkh = file.chunkh || CHUNK_SIZE;
    this.scale = file.scale || 0;
    this.scalechunk = file.scalechunk || CHUNK_SIZE;
    this.isJpg = Boolean(file.isJpg);
    this.datas = file.datas ?? [];
    this.roads = new Int32Array(this.realWidth * this.realHeight);

    this.hasBg = Boolean(file.hasBg);
    this.hasBgEff = Boolean(file.hasBgEff);
    this.hasCloseShot = Boolean(file.hasCloseShot);
    this.bgSites = readImages(this.hasBg, file.bgSites);
    this.bgEffSites = readImages(this.hasBgEff, file.bgEffSites);
    this.closeShotSites = readImages(this.hasCloseShot, file.closeShotSites);
    this.bgMapSite = { x: file.bgMapSite?.x ?? 0, y: file.bgMapSite?.y ?? 0 };
    this.bgMapWidth = file.bgMapWidth ?? 0;
    this.bgMapHeight = file.bgMapHeight ?? 0;
    this.mapBgWidth = file.mapBgWidth ?? 0;
    this.bgMoveStyle = file.bgMoveStyle ?? 0;

    for (const cell of file.birthPoint ?? []) this._addBirthPoint(cell);
    if (!this.birthPoint.length) this._findBirthPoint();
    for (const site of file.monsterSites ?? []) {
      this.monsterSites.set(site.id, site.points ?? []);
      if (site.isTrap !== undefined) this.monsterTrapTags.set(site.id, site.isTrap);
    }
  }

  // Cells and pixels

  static cellToPix(cell: number): number {
    return Math.trunc(cell * MapData.cellSize + MapData.cellSize / 2);
  }

  static pixToCell(pixel: number): number {
    return Math.floor(pixel / MapData.cellSize);
  }

  /** Turns cells into their centres, in place. */
  static toPixPoints<T extends PointLike>(points: T[]): T[] {
    for (const point of points) {
      point.x = MapData.cellToPix(point.x);
      point.y = MapData.cellToPix(point.y);
    }
    return points;
  }

  cellToPix(cell: number): number {
    return MapData.cellToPix(cell);
  }

  pixToCell(pixel: number): number {
    return MapData.pixToCell(pixel);
  }

  toPixPoints<T extends PointLike>(points: T[]): T[] {
    return MapData.toPixPoints(points);
  }

  // Where things may stand

  checkWalkable(column: number, row: number): boolean {
    if (column < 0 || row < 0 || column >= this.realWidth || row >= this.realHeight) return false;
    const index = row * this.realWidth + column;
    return index < this.datas.length && this.datas[index] !== MapCell.Blocked && this.roads[index] < 1;
  }

  checkWalkableByPix(x: number, y: number): boolean {
    return this.checkWalkable(MapData.pixToCell(x), MapData.pixToCell(y));
  }

  /** Below the last row everything counts as hidden, above the first row nothing. */
  checkAlpha(column: number, row: number): boolean {
    const index = row * this.realWidth + column;
    if (index < 0) return false;
    return index >= this.datas.length || this.datas[index] === MapCell.Alpha;
  }

  checkAlphaByPix(x: number, y: number): boolean {
    return this.checkAlpha(MapData.pixToCell(x), MapData.pixToCell(y));
  }

  /** Blocks or frees the cells under a thing. The rectangle is in cells and lies around the thing's own cell. */
  updateRoads(x: number, y: number, rectangle: Readonly<Rectangle>, isAdd: boolean): void {
    const left = MapData.pixToCell(x) + rectangle.x;
    const top = MapData.pixToCell(y) + rectangle.y;
    const right = Math.min(left + rectangle.width, this.realWidth);
    const bottom = Math.min(top + rectangle.height, this.realHeight);
    for (let row = Math.max(top, 0); row < bottom; row++) {
      for (let column = Math.max(left, 0); column < right; column++) {
        this.roads[row * this.realWidth + column] += isAdd ? 1 : -1;
      }
    }
    this.roadsVersion++;
  }

  cleanRoads(): void {
    this.roads.fill(0);
    this.roadsVersion++;
  }

  // Places

  get birthPointPix(): PointLike {
    return this.mBirthPointPix[0];
  }

  /** The first free cell from the left, as near to the middle row as possible. */
  getStartWalkPoint(): PointLike | undefined {
    const middle = this.realHeight >> 1;
    for (let column = 0; column < this.realWidth; column++) {
      for (let distance = 0; distance <= this.realHeight; distance++) {
        if (this.checkWalkable(column, middle - distance)) return { x: column, y: middle - distance };
        if (this.checkWalkable(column, middle + distance)) return { x: column, y: middle + distance };
      }
    }
    return undefined;
  }

  /** A random walk from a cell until a free one is found. Without luck the answer is the start. */
  randomSite(column: number, row: number, xLow: number, xHigh: number, yLow: number, yHigh: number): PointLike {
    let x = column;
    let y = row;
    for (let step = 0; step < RANDOM_STEPS; step++) {
      x += Math.trunc((random() < 0.5 ? xLow : xHigh) * random());
      y += Math.trunc((random() < 0.5 ? yLow : yHigh) * random());
      if (this.checkWalkable(x, y)) return { x, y };
    }
    return { x: column, y: row };
  }

  /** The nearest free cell to the left or right of a point, on the other side when this one has none. */
  getNeebySitePix(x: number, y: number, toRight: boolean, range = 512): PointLike | undefined {
    const column = MapData.pixToCell(x);
    const row = MapData.pixToCell(y);
    const cells = MapData.pixToCell(range);
    const side = toRight ? 1 : -1;
    for (const direction of [side, -side]) {
      for (let distance = 1; distance <= cells; distance++) {
        const next = column + direction * distance;
        if (this.checkWalkable(next, row)) return { x: MapData.cellToPix(next), y: MapData.cellToPix(row) };
      }
    }
    return undefined;
  }

  /** Looks for a free cell to the side, a little further than the distance at most. */
  getWalkX(x: number, y: number, toRight: boolean, distance: number): number {
    let steps = Math.abs(Math.ceil(distance / WALK_STEP)) + 4;
    let found = x;
    while (steps-- > 0 && !this.checkWalkableByPix(found, y)) found += toRight ? WALK_STEP : -WALK_STEP;
    return found;
  }

  private _addBirthPoint(cell: PointLike): void {
    this.birthPoint.push(cell);
    this.mBirthPointPix.push({ x: MapData.cellToPix(cell.x), y: MapData.cellToPix(cell.y) });
  }

  private _findBirthPoint(): void {
    Output.print(OutputType.Error, '该地图未找到出生点!!!查找地图第一个可行走的点作为出生点!');
    this._addBirthPoint(this.getStartWalkPoint() ?? { x: 0, y: this.realHeight >> 1 });
  }
}

function readImages(isWanted: boolean, entries: MapImageEntry[] = []): MapImage[] | undefined {
  return isWanted ? entries.map((entry) => new MapImage(entry)) : undefined;
}

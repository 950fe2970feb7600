import type { PointLike } from '../../engine/display/geometry';
import { GridSearch } from './GridSearch';
import { MapData } from './MapData';

/** How far from a blocked target a free cell is searched, in cells. */
const REPLACE_RANGE = 11;

/** Finds paths on a map. A path is a list of cells: the first step, each turning point, and the target. */
export class AStarInside {
  private _data: MapData | undefined;
  private _version = -1;
  private readonly _search = new GridSearch();

  initFromMap(data: MapData): void {
    this._data = data;
    this._version = -1;
  }

  getPatchPix(startX: number, startY: number, targetX: number, targetY: number, isReplacing = true) {
    const [column, row] = [MapData.pixToCell(startX), MapData.pixToCell(startY)];
    return this.getPatch(column, row, MapData.pixToCell(targetX), MapData.pixToCell(targetY), isReplacing);
  }

  /**
   * Undefined when there is no path. A target that cannot be reached is replaced by the first free cell of its row
   * towards the start, unless `isReplacing` is false.
   */
  getPatch(
    startColumn: number,
    startRow: number,
    targetColumn: number,
    targetRow: number,
    isReplacing = true,
  ): PointLike[] | undefined {
    const data = this._data;
    if (!data || (startColumn === targetColumn && startRow === targetRow)) return undefined;
    if (!isInside(data, startColumn, startRow) || !isInside(data, targetColumn, targetRow)) return undefined;
    let column: number | undefined = targetColumn;
    if (!data.checkWalkable(column, targetRow)) {
      if (!isReplacing) return undefined;
      column = this._getWalkPoint(data, startColumn, column, targetRow);
      if (column === undefined) return undefined;
    }
    const path = this._getPatch(data, startColumn, startRow, column, targetRow);
    if (path) return path;
    column = this._getWalkPoint(data, startColumn, column, targetRow);
    return column === undefined ? undefined : this._getPatch(data, startColumn, startRow, column, targetRow);
  }

  private _getWalkPoint(data: MapData, startColumn: number, targetColumn: number, row: number): number | undefined {
    const step = startColumn > targetColumn ? 1 : -1;
    let column = targetColumn;
    for (let tested = 0; tested < REPLACE_RANGE && column > 0 && column < data.realWidth; tested++) {
      column += step;
      if (data.checkWalkable(column, row)) return column;
    }
    return undefined;
  }

  private _getPatch(data: MapData, startColumn: number, startRow: number, targetColumn: number, targetRow: number) {
    if (isStraight(data, startColumn, startRow, targetColumn, targetRow)) return [{ x: targetColumn, y: targetRow }];
    if (this._version !== data.roadsVersion) {
      this._version = data.roadsVersion;
      this._search.setWalls(data.realWidth, data.realHeight, (column, row) => !data.checkWalkable(column, row));
    }
    const cells = this._search.find(startColumn, startRow, targetColumn, targetRow);
    return cells && filterPoints(cells);
  }
}

function isInside(data: MapData, column: number, row: number): boolean {
  return column >= 0 && row >= 0 && column < data.realWidth && row < data.realHeight;
}

/** Whether the line between the centres crosses free cells only, looked at once in every column and in every row. */
function isStraight(data: MapData, column: number, row: number, targetColumn: number, targetRow: number): boolean {
  const columns = targetColumn - column;
  const rows = targetRow - row;
  for (let k = 1; k <= Math.abs(columns); k++) {
    const step = columns > 0 ? k : -k;
    if (!data.checkWalkable(column + step, row + Math.floor((step * rows) / columns))) return false;
  }
  for (let k = 1; k <= Math.abs(rows); k++) {
    const step = rows > 0 ? k : -k;
    if (!data.checkWalkable(column + Math.floor((step * columns) / rows), row + step)) return false;
  }
  return true;
}

/** Leaves out the cells between two turns. */
function filterPoints(cells: readonly number[]): PointLike[] {
  const points: PointLike[] = [];
  const last = cells.length - 2;
  for (let i = 0; i <= last; i += 2) {
    const isTurn =
      i === 0 ||
      i === last ||
      cells[i] - cells[i - 2] !== cells[i + 2] - cells[i] ||
      cells[i + 1] - cells[i - 1] !== cells[i + 3] - cells[i + 1];
    if (isTurn) points.push({ x: cells[i], y: cells[i + 1] });
  }
  return points;
}

/*
 * Turns a drawing made of text into map data for tests, one character for a cell, with fields in
 * `more` replacing the derived ones.
 */
import { MapData } from './MapData';
import { MapCell, type MapFile } from './mapFile';

const cells: Record<string, MapCell> = { '.': MapCell.Free, '#': MapCell.Blocked, '~': MapCell.Alpha };

/** A map from a drawing: `.` is free, `#` blocked, `~` free behind something. */
export function drawMap(rows: string[], more: Partial<MapFile> = {}): MapData {
  // The first row sets the width, so `rows` must not be empty and its rows must be equally long.
  const [width, height] = [rows[0]!.length, rows.length];
  return new MapData({
    width: width * MapData.cellSize,
    height: height * MapData.cellSize,
    realWidth: width,
    realHeight: height,
    datas: [...rows.join('')].map((cell) => cells[cell]!),
    birthPoint: [{ x: 0, y: 0 }],
    ...more,
  });
}

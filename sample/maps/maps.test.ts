/*
 * Checks for the maps named in the scene table that their birth point is walkable, that a way
 * leads from there to their monster sites, and that the pictures they name can be drawn.
 */
import { expect, it } from 'vitest';
import { AStarInside } from '../../src/battle/map/AStarInside';
import { MapData } from '../../src/battle/map/MapData';
import { rowsOf } from '../../src/config/tables';
import { CityBaseConfig, CityNpcConfig, ScenesConfig } from '../tables/scenes';
import { describeMap, drawMap } from '.';

it.each(rowsOf(ScenesConfig).map(({ mapfilename }) => mapfilename))(
  '%s can be walked from the birth point on',
  (name) => {
    const map = new MapData(describeMap(name));
    const astar = new AStarInside();
    astar.initFromMap(map);
    const [birth] = map.birthPoint;
    expect(map.checkWalkable(birth!.x, birth!.y)).toBe(true);
    const places = [...map.monsterSites.values()].flat();
    if (name === 'zhucheng') {
      // The town's places come from the tables and not from its plan, so a house moved onto one of
      // them makes the search below fail.
      const sites = [CityBaseConfig.godworsite, ...rowsOf(CityNpcConfig).map(({ npcpos }) => npcpos)];
      places.push(...sites.map(([x = 0, y = 0]) => ({ x, y })));
    }
    for (const { x, y } of places) expect(astar.getPatch(birth!.x, birth!.y, x, y, false), `${x},${y}`).toBeDefined();
    const pictures = [map.bgSites, map.bgEffSites, map.closeShotSites].flatMap((sites) => sites ?? []);
    for (const { imagePath } of pictures) expect(drawMap(name, imagePath)).toContain('<svg');
  },
);

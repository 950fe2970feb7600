/*
 * Lays out the main city in one table, houses as pictures and citizens as figures, each with a
 * name plate and the view it opens.
 */
import { CityBodyType } from '../../src/hud/city/tables';
import { buildingFoot, buildings, citizens } from '../cityPlan';
import { avatarOf, kinds } from '../generals/list';
import type { Sample } from '../types';

/** From the foot of a house to the corner of its plate, which hangs before it; and of a person, beneath him. */
const plateOf = (name: string, x: number, y: number): [number, number] => [x - 13 * name.length - 52, y - 34];

/**
 * Given to buildings only; citizens have no `openid` to wait for.
 */
const inGrey = 3;

/**
 * A picture is placed by its corner, so the foot is subtracted; a person stands on the point
 * itself. A citizen whose figure is in no kind of general makes this throw.
 */
export const NewMainCityConfig: Sample<'NewMainCityConfig'> = Object.fromEntries([
  ...buildings.map(({ id, name, model, x, y, openid = 0, jumpview }) => [
    id,
    {
      id,
      points: [x - buildingFoot.x, y - buildingFoot.y] as const,
      etype: CityBodyType.Picture,
      model,
      openid,
      locktype: inGrey,
      tagpoints: plateOf(name, x, y),
      tagmodel: `ui_zc_mp${id}`,
      jumpview,
    },
  ]),
  ...citizens.map(({ id, name, figure, x, y, jumpview }) => [
    id,
    {
      id,
      points: [x, y] as const,
      etype: CityBodyType.Figure,
      model: avatarOf(kinds.find((kind) => kind.figure === figure)!.id),
      openid: 0,
      tagpoints: plateOf(name, x, y),
      tagmodel: `ui_zc_mp${id}`,
      jumpview,
    },
  ]),
]);

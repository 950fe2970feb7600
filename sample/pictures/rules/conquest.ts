/*
 * Builds the pictures for the conquest of cities: the map with its roads, each city and its name,
 * the quarters inside, and signs for the pages. Cities are known by number from 1, while the lists
 * here count from 0, so the code goes back and forth between at + 1 and id - 1. Places come from
 * the guild page and neighbours and counts from the config table, which keeps the painted map in
 * line with both.
 */
import { cityPlaces, marker } from '../../../src/guild/conquest/cityPlaces';
import { PlunderCityConfig } from '../../tables/conquest';
import { moved, shape } from '../ink';
import { badge, colors, entry, headline, icon, type Kind, kind, type Pictures, sign, title } from '../kinds';
import { building, edge, landscape, view } from '../places';
import { drawWarMap, type Spot, walledCity } from '../warMap';

const { amber, bronze, gold, ink, jade, plum, river, vermilion } = colors;

/**
 * The place in this list is the number of the city less one; roofs, cityPlaces and the config must
 * follow the same order.
 */
const names = ['据点', '新野', '江陵', '宛城', '襄阳', '江夏', '柴桑', '长安', '许昌', '建业', '洛阳'];
const roofs = [jade, amber, amber, bronze, river, river, bronze, plum, vermilion, plum, gold];
/**
 * These values go into the picture names and are not a running count. Those above 3, here 4 and 6,
 * get a second, smaller building.
 */
const worths = [1, 2, 3, 4, 6];

/** In the middle of a marker, before its gate. */
const spots = cityPlaces.map(({ x, y }): Spot => [x + marker.width / 2, y + 128]);

/**
 * A city without a config entry starts no roads.
 */
const roads = spots.flatMap((from, at) =>
  (PlunderCityConfig[at + 1]?.nearby ?? []).flatMap((id) => {
    // One-way when the neighbour does not list this city in return.
    const isOneWay = !PlunderCityConfig[id]?.nearby.includes(at + 1);
    // A mutual road turns up from both ends and is kept only from the lower number: between 2 and
    // 5 it is taken at 2 and dropped at 5. A one-way road turns up once, so it is kept whatever
    // the numbers, and its direction matters.
    return isOneWay || id > at + 1 ? [{ from, to: spots[id - 1]!, isOneWay }] : [];
  }),
);

/** Beneath the last cities there is more land, for high screens. */
const map = kind(1440, 1600, (_, width, height, random) =>
  drawWarMap(
    {
      width,
      height,
      ground: '#7d8a58',
      cities: spots,
      reach: 104,
      roads,
      rivers: [
        [
          [-40, 250],
          [300, 310],
          [520, 90],
          [900, 60],
          [1100, 250],
          [1480, 190],
        ],
        [
          [-40, 890],
          [230, 1090],
          [560, 900],
          [920, 1130],
          [1180, 1010],
          [1480, 1130],
        ],
      ],
    },
    random,
  ),
);

const city = (at: number): Kind =>
  kind(170, 140, (_, w, h, random) => {
    // One hall for every three of the count, rounded up and held between 1 and 5: a count of 7
    // gives 3 halls, 20 gives 5, and 0 or a missing entry still gives 1.
    const halls = Math.min(5, Math.max(1, Math.ceil((PlunderCityConfig[at + 1]?.count ?? 0) / 3)));
    const drawn = walledCity(
      roofs[at]!,
      Array.from({ length: halls }, () => building(random)),
    );
    // Scaled by the smaller ratio so that the city of 170 by 140 fits both ways.
    return moved(0, 0, Math.min(w / 170, h / 140), drawn);
  });

/** A quarter of a city: a hall behind its own wall. */
const inner = (worth: number): Kind =>
  kind(150, 130, (_, _w, _h, random) =>
    moved(12, 0, 0.64, building(random) + (worth > 3 ? moved(116, 92, 0.5, building(random)) : '')),
  );

const inside = kind(
  960,
  1390,
  (_, w, h, random) => `${landscape(random, w, h)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".3"/>`,
);

/** What everybody wants to win: the capital beneath the title of the page. */
const capital = kind(960, 1390, (_, w, h, random) => {
  // The halls and the landscape use the same random source, so swapping these two steps could
  // change how both look.
  const halls = Array.from({ length: 5 }, () => building(random));
  const land = `${landscape(random, w, h)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".2"/>`;
  // At 3.7 the city is 170 * 3.7 = 629 wide, so starting at 166 it ends at 795 and stands in the
  // middle of 960. Starting 352 down leaves room for the title above.
  return land + moved(166, 352, 3.7, walledCity(gold, halls));
});

/** The conquest of the cities. */
export const pictures: Pictures = {
  ui_tyzy_yj_gcnd: icon('citadel', amber),
  ui_gcld_map: map,
  ui_gcld_bg: capital,
  ui_gcld_city_bg: inside,
  ui_gcld_yard: kind(344, 232, (_, w, h, random) => view(random, w, h, true) + edge(bronze, w, h)),
  ui_gcld_title: headline('攻城略地'),
  ...Object.fromEntries(names.map((_, at) => [`ui_gcld_city_${at + 1}`, city(at)])),
  ...Object.fromEntries(names.map((name, at) => [`ui_gcld_name_${at + 1}`, title(name, 130, 36)])),
  ...Object.fromEntries(worths.map((worth) => [`ui_gcld_inner_${worth}`, inner(worth)])),
  ui_gcld_buff_1: sign('wheat', gold, 56),
  ui_gcld_buff_2: sign('treasureBowl', amber, 56),
  ui_gcld_buff_3: sign('sun-radiations', vermilion, 56),
  ui_gcld_jifen: icon('medal', gold),
  ui_gcld_renwu: icon('tied-scroll', jade),
  ui_gcld_shangdian: icon('shop', amber),
  ui_gcld_jilu: icon('crossed-swords', vermilion),
  ui_gcld_produce: entry('产出', 'chest', gold),
  ui_gcld_self: badge('自己', jade),
  ui_gcld_up: kind(30, 34, () => shape('M15 3l12 14h-7v14H10V17H3z', jade, 2)),
};

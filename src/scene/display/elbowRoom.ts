import { ThingType } from '../../battle/constants/things';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import type { ThingDisplay } from './ThingDisplay';

/** Pixels. Fighters closer than this count as standing on one spot. */
const NEAR = 44;
/** Where the second one on a spot is drawn, the third one, and so on. */
const places = [
  [0, 0],
  [-72, -26],
  [58, -32],
  [-40, 24],
  [46, 20],
  [-112, 0],
  [104, -6],
] as const;

const walkers = [
  ThingType.Player,
  ThingType.General,
  ThingType.Monster,
  ThingType.Boss,
  ThingType.PlayerCity,
  ThingType.PlayerActivity,
  ThingType.ActivityEntity,
];

/** The one whom the camera follows keeps his place, the others make room in a fixed order. */
const rankOf = (thing: ThingViewBase): number => (thing === thing.ctl.atr.centerAvatar ? 0 : thing.hashCode);

const isNear = (one: ThingViewBase, other: ThingViewBase): boolean =>
  Math.abs(one.x - other.x) < NEAR && Math.abs(one.getTargetY() - other.getTargetY()) < NEAR;

const figures: ThingDisplay[] = [];

/**
 * The battle lets any number of fighters stand on one spot. They are drawn a little apart, so that each of them can be
 * seen.
 */
export function giveElbowRoom(displays: ReadonlyMap<ThingViewBase, ThingDisplay>): void {
  figures.length = 0;
  displays.forEach((display, thing) => {
    if (thing.visible && !thing.parent && walkers.includes(thing.type)) figures.push(display);
  });
  for (let index = 0; index < figures.length; index++) {
    const { thing } = figures[index];
    const rank = rankOf(thing);
    let before = 0;
    for (let at = 0; at < figures.length; at++) {
      const other = figures[at].thing;
      if (isNear(thing, other) && rankOf(other) < rank) before++;
    }
    const [x, y] = places[before % places.length];
    figures[index].shift(x, y);
  }
}

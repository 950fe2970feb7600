interface Spot {
  x: number;
  y: number;
}

/** A mark on the way from a guild to a castle; it points along the way. */
export interface Dash extends Spot {
  rotation: number;
}

/** Points from one mark to the next. */
const spacing = 30;
const quarterTurn = 90;

const inHundredths = (value: number): number => Math.floor(value * 100) / 100;

/** A castle with its name and its bar stays free of marks. */
const castleRadius = 90;

const isOver = ({ x, y }: Spot, castle: Spot): boolean => Math.hypot(castle.x - x, castle.y - y) < castleRadius;

/** The marks of a line, as far as they lie within the room for them and between the castles. */
export function dashesBetween(
  start: Spot,
  end: Spot,
  room: { width: number; height: number },
  castles: readonly Spot[] = [],
): Dash[] {
  const [across, down] = [end.x - start.x, end.y - start.y];
  const distance = Math.floor(Math.hypot(across, down));
  const angle = (Math.atan2(down, across) * 180) / Math.PI;
  const step = [across, down].map((way) => inHundredths((way * spacing) / (distance || 1)));
  const dashes: Dash[] = [];
  for (let at = 0; at * spacing < distance; at++) {
    const [x, y] = [start.x + at * step[0]!, start.y + at * step[1]!];
    if (x < 0 || x > room.width || y < 0 || y > room.height) break;
    if (castles.some((castle) => isOver({ x, y }, castle))) continue;
    dashes.push({ x, y, rotation: angle + quarterTurn });
  }
  return dashes;
}

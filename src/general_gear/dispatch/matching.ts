/** What an errand can ask of a general. */
export enum ConditionType {
  /** At least so many stars. */
  Star = 0,
  Camp = 1,
}

/** What counts of a general on an errand. */
export interface Envoy {
  star: number;
  camp: number;
}

/** What an errand asks for; 0 is met by everybody. */
export interface Demands {
  qualitycondition?: readonly number[];
  countrycondition?: readonly number[];
}

/** What one of the generals must bring. */
export type Place = readonly [star: number, camp: number];

const descending = (values: readonly number[]) => [...values].sort((one, other) => other - one);

export function meets({ star, camp }: Envoy, type: ConditionType, value: number): boolean {
  if (!value) return true;
  return type === ConditionType.Star ? star >= value : camp === value;
}

/** Each general takes the first condition that he meets, if any is left for him. */
function areMet(values: readonly number[], type: ConditionType, envoys: readonly (Envoy | undefined)[]): boolean {
  const open = [...values];
  for (const envoy of envoys) {
    const met = envoy ? open.findIndex((value) => meets(envoy, type, value)) : -1;
    if (met >= 0) open.splice(met, 1);
  }
  return !open.length;
}

/**
 * Whether these generals meet all conditions; undefined is an empty place. Each counts for one condition of stars and
 * one of camps.
 */
export function satisfies(demands: Demands, envoys: readonly (Envoy | undefined)[]): boolean {
  const { qualitycondition = [], countrycondition = [] } = demands;
  return (
    areMet(descending(qualitycondition), ConditionType.Star, envoys) &&
    areMet(countrycondition, ConditionType.Camp, envoys)
  );
}

/** All ways in which conditions of stars and camps can be combined for single generals. */
export function pairings({ qualitycondition, countrycondition = [] }: Demands): Place[][] {
  if (!qualitycondition) return [];
  const [star = 0, nextStar] = qualitycondition;
  const [camp = 0, nextCamp = 0] = countrycondition;
  if (nextStar === undefined) return [[[star, camp]]];
  return [
    [
      [star, camp],
      [nextStar, nextCamp],
    ],
    [
      [star, nextCamp],
      [nextStar, camp],
    ],
  ];
}

/** Somebody for each place, none of them twice; those come first who stand first. */
function fill<E extends Envoy>(places: readonly Place[], envoys: readonly E[]): E[] | undefined {
  const [place, ...others] = places;
  if (!place) return [];
  const [star, camp] = place;
  const fitting = envoys.filter(
    (envoy) => meets(envoy, ConditionType.Star, star) && meets(envoy, ConditionType.Camp, camp),
  );
  for (const envoy of fitting) {
    const rest = fill(
      others,
      envoys.filter((other) => other !== envoy),
    );
    if (rest) return [envoy, ...rest];
  }
  return undefined;
}

/**
 * An order in which the chosen generals are accepted, if there is one. The server gives each the first condition that
 * he meets, so a general of a required camp may have to come second.
 */
export function acceptedOrder<T>(chosen: readonly T[], isAccepted: (order: readonly T[]) => boolean): T[] | undefined {
  return [[...chosen], [...chosen].reverse()].find(isAccepted);
}

/** The generals with the fewest stars who may go, in an order in which they are accepted; nobody if there are none. */
export function chooseEnvoys<E extends Envoy>(demands: Demands, envoys: readonly E[]): E[] | undefined {
  const weakestFirst = [...envoys].sort((one, other) => one.star - other.star);
  for (const places of pairings(demands)) {
    const chosen = fill(places, weakestFirst);
    const accepted = chosen && acceptedOrder(chosen, (order) => satisfies(demands, order));
    if (accepted) return accepted;
  }
  return undefined;
}

import { expect, test } from 'vitest';
import { lightConditions } from './lightConditions';
import { acceptedOrder, ConditionType, chooseEnvoys, type Demands, type Envoy, meets, satisfies } from './matching';

const envoy = (star: number, camp: number): Envoy => ({ star, camp });
const demands = (qualitycondition: number[], countrycondition: number[]): Demands => ({
  qualitycondition,
  countrycondition,
});

test.each<[string, Demands, (Envoy | undefined)[], boolean]>([
  ['both conditions by one, the rest by anybody', demands([5, 3], [2, 0]), [envoy(5, 2), envoy(3, 4)], true],
  ['in either order', demands([5, 3], [2, 0]), [envoy(3, 4), envoy(5, 2)], true],
  ['stars and camp by different ones', demands([5, 3], [2, 0]), [envoy(3, 2), envoy(6, 1)], true],
  ['too few stars', demands([5, 3], [2, 0]), [envoy(4, 2), envoy(4, 1)], false],
  ['nobody of the camp', demands([5, 3], [2, 0]), [envoy(5, 1), envoy(5, 3)], false],
  ['one alone for two places', demands([5, 3], [2, 0]), [envoy(9, 2), undefined], false],
  ['both of one camp', demands([1, 1], [3, 3]), [envoy(1, 3), envoy(1, 1)], false],
])('an errand is for them: %s', (_title, asked, envoys, isMet) => {
  expect(satisfies(asked, envoys)).toBe(isMet);
});

test.each<[string, Demands, Envoy[], number[] | undefined]>([
  ['those who fit as listed', demands([5, 3], [1, 2]), [envoy(3, 2), envoy(5, 1)], [1, 0]],
  ['those who fit crosswise', demands([5, 3], [1, 2]), [envoy(3, 1), envoy(5, 2)], [1, 0]],
  ['nobody', demands([5, 3], [1, 2]), [envoy(5, 1), envoy(5, 1), envoy(2, 2)], undefined],
  ['the first with just enough stars', demands([3], [0]), [envoy(4, 1), envoy(6, 1), envoy(3, 1), envoy(3, 1)], [2]],
  ['otherwise the first of the weakest', demands([3], [0]), [envoy(6, 1), envoy(4, 1), envoy(4, 1)], [1]],
  // The first general takes the condition that both meet, so the one of the required camp must come second.
  ['in the order that is accepted', demands([5, 3], [0, 2]), [envoy(5, 2), envoy(3, 1)], [1, 0]],
  ['another than the weakest, who is needed elsewhere', demands([3, 4], [2, 2]), [envoy(4, 2), envoy(3, 2)], [1, 0]],
])('one tap chooses %s', (_title, asked, envoys, places) => {
  const chosen = chooseEnvoys(asked, envoys);
  expect(chosen?.map((one) => envoys.indexOf(one))).toEqual(places);
  if (chosen) expect(satisfies(asked, chosen)).toBe(true);
});

test('the order in which the player chose them does not matter', () => {
  const [ofCamp, other] = [envoy(3, 2), envoy(5, 1)];
  const order = (asked: Demands) => acceptedOrder([ofCamp, other], (envoys) => satisfies(asked, envoys));
  expect(order(demands([5, 3], [0, 2]))).toEqual([other, ofCamp]);
  expect(order(demands([5, 3], [0, 3]))).toBeUndefined();
});

test.each<[string, (Envoy | undefined)[], boolean[]]>([
  ['what one meets, whoever comes after him', [envoy(5, 2), envoy(1, 4)], [true, false, true]],
  ['one for the stars of each', [envoy(5, 1), envoy(5, 1)], [true, true, false]],
  ['nothing for an empty place', [undefined, envoy(3, 2)], [false, true, true]],
])('the list of conditions marks %s', (_title, envoys, marks) => {
  const { Star, Camp } = ConditionType;
  const rows = [
    { type: Star, value: 5, count: 1, isAct: true },
    { type: Star, value: 3, count: 1 },
    { type: Camp, value: 2, count: 1 },
  ];
  const dbids = envoys.map((one, at) => (one ? at + 1 : 0));
  lightConditions(rows, dbids, (dbid, { type, value }) => meets(envoys[dbid - 1]!, type, value));
  expect(rows.map(({ isAct }) => isAct)).toEqual(marks);
});

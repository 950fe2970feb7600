import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { sampleTables } from '../../../sample/build';
import { FightActionEffect } from '../actions/FightActionEffect';
import { FightHurtType } from '../constants/battle';
import { ThingType } from '../constants/things';
import type { FightScreen } from '../contracts';
import { SCEntityDamage } from '../hits/SCEntityDamage';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingEffects } from './ThingEffects';

let battle: TestBattle;
let hero: FightAvatarViewBase;
let log: string[];
let effects: ThingEffects;
const seen = { showHurt: vi.fn(), showCaught: vi.fn() };
const screen = { thingAdded() {}, thingRemoved() {}, thingsSorted() {}, ...seen } as unknown as FightScreen;
/**
 * Filters the list anew at each call, so it has to be called after the time has been advanced.
 */
const find = (type: ThingType) => battle.ctl.atr.mapElements.list.filter((thing) => thing.type === type);

type Rows = Record<string, Record<string, object>>;
const rows = sampleTables.ActionDesConfig as Rows;

/** A battle in which some avatars act otherwise. */
function use(others: Rows): void {
  // The rows are merged by avatar: a row given here replaces all the actions of that avatar, not
  // single ones.
  battle = sampleBattle({ screen, tables: { ...sampleTables, ActionDesConfig: { ...rows, ...others } } });
  hero = battle.add(general(1, 300, 200));
  effects = battle.ctl.atr;
}

beforeEach(() => {
  log = [];
  // The functions in `seen` are shared by all tests, so their calls must be forgotten or the
  // counts below would add up.
  vi.clearAllMocks();
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  use({});
});

describe('hurt', () => {
  const hurt = (type: FightHurtType, target = 1) =>
    battle.ctl.atr.hurtEntity(SCEntityDamage.create({ target, damage: -30, type }));

  it('shows a number, and an effect for an element whose figure is loaded', () => {
    const loss = vi.spyOn(hero, 'refHP');
    hurt(FightHurtType.Ice);
    hurt(FightHurtType.Miss);
    battle.figures.has = () => false;
    hurt(FightHurtType.Fire);
    // All three hits carry -30, but a miss takes 0. Each shows a number, yet only Ice leaves an
    // effect: Miss has none, and Fire comes when no figure counts as loaded.
    expect(loss.mock.calls).toEqual([[-30], [0], [-30]]);
    expect(screen.showHurt).toHaveBeenCalledTimes(3);
    expect(find(ThingType.Effect).map(({ data }) => data?.avatarId)).toEqual(['10023']);
  });

  it('nobody is hurt who is not there', () => {
    hurt(FightHurtType.Normal, 99);
    expect(log[0]).toContain('hurtEntity unknow target handler: 99');
  });
});

describe('effects of actions', () => {
  const spark = (type: number) => new FightActionEffect({ type, actionId: 10041, actionKey: 'steady' });
  // The type decides where an effect goes: 1 is kept by the striker for his next victim, 2 appears
  // on the one hit, 3 stands on the map by itself and 5 flies off.
  const [toHit, hit, vitro, send] = [1, 2, 3, 5];

  it('who strikes leaves his effect on whom he hits, once in a while', () => {
    const victim = battle.add(monster(2, 340, 200));
    effects.addEffect(hero, spark(toHit));
    victim.updateToSelfHitEffect(hero.toHitEffect, hero.toHitGodType);
    effects.addEffect(victim, new FightActionEffect({ type: hit, actionId: 10006, actionKey: 'steady' }));
    effects.addEffect(victim, spark(hit));
    const shown = find(ThingType.Effect);
    // No time passes between the three effects on the victim, so only the first, 10041 from the
    // striker, is shown; 10006 and the second spark come too soon.
    expect(shown.map(({ data, parent }) => [data?.avatarId, parent])).toEqual([['10041', victim]]);
  });

  it('what stands by itself begins where its sender is, and belongs to his skill', () => {
    // Skill and facing are set before the effect is made, because it takes both from its sender at
    // that moment.
    hero.updateSkillID(12);
    hero.setToRight(false);
    effects.addEffect(hero, spark(vitro));
    const [effect] = find(ThingType.Effect);
    expect([effect?.x, effect?.y, effect?.isRight, effect?.parent]).toEqual([300, 200, false, undefined]);
    expect(effect?.data?.followSkillID).toBe(12);
  });

  it('one that goes on as another makes room for it', () => {
    // The sample's action gets a follower that belongs to another avatar, 10041, so going on means
    // a new effect instead of another action of the same one.
    const first = { ...rows[40104]!.steady, autoNext: 1, nextActionid: 10041, nextActionKey: 'steady' };
    use({ 40104: { steady: first } });
    battle.advance(100);
    effects.addEffect(hero, new FightActionEffect({ actionId: 40104, actionKey: 'steady' }));
    battle.advance(1800);
    // Only the second is left, and it hangs on the same hero: `complete` in ActionFlow deletes an
    // effect once `nextAction` has answered true.
    expect(find(ThingType.Effect).map(({ data, parent }) => [data?.avatarId, parent])).toEqual([['10041', hero]]);
  });

  it('an arrow flies off and is gone', () => {
    const [avatar, action] = findEmitter();
    effects.addEffect(hero, new FightActionEffect({ type: send, actionId: avatar, actionKey: action }));
    battle.advance(100);
    expect(find(ThingType.Effect)[0]?.x).toBeGreaterThan(300);
    battle.advance(5000);
    expect(find(ThingType.Effect)).toEqual([]);
    // The arrow's record has to go with its figure; the one left is the hero's.
    expect(battle.model.getEntitys()).toHaveLength(1);
  });
});

/** An action of the sample world that flies. */
function findEmitter(): [string, string] {
  const { actions } = battle.ctl;
  for (const id of Object.keys(sampleTables.ActionDesConfig!)) {
    // Searching keeps the test free of a fixed avatar number, and the error below tells a table
    // without such an action from a fault in flying.
    for (const action of actions.findAvatar(id)?.actions.values() ?? []) if (action.hasEmitter) return [id, action.key];
  }
  throw new Error('nothing flies');
}

describe('buffs', () => {
  const frozen = 3;

  it('are seen as long as they last', () => {
    hero.data!.buff.add(frozen, 1);
    battle.advance(200);
    const [buff] = find(ThingType.Buff);
    // The two records are those of the hero and of the buff's figure.
    expect([buff?.parent, buff?.enterType, battle.model.getEntitys().length]).toEqual([hero, 1, 2]);
    hero.data!.buff.del(frozen);
    battle.advance(3000);
    expect([find(ThingType.Buff), battle.model.getEntitys().length]).toEqual([[], 1]);
  });

  it('that end while they begin do not stay', () => {
    // The buff's figure now begins with one round of 'steady' and goes on to 'loop' by itself. The
    // buff is taken away early, so going on must not bring the figure back.
    const { steady } = rows[40103]!;
    use({
      40103: { steady: { ...steady, rounds: 1, autoNext: 1, nextActionKey: 'loop' }, loop: { ...steady, key: 'loop' } },
    });
    hero.data!.buff.add(frozen, 1);
    battle.advance(150);
    hero.data!.buff.del(frozen);
    battle.advance(150);
    expect(find(ThingType.Buff)).toEqual([]);
  });

  it.each([
    ['appear when their figure is loaded', () => {}, 1],
    ['that are over by then never appear', () => hero.data!.buff.del(frozen), 0],
    ['appear on who is there, not on who took his place', () => battle.ctl.atr.delEntity(1), 0],
    ['whose sender has gone are not held by anybody', () => battle.ctl.atr.delEntity(2), 0],
  ])('%s', (_, meanwhile, count) => {
    battle.add(monster(2, 600, 200));
    let isLoaded: (() => void) | undefined;
    battle.figures.has = () => false;
    // Keeps the callback instead of calling it, so that each case can change something between the
    // request for a figure and its arrival.
    battle.figures.load = (_names, onReady) => (isLoaded = onReady);
    hero.data!.buff.add(frozen, 2);
    battle.advance(200);
    expect(find(ThingType.Buff)).toEqual([]);
    meanwhile();
    isLoaded!();
    expect(find(ThingType.Buff)).toHaveLength(count);
    // The model is checked as well as the map, since a record without a figure would stay behind
    // unseen.
    expect(battle.model.getEntitys().filter(({ type }) => type === ThingType.Buff)).toHaveLength(count);
  });
});

describe('dropped items', () => {
  // The rewards are alike; only `dropid` tells which item was taken.
  const drops = [1, 2, 3, 4, 5].map((dropid) => ({
    dropid,
    reward: { id: Number(Object.keys(sampleTables.ItemConfig!)[0]) },
  }));

  it('scatter, lie for a moment and fly to the nearest general', () => {
    // Names general 1 as the one who can take items; the next test leaves this out, and there the
    // items stay.
    battle.model.getGenerals = () => [1];
    const taken = vi.spyOn(battle.model, 'userDropItem');
    battle.ctl.atr.fallDowns(600, 200, drops);
    battle.advance(600);
    const sites = find(ThingType.Item).map(({ x, y }) => [x, y]);
    // The sites form rows of three, 88 apart, beginning up and to the left of the drop: 600 - 88 =
    // 512 and 200 - 88 = 112. The fourth and fifth item begin the second row.
    expect(sites).toEqual([
      [512, 112],
      [600, 112],
      [688, 112],
      [512, 200],
      [600, 200],
    ]);
    battle.advance(1500);
    expect(taken.mock.calls).toEqual(drops.map(({ dropid }) => [1, dropid]));
    expect([find(ThingType.Item), seen.showCaught.mock.calls.length]).toEqual([[], 5]);
  });

  it('stay where they are when nobody is there, and nothing moves once the map is left', () => {
    battle.ctl.atr.fallDowns(600, 200, drops);
    battle.advance(3000);
    expect(find(ThingType.Item)).toHaveLength(5);
    battle.ctl.atr.fallDowns(600, 200, drops);
    battle.advance(20);
    // The last thing in the list is from the second drop and still on its way after 20, while
    // those of the first drop have long been lying.
    const [moving] = find(ThingType.Item).slice(-1);
    battle.ctl.atr.clean();
    const { x } = moving!;
    battle.advance(1000);
    expect(moving!.x).toBe(x);
  });
});

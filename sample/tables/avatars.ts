/*
 * Builds the table of actions for figures, mounts and effects, and a small one for how effects
 * fly. `blow` and `blast` make single actions with their boxes and triggers; `avatar` then adds
 * the shared fields and numbers the actions of one id. Effects are rows of the same table: a
 * fighter's action points to one by `actionId` and `actionKey`, so that pair must exist among the
 * 40xxx and 10xxx entries. The lists of fashions, rides, generals, foes and souls decide which
 * figures get rows.
 */
import { foeAvatar, foes } from '../campaign';
import { avatarOf, kinds } from '../generals/list';
import { bodies, fashionAvatar, fashions, rideAvatar, rides, stageRides } from '../looks';
import { soulAvatar, souls } from '../souls';
import type { Sample } from '../types';

type Actions = Sample<'ActionDesConfig'>;
/**
 * One row: the table goes from avatar id to action key to this.
 */
type Action = Actions[string][string];

/** Kinds of effects: left on whom one hits, shown when hit, free in the world, flying, and of some skills. */
const [, ToHit, Hit, Vitro, Joint, VitroSend, , , Throw, SoulEvo] = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Goes into `wind`: the lunge names Oneself, the hurts and pushes Enemy, the shake Everyone.
 */
const [Oneself, Enemy, Everyone] = [0, 1, 2];
/**
 * Shared by `reach` and `blast`, and twice as deep as the body below, so a blow also meets bodies
 * standing a little higher or lower on the ground.
 */
const depth = { depthUp: 40, depthDown: 40 };
/**
 * The box in which a figure can be hit: 30 to either side of its origin, and from the feet at 0 up
 * to 140.
 */
const body = { hit0: { x: -30, y: -140, width: 60, height: 140, depthUp: 20, depthDown: 20 } };

/** The box that an attack begins with, and one for each blow. */
function reach(width: number, blows = 1): object {
  // The box starts 20 behind the origin and is 20 wider for it, so its front edge lies exactly at
  // `width`: 130 gives -20 to 130.
  const box = { x: -20, y: -160, width: width + 20, height: 170, ...depth };
  // One box more than there are blows, all the same object: two blows give tohit0, tohit1 and
  // tohit2.
  return Object.fromEntries(Array.from({ length: blows + 1 }, (_, number) => [`tohit${number}`, box]));
}

/** What a blow does to those whom it reaches. */
const hurt = { type: 'shanghai', isHit: 1, wind: Enemy, followHut: 1 };
/**
 * `space` is how far the one hit is moved and `time` how long that takes; `pull` has the same
 * fields under another type.
 */
const push = { type: 'jitui', isHit: 1, wind: Enemy, followHut: 1, space: 60, time: 200 };
const lift = { type: 'fukong', isHit: 1, wind: Enemy, followHut: 1, space: 160, height: 180, time: 800 };
const pull = { type: 'xiyin', isHit: 1, wind: Enemy, followHut: 1, space: 70, time: 250 };
/**
 * Has no `isHit`, unlike the events above, because it moves the striker and not the one struck.
 */
const lunge = { type: 'tujin', wind: Oneself, space: 90, time: 160 };
const shake = { type: 'douping', wind: Everyone };

/**
 * Gives a list of one, so that several effects can be joined by spreading under a single trigger,
 * as `bianshen` does.
 */
const effect = (type: number, actionId: number, actionKey: string, more = {}) => [
  { type, actionId, actionKey, ...more },
];
/**
 * One list shared by all blows that keep the default; changing it in place would change them all.
 */
const spark = effect(ToHit, 40102, 'attack1_1');

/** A blow with a weapon: locked while it lasts, with a spark on whoever is hit. */
const blow = (width: number, triggers: object[][], more: Action = {}): Action => ({
  rounds: 1,
  isLock: 1,
  playPriority: 1,
  toHitRangs: reach(width, triggers.length),
  triggerInfos: Object.fromEntries(triggers.map((events, index) => [`trigger${index + 1}`, events])),
  triggerEffects: Object.fromEntries(triggers.map((_, index) => [`effect${index + 1}`, spark])),
  soundEft: { 1: ['hit'], 2: ['hit'] },
  ...more,
});

/**
 * The same picture as the spark, but of the kind Hit, for the action of the one who is struck.
 */
const struck = { effect1: effect(Hit, 40102, 'attack1_1') };

/** In the saddle one is not as tall: the name comes down with the head. */
const seated = { nameY: -120 };

/** What every fighter can do. */
const basics: Record<string, Action> = {
  steady: { rounds: 0 },
  run: { rounds: 0, isMove: 1 },
  rideSteady: { rounds: 0, ...seated },
  rideRun: { rounds: 0, isMove: 1, ...seated },
  sprint: { rounds: 0, isMove: 1 },
  attack1_1: blow(130, [[hurt]], { nextActionKey: 'attack1_2' }),
  attack1_2: blow(130, [[hurt]], { nextActionKey: 'attack1_3' }),
  attack1_3: blow(150, [[push]]),
  beating: { rounds: 1, isLock: 1, playPriority: 3, triggerEffects: struck },
  floating1: { rounds: 1, isLock: 1, playPriority: 4, upKey: 'getup', unAotuSteady: 1, triggerEffects: struck },
  floating2: { rounds: 1, isLock: 1, playPriority: 4, upKey: 'getup', unAotuSteady: 1 },
  getup: { rounds: 1, isLock: 1, playPriority: 3, stateEvents: ['chaoba'] },
  death: { rounds: 1, isLock: 1, playPriority: 9, unAotuSteady: 1 },
  victory: { rounds: 1, isLock: 1, playPriority: 9 },
  fail: { rounds: 1, isLock: 1, playPriority: 9 },
  taunt: { rounds: 1 },
};

/** What only heroes can. */
const heroic: Record<string, Action> = {
  skill1: blow(220, [[hurt], [lift]], { playPriority: 2 }),
  skill2: blow(260, [[shake, lunge, lift]], { playPriority: 2, stateEvents: ['chaoba'] }),
  skill3: blow(180, [[pull], [push]], {
    playPriority: 2,
    triggerEffects: { effect1: spark, effect2: effect(VitroSend, 40101, 'skill2') },
  }),
  joint: blow(200, [[shake, push]], {
    playPriority: 5,
    stateEvents: ['wudi'],
    triggerEffects: { effect1: effect(Joint, 40201, 'joint', { adaptVal: 1 }) },
  }),
  throw: blow(120, [[hurt], [hurt]], {
    playPriority: 5,
    triggerEffects: { effect1: spark, effect2: effect(Throw, 40202, 'throw', { isSend: 1 }) },
  }),
  bianshen: {
    rounds: 1,
    isLock: 1,
    playPriority: 5,
    stateEvents: ['wudi'],
    triggerEffects: { effect1: [...effect(Vitro, 40104, 'steady'), ...effect(SoulEvo, 40201, 'joint')] },
  },
};

/** The actions of one avatar, in the order of its list. */
function avatar(id: number, res: string, actions: Record<string, Action>, more: Action = {}): Actions[string] {
  // Later spreads win: `more` changes a field for the whole avatar, and a single action can still
  // override that. So `rideSteady` has its name at -120 while the other actions of the same figure
  // keep -168.
  const common = { id, res, viewName: 'armatureName', scale: 1, timeScale: 1, hitRangs: body, nameY: -168, ...more };
  // `index` follows the order of the keys. The 16 basics take 0 to 15 and `skill1` gets 16, so a
  // new action placed among the basics shifts the number of each one after it. `actionKey` is the
  // key itself unless the action brings its own, as the damage effects do.
  return Object.fromEntries(
    Object.entries(actions).map(([key, action], index) => [key, { ...common, key, index, actionKey: key, ...action }]),
  );
}

/** What an effect hits where it is, once for each of its own blows. */
function blast(width: number, events: object[], more: Action = {}): Action {
  // Centred on the effect, unlike the box of a blow, which lies mostly ahead: 640 covers -320 to
  // 320. With a single trigger, two boxes are enough, tohit0 to begin with and tohit1 for the
  // blow.
  const box = { x: -width / 2, y: -140, width, height: 160, ...depth };
  return {
    rounds: 1,
    isEffectAction: 1,
    timeScale: 1,
    toHitRangs: { tohit0: box, tohit1: box },
    triggerInfos: { trigger1: events },
    ...more,
  };
}
/**
 * An effect that is only seen: it has neither boxes nor triggers. Uses spread it and change single
 * fields, so the order of the spread matters.
 */
const glow: Action = { rounds: 1, isEffectAction: 1, followType: 2 };

function effects(id: number, res: string, actions: Record<string, Action>): Actions[string] {
  // Without these, `avatar` would give an effect the box of a body and the height of a name. The
  // undefined is written on purpose: it replaces the default, where leaving the field out would
  // keep it.
  return avatar(id, res, actions, { hitRangs: undefined, nameY: 0 });
}

/** Shown on whoever takes a damage of that kind. */
const hurtEffects = {
  10006: 'eft_huo',
  10007: 'eft_lei',
  10008: 'eft_baozha',
  10009: 'eft_du',
  10023: 'eft_bing',
  10041: 'eft_lianji',
  10042: 'eft_zhuiji',
  10045: 'eft_fuhuo',
};

/**
 * A mount has just these four actions, with keys that fighters have too; a new riding action of a
 * fighter needs its counterpart here.
 */
const mounted = ['rideSteady', 'rideRun', 'steady', 'run'];
/**
 * `rounds: 0` as in the fighter's own steady and run actions.
 */
const mount: Record<string, Action> = Object.fromEntries(mounted.map((key) => [key, { rounds: 0 }]));

/** What the player's figure becomes in a fashion. */
const dressed = fashions.flatMap(({ id, model }) =>
  bodies.map((body, sex) => ({ id: fashionAvatar(id, sex), res: `${body}_${model}` })),
);

/**
 * When two groups give the same id, the later one replaces the whole avatar, so the ids of
 * fashions, rides, generals, foes and souls must stay apart from each other and from the fixed
 * ones. The order has no other effect: keys that are whole numbers are listed in rising order,
 * wherever they are written.
 */
export const ActionDesConfig: Actions = {
  ...Object.fromEntries(dressed.map(({ id, res }) => [id, avatar(id, res, { ...basics, ...heroic })])),
  ...Object.fromEntries(
    [...rides, ...stageRides].map(({ id, model }) => [rideAvatar(id), avatar(rideAvatar(id), model, mount)]),
  ),
  10001: avatar(10001, 'nanzhujue', { ...basics, ...heroic }),
  10002: avatar(10002, 'nvzhujue', { ...basics, ...heroic }),
  // The same two on horseback.
  10011: avatar(10011, 'nanzhujue_qi', { ...basics, ...heroic }, seated),
  10012: avatar(10012, 'nvzhujue_qi', { ...basics, ...heroic }, seated),
  ...Object.fromEntries(
    kinds.map(({ id, figure }) => [avatarOf(id), avatar(avatarOf(id), figure, { ...basics, ...heroic })]),
  ),
  ...Object.fromEntries(
    foes.map((foe) => {
      // Used twice below, as the key of the row and as the `id` inside each action; the two must
      // agree.
      const id = foeAvatar(foe);
      // Only foes of rank 3 get skills, joint attacks and the change of shape. The others have the
      // 16 basics, so an order to play `skill1` finds no row for them.
      return [id, avatar(id, foe.figure, foe.rank === 3 ? { ...basics, ...heroic } : basics)];
    }),
  ),
  ...Object.fromEntries(
    souls.map((soul) => [soulAvatar(soul), avatar(soulAvatar(soul), soul.figure, { ...basics, ...heroic })]),
  ),

  40101: effects(40101, 'eft_jianqi', { skill2: blast(160, [hurt], { emitter: 1 }) }),
  40102: effects(40102, 'eft_hit', { attack1_1: glow }),
  40103: effects(40103, 'eft_bing', { steady: { ...glow, rounds: 0, followType: 0, isBehind: 1 } }),
  40104: effects(40104, 'eft_bianshen', { steady: { ...glow, rounds: 1 } }),
  40201: effects(40201, 'eft_heji_huo', { joint: blast(640, [lift]) }),
  40203: effects(40203, 'eft_heji_bing', { joint: blast(640, [push]) }),
  40204: effects(40204, 'eft_dunshu_lei', { throw: blast(200, [hurt], { emitter: 2 }) }),
  40205: effects(40205, 'eft_dunshu_bing', { throw: blast(200, [push], { emitter: 2 }) }),
  40206: effects(40206, 'eft_bagua_lei', { joint: blast(640, [lift]) }),
  40202: effects(40202, 'eft_dunshu_huo', { throw: blast(200, [hurt], { emitter: 2 }) }),
  ...Object.fromEntries(
    Object.entries(hurtEffects).map(([id, res]) => [
      id,
      effects(Number(id), res, { steady: { ...glow, actionKey: 'attack1_1' } }),
    ]),
  ),
};

/** How effects fly. */
export const EmitterDesConfig: Sample<'EmitterDesConfig'> = {
  1: { id: 1, type: 'pingshe', sendType: 'yun', space: [420], time: [600] },
  2: { id: 2, type: 'rockfall', sendType: 'jia', space: [300], time: [500], sendPointRange: [60, 160] },
};

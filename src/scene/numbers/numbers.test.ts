/*
 * Checks first how records turn into fonts, texts and boxes, then how the numbers move on a map.
 * The first part needs nothing but records. The second sets up a battle, a layer and loaded fonts
 * before each test, and moves the clock by hand with battle.advance, so the times in it follow
 * from the paces and delays in SceneEffect.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, sampleBattle } from '../../../sample/battle';
import { sampleFile } from '../../../sample/build';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { FightHurtType, FightResultType } from '../../battle/constants/battle';
import { SCEntityDamage } from '../../battle/hits/SCEntityDamage';
import type { TestBattle } from '../../battle/testing';
import type { FightAvatarViewBase } from '../../battle/things/FightAvatarViewBase';
import { GG } from '../../core/registry/GG';
import { Container } from '../../engine/display/Container';
import { resources } from '../../engine/res/ResourceManager';
import { MemoryLoader, settle } from '../../engine/res/testing';
import { BoxStyle, BuffHurtItem } from './BuffHurtItem';
import { FightFontManager } from './FightFontManager';
import { NormalHurtItem } from './NormalHurtItem';
import { SceneEffect } from './SceneEffect';

const { BuffHurt, Cri, Fatal, Fire, Miss, MultiHurt, Normal, Reblood } = FightHurtType;

/** By whom: the player's own target, hit by a player. */
const hurt = (type: FightHurtType, damage: number, isOwn = false, isByPlayer = false, skill = 0): SCEntityDamage =>
  SCEntityDamage.create({ type, damage, skill }, false, isByPlayer, isOwn);

describe('the look of a number', () => {
  it.each([
    ['a critical blow', hurt(Cri, -120), 'font_kezhi_fnt 暴击120 1.8'],
    ['a critical healing', hurt(Cri, 120), 'font_kezhi_fnt 暴击120 1.8'],
    ['a miss', hurt(Miss, 0), 'font_shanbi_fnt 闪避 1.2'],
    ['life that oneself wins back', hurt(Normal, 30, true), 'font_huifu_fnt +30 1.2'],
    ['life that others win back', hurt(Normal, 30), undefined],
    ['a blow of a player on one of ours', hurt(Normal, -7, true, true), 'font_baoji02_fnt 7 1.2'],
    ['a blow on others', hurt(Normal, -7), 'font_kezhi03_fnt 7 1.2'],
  ])('tells of %s', (_, record, expected) => {
    // Font, text and size are joined into one string to compare; a missing look stays undefined.
    const look = NormalHurtItem.GetHurtTypeText(record);
    expect(look && `${look.font} ${look.text} ${look.peak}`).toBe(expected);
  });

  // BuffHurt appears with both signs, since its sign alone decides between healing and hurt. Fatal
  // appears with both targets for the same reason.
  it.each([
    [hurt(MultiHurt, -40), BoxStyle.Hurt, '40'],
    [hurt(Reblood, 40), BoxStyle.Heal, '+40'],
    [hurt(BuffHurt, 40), BoxStyle.Heal, '+40'],
    [hurt(BuffHurt, -40), BoxStyle.Hurt, '40'],
    [hurt(Fatal, -40, true), BoxStyle.DeadlyToOwn, '40'],
    [hurt(Fatal, -40), BoxStyle.DeadlyToOthers, '40'],
  ])('has a box for what skills do', (record, style, text) => {
    expect(BuffHurtItem.GetHurtTypeText(record)).toEqual({ style, text });
  });
});

describe('numbers on a map', () => {
  let battle: TestBattle;
  let target: FightAvatarViewBase;
  let layer: Container;
  let numbers: SceneEffect;
  let state: FightResultType;

  beforeEach(async () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    battle = sampleBattle();
    // Files that the sample does not have are answered with these bytes instead of failing, so
    // loading can finish.
    resources.reset(new MemoryLoader({}, (url) => sampleFile(url) ?? new TextEncoder().encode('512x1024')));
    ResLoadManager.forget();
    state = FightResultType.Fighting;
    // The state is read anew at each call, so a test can end the battle by setting the variable.
    vi.spyOn(GG, 'getFightModel').mockImplementation(() => ({ getFightState: () => state }) as never);
    target = battle.add(general(1, 400, 300));
    layer = new Container();
    numbers = new SceneEffect();
    // Whatever comes before the fonts is not shown.
    numbers.HurtEffect(hurt(Normal, -5), layer, target);
    // Without fonts no label is made, and the number is dropped before it joins the queue. It
    // therefore does not delay those of the tests.
    expect(layer.numChildren).toBe(0);
    await settle();
    expect(FightFontManager.ins().isComplete()).toBe(true);
    // Vitest runs a function returned from beforeEach after the test, which takes the spies away
    // again.
    return () => vi.restoreAllMocks();
  });

  it('rise from the head one after the other, fade, and leave nothing behind', () => {
    for (let count = 0; count < 20; count++) numbers.HurtEffect(hurt(Normal, -5), layer, target);
    expect(layer.numChildren).toBe(20);
    // While the clock stands still, the delays run 0, 30, 110, 70, 30, 110, 70 and so on. Just the
    // numbers without delay are seen at first.
    expect(layer.children.filter(({ visible }) => visible).length).toBeLessThan(4);
    // Longer than the longest delay of 110, and short of the 430 after which the first number is
    // gone.
    battle.advance(125);
    expect(layer.children.every(({ visible }) => visible)).toBe(true);
    // Plain numbers rise straight up, so x stays that of the target.
    expect(layer.getChildAt(0)!.x).toBe(400);
    expect(layer.getChildAt(0)!.y).toBeLessThan(160);
    // 585 have passed by now; the last numbers end at 110 + 430 = 540.
    battle.advance(460);
    expect(layer.numChildren).toBe(0);
    numbers.HurtEffect(hurt(Fire, -5), layer, target);
    // Skill 11 is no normal attack, so the same kind of damage that is plain with skill 1 below
    // gets a box here.
    numbers.HurtEffect(hurt(MultiHurt, -5, false, false, 11), layer, target);
    expect(layer.getChildAt(1)).toBeInstanceOf(BuffHurtItem);
    // A normal attack has no box of its own.
    numbers.HurtEffect(hurt(MultiHurt, -5, false, false, 1), layer, target);
    expect(layer.getChildAt(2)).not.toBeInstanceOf(BuffHurtItem);
    // A box takes 220 + 100 + 200 + 250 = 770, and a delay stays below 120, so all are over.
    battle.advance(1000);
    expect(layer.numChildren).toBe(0);
  });

  it('stand above each other where several hits land at once', () => {
    for (let count = 0; count < 4; count++) numbers.HurtEffect(hurt(Normal, -5), layer, target);
    // The delays are 0, 30, 110 and 70, and a rise takes 180. At 320 the last one has stood since
    // 290 and the first has not yet ended at 430.
    battle.advance(320);
    const places = layer.children.map(({ y }) => y).sort((a, b) => a - b);
    const gaps = places.slice(1).map((y, at) => y - places[at]!);
    // Each number takes a height of 34 × 1.2 = 40.8, and all share the same x, so their middles
    // lie at least that far apart despite the random heights.
    expect(Math.min(...gaps)).toBeGreaterThan(30);
  });

  it('are for battles only; protection is told always', () => {
    state = FightResultType.None;
    numbers.HurtEffect(hurt(Normal, -5), layer, target);
    expect(layer.numChildren).toBe(0);
    // ProtectEffect does not ask for the state of the battle, unlike HurtEffect.
    numbers.ProtectEffect(layer, target);
    expect(layer.numChildren).toBe(1);
  });
});

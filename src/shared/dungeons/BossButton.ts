import { GG } from '../../core/registry/GG';
import { button } from '../../engine/ui/Button';
import { Component } from '../../engine/ui/Component';
import { type Group, group } from '../../engine/ui/Group';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { createClip } from '../../ui/widgets/clips';
import { isGoalReached, stageGoal } from './stageGoal';

/** Length of the bar when there are no waves to count. */
const full = 10;
const buttonHeight = 62;
const scale = 0.56;

/** The place of words that move on the button. */
const words = { horizontalCenter: 0, verticalCenter: -2, width: 0, height: 0, scaleX: scale, scaleY: scale } as const;

const BossButtonSkin = skin(
  'BossButtonSkin',
  { width: 192, height: 94 },
  part(ProgressBar)('barBoss', { left: 0, right: 0, top: 0, height: 22 }),
  button('btnChallenge', { left: 0, right: 0, bottom: 0, height: buttonHeight }),
  group(
    { left: 0, right: 0, bottom: 0, height: buttonHeight, touchEnabled: false, touchChildren: false },
    image('imgChallenge', { horizontalCenter: 0, verticalCenter: -2 }),
    group('bossEff', words),
    group('xiaoBinEff', words),
    group('gpEffGotAward', words),
  ),
);

/** The waves before the boss of the stage. Its button says what comes next: more of them, the boss, or a reward. */
export class BossButton extends skinned(Component, BossButtonSkin) {
  private _wasReady = false;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.barBoss.slides = false;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    // Whoever comes back is called to the boss again.
    this._wasReady = false;
  }

  Show(): void {
    const { killMonsterCount: beaten, bossNeedWave: needed } = GG.UserFb;
    const isClaimable = isGoalReached();
    const isCounting = stageGoal() !== undefined && !isClaimable;
    const isReady = !isCounting || beaten >= needed;
    this.barBoss.maximum = isCounting ? needed : full;
    this.barBoss.value = isCounting ? beaten : full;
    this.imgChallenge.source = pictureFor(isClaimable, isReady);
    keepWords(this.gpEffGotAward, 'eff_lingqujiangli', isClaimable);
    keepWords(this.xiaoBinEff, 'eff_qinglixiaobing', !isReady);
    if (!isReady) this.bossEff.removeChildren();
    else if (isCounting && beaten === needed && !this._wasReady) {
      this.bossEff.addChild(createClip()).loadUIEft('eff_tiaozhanboss');
    }
    this._wasReady = isReady;
  }
}

function pictureFor(isClaimable: boolean, isReady: boolean): string {
  if (isClaimable) return 'ui_zjm_anniu_andianniuzilqjl';
  return isReady ? 'ui_zjm_anniu_andianniuzitzbss' : '';
}

/** Keeps an effect in the middle of its place, or takes it away. */
export function keepWords(place: Group, effect: string, isShown: boolean): void {
  if (!isShown) place.removeChildren();
  else if (!place.numChildren) {
    const clip = place.addChild(createClip());
    Object.assign(clip, { x: place.width / 2, y: place.height / 2 });
    clip.loadUIEftLoop(effect);
  }
}

export const bossButton = part(BossButton);

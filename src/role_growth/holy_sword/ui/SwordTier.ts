/*
 * Draws how far a sword is infused as a tier, a bonus in percent and a row of balls joined by a
 * bar. All of it comes from two values of the sword: the tier is counted from sprite, while the
 * step within the tier and the bonus are read from spriteRow. Without a row both of these are 0.
 */
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { DunshuInfo } from '../DunshuInfo';

const stepsOfTier = 6;
/** The line leads from the first ball to the last, and each stretch of it counts so much. */
const [ball, gap, stretch] = [40, 64, 8];
const balls = [1, 2, 3, 4, 5];
/**
 * Four times 40 + 64 gives 416, the distance between the middles of the first and the last ball.
 * The bar and the row are both centred, so the bar ends under those middles.
 */
const length = (balls.length - 1) * (ball + gap);

const SwordTierSkin = skin(
  'SwordTierSkin',
  { width: 560, height: 96, touchEnabled: false },
  label('lbTier', { size: 28, left: 20, top: 0, wordWrap: false }),
  label('lbBonus', { right: 20, top: 4, wordWrap: false }),
  progressBar('bar', { width: length, height: 16, horizontalCenter: 0, y: 64, maximum: (balls.length - 1) * stretch }),
  row(
    'balls',
    { gap, horizontalCenter: 0, y: 52 },
    ...balls.map(() => image({ source: 'ui_shenjian_zhuling', width: ball, height: ball })),
  ),
);

/** How far a sword was infused: its tier, and the steps within it. */
export class SwordTier extends skinned(Component, SwordTierSkin) {
  show({ sprite, spriteRow }: DunshuInfo): void {
    const { dnengjie: step = 0, atter1 = 0 } = spriteRow ?? {};
    // Sprite 13 gives floor(13 / 6) = 2, and anything below 6 gives 0.
    const tier = StringUtils.addColor(String(Math.floor(sprite / stepsOfTier)), 0xffd822);
    this.lbTier.textFlow = TextFlowMaker.generateTextFlow(`注灵${tier}重`);
    this.lbBonus.text = `注灵属性+${atter1}%`;
    if (this.bar.labelDisplay) this.bar.labelDisplay.visible = false;
    // Step 3 gives 8 * 2 = 16 of 32, which reaches the third ball. Step 0 would give -8 and is
    // held at 0.
    this.bar.value = Math.max(0, stretch * (step - 1));
    this.balls.children.forEach((one, index) => {
      UIHelper.SetGrayFilter(one, step < balls[index]!);
    });
  }
}

export const swordTier = part(SwordTier);

/*
 * Holds the rows of the achievement panel: the tab of a category, the entry of a type and the
 * points bar of a category in the overview. Each takes ready data from the panel and copies it
 * into its skin in dataChanged. The tab and the type entry also ask GG.userAchievement whether a
 * reward waits, to show their red point.
 */
import { GG } from '../../../core/registry/GG';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { PictureTab } from '../../../ui/widgets/lists/PictureTab';
import type { TypeEntry } from '../achievementRules';
import type { AchievementCategory } from '../tables';

const AchievementTitleSkin = skin(
  'AchievementTitleSkin',
  { width: 118, height: 56 },
  image('imgTab', whole),
  redPoint({ right: -4, top: -6 }),
);

/** The tab of a category. */
export class AchievementTitleItem extends skinned(PictureTab<AchievementCategory>, AchievementTitleSkin) {
  protected override dataChanged(): void {
    const { label1, label2, name } = this.data;
    this.imgTab.source = this.selected ? label2 : label1;
    // The name is compared with the class of the waiting achievements, so both tables must spell
    // it alike or the tab stays without its red point.
    this.redPoint.visible = GG.userAchievement.GetTitleRedPointByClassName(name);
  }
}

/**
 * The arrow takes 40 at 16 from the right edge, 56 in all; the 72 kept free by count and bar
 * leaves a gap of 16 beside it.
 */
const AchievementItemSkin = skin(
  'AchievementItemSkin',
  { width: 628, height: 104 },
  image({ source: pictures.row, ...whole }),
  label('lbName', { look: 'heading', size: 24, x: 24, y: 18, wordWrap: false }),
  label('lbCount', { look: 'number', right: 72, y: 20, wordWrap: false }),
  progressBar('bar', { left: 24, bottom: 20, right: 72, height: 20 }),
  image({ source: 'ui_jiantou_you', right: 16, verticalCenter: 0, width: 40, height: 40 }),
  redPoint({ right: 4, top: -4 }),
);

/** Achievements of one type. */
export class AchievementItem extends skinned(ItemRenderer<TypeEntry>, AchievementItemSkin) {
  protected override dataChanged(): void {
    const { type, name, count, maximum } = this.data;
    this.lbName.text = name;
    this.lbCount.text = `(${count}/${maximum})`;
    // The count is already written in lbCount, so the bar's own text is hidden.
    this.bar.labelDisplay!.visible = false;
    this.bar.maximum = maximum;
    this.bar.value = count;
    // A type has no set until its first reward waits, and the set stays, empty, after the last
    // claim, so the size decides.
    this.redPoint.visible = Boolean(GG.userAchievement.redSign.get(type)?.size);
  }
}

/**
 * Built by the panel for each category but the first, with the points reached so far and the most
 * that the table allows.
 */
export interface PointsEntry {
  name: string;
  value: number;
  max: number;
}

/**
 * Two columns of 284 with a gap of 20 take 588; starting at 20, they end at 608 within the panel's
 * 628.
 */
const AchievenmentBarItemSkin = skin(
  'AchievenmentBarItemSkin',
  { width: 284, height: 56 },
  label('lbName', { look: 'note', size: 20, x: 6, y: 0, wordWrap: false }),
  progressBar('bar', { left: 0, right: 0, bottom: 4, height: 26 }),
);

/** The points of a category. */
export class AchievenmentBarItem extends skinned(ItemRenderer<PointsEntry>, AchievenmentBarItemSkin) {
  protected override dataChanged(): void {
    const { name, value, max } = this.data;
    this.lbName.text = name;
    this.bar.maximum = max;
    this.bar.value = value;
  }
}

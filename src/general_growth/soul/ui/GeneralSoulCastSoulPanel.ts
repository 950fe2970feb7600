/*
 * Shows the casting page of a soul: a path of circles for a stretch of levels, the next bonus, the
 * power gained and the cost of a step. The circles and lines are built once and then only
 * repainted, since their places never change. Data arrives through showGrown, which picks the
 * circle to mark and hands over to _showCircles; a tap on a circle goes straight to _showCircles.
 * The soul itself is named by the static SoulPage.soul, which the pages share.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import type { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { joinLine } from '../../../ui/widgets/small/joinLine';
import { CIRCLES, castCircles, nextCircle } from '../castCircles';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import { lookOfTree } from '../soulLooks';
import type { GeneralSoulRow } from '../tables';
import { GeneralSoulCastSoulItem } from './GeneralSoulCastSoulItem';
import { GrownSoulPage, SoulPage } from './SoulPage';

const GeneralSoulCastSoulSkin = pageSkin(
  'GeneralSoulCastSoulSkin',
  ...inMiddle(
    200,
    855,
    label('nameLabel', { look: 'title', horizontalCenter: 0, y: 236, wordWrap: false }),
    label('labDesc', { horizontalCenter: 0, y: 286, wordWrap: false }),
    group(
      { x: 12, y: 326, width: 696, height: 520 },
      image('imgBg', whole),
      group('lineGroup', whole),
      group('cirGroup', whole),
    ),
    entryButton('btnPreview', { label: '强化预览', icon: 'ui_jianghun_yulan', x: 616, y: 224 }),
    powerLabel('powerLabel', { horizontalCenter: 0, y: 860 }),
    stepBox('step', { x: 12, y: 926, text: '铸魂' }),
  ),
);

/** The way through ten levels, there above and back below. */
const places = Array.from({ length: CIRCLES }, (_, index) => {
  // The second half runs backwards, so the path turns at the right edge. With ten circles, index 4
  // is at x 612, y 110 and index 5 right below it at x 612, y 350; index 9 ends at x 84, under the
  // start.
  const isBack = index >= CIRCLES / 2;
  const column = isBack ? CIRCLES - 1 - index : index;
  // Odd columns sit 36 lower, which gives the path its zigzag: index 1 is at x 216, y 146.
  return { x: 84 + 132 * column, y: (isBack ? 350 : 110) + (column % 2 ? 36 : 0) };
});

/** Casting makes a soul stronger level by level, with a bonus after each ten. */
export class GeneralSoulCastSoulPanel extends skinned(GrownSoulPage, GeneralSoulCastSoulSkin) {
  static override NAME = '铸魂';
  static override TAG = TagType.GeneralSoulCastSoul;

  private readonly _circles = places.map(({ x, y }) => {
    const circle = this.cirGroup.addChild(new GeneralSoulCastSoulItem());
    circle.x = x;
    circle.y = y;
    return circle;
  });
  private readonly _lines = places
    .slice(1)
    .map((place, index) => this.lineGroup.addChild(joinLine(places[index]!, place)));

  /** The soul and level that are shown: others begin with the circle that is next. */
  private _shown = '';
  /**
   * Changed by taps as well, without touching _shown, so a redraw at the same soul and level keeps
   * the circle that was tapped.
   */
  private _circle = 0;

  override OnOpen(): void {
    // An empty key matches no soul and level, so each opening starts at the next circle and not at
    // the one left marked last time.
    this._shown = '';
    this.btns = [this.step.btnUp];
    super.OnOpen();
    this._circles.forEach((circle, index) => {
      // Without info on the soul there is nothing to paint, and the tap does nothing.
      this.AddClick(circle, () => this.soul && this._showCircles(this.soul, index));
    });
    this.AddClick(this.btnPreview, () => GG.ViewManager.open('GeneralSoulCastSoulDetailPanel', SoulPage.soul));
  }

  override GetCost(): readonly RewardEntry[] {
    return this.soul?.GetCastSoulCost() ?? [];
  }

  override SendAdvance(): void {
    GG.GeneralSoulModel.SendCastSoul(SoulPage.soul);
  }

  protected override showGrown({ name }: GeneralSoulRow, soul: GeneralSoulInfo): void {
    const { castLv } = soul;
    const isTop = soul.IsMaxCastSoulLevel();
    // Rounds up to the end of the current ten: level 13 gives ceil(1.3) * 10 = 20. If the table
    // has no such row, the description stays empty.
    const milestone = Math.ceil(castLv / CIRCLES) * CIRCLES;
    const bonus = GG.Config.jianghunZhuhunConfig[milestone];
    this.nameLabel.text = `${name} 强化+${castLv}`;
    ItemBase.SetColor(this.nameLabel, soul.GetQaulity());
    this.labDesc.text = bonus ? `${bonus.desc1 ?? ''} ( 强化至+${milestone}开启 )` : '';
    this.imgBg.source = `${lookOfTree(soul.GetTalentType()).ground}_1`;
    this.powerLabel.text = ItemConfig.CalcAttrScoreValue(soul.GetCastSoulAttrs());
    // At the top level undefined is passed instead of a cost, which is how the box is told that no
    // step is left.
    this.step.show(isTop ? undefined : soul.GetCastSoulCost());
    const shown = `${SoulPage.soul} ${castLv}`;
    // The level is part of the key, so a successful step moves the mark on to the next circle,
    // while other redraws leave it alone.
    this._showCircles(soul, shown === this._shown ? this._circle : nextCircle(castLv, isTop));
    this._shown = shown;
  }

  private _showCircles(soul: GeneralSoulInfo, chosen: number): void {
    this._circle = chosen;
    const look = lookOfTree(soul.GetTalentType());
    castCircles(soul.castLv, soul.IsMaxCastSoulLevel(), chosen).forEach((circle, index) => {
      this._circles[index]!.show(circle, look, index === chosen, index === CIRCLES - 1);
      // A line takes its colour from the circle it starts at. The last circle starts none, hence
      // the check.
      const line: Image | undefined = this._lines[index];
      if (line) line.source = circle.isLit ? look.lines.lit : look.lines.dark;
    });
  }
}

/*
 * Shows the rune growth of the chosen card and asks the model to advance it. The shared page
 * supplies the ring, the power label and the running of automatic steps; this class fills in the
 * cost, the request and what is drawn. Drawing starts in `showGrown`, which works out stage and
 * lit runes from the rune level and hands the stage on to `_showNext`. The cost decides there
 * whether the card has reached the top.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type BaGuaPInfo, powerOf } from '../BaGuaPInfo';
import { parts, runeStage } from '../baguaRules';
import { describeGift, previewRunes } from '../baguaTexts';
import type { BaguaTypeRow } from '../tables';
import { baguaPageSkin, RunningBaGuaPage, side } from './BaGuaPage';

/**
 * The names given to the parts here are the fields that the class uses, so both must be renamed
 * together.
 */
const BaGuaFuYinSkin = baguaPageSkin(
  'BaGuaFuYinSkin',
  '自动进阶',
  [
    label('labTitle', { look: 'title', x: side.x, width: side.width, textAlign: 'center', y: 16 }),
    dottedButton('btnPreview', { label: '符印加成', x: side.x + 38, y: 220, width: 160, height: 56 }),
  ],
  panel(
    { x: 12, y: 712, width: 696, height: 96 },
    label({ text: '符印属性', look: 'heading', x: 24, y: 12 }),
    row('gpAttrs', { gap: 28, horizontalCenter: 0, y: 50 }),
  ),
  panel(
    { x: 12, y: 816, width: 696, height: 96 },
    label('labNext', { horizontalCenter: 0, y: 14, wordWrap: false }),
    label('labGift', { horizontalCenter: 0, y: 52, wordWrap: false }),
  ),
);

/** Runes light up one after the other; eight of them are a stage. */
const litRunes = (level: number): number => (level ? ((level - 1) % parts) + 1 : 0);

/** Writes runes on a card. */
export class BaGuaFuYinPanel extends skinned(RunningBaGuaPage, BaGuaFuYinSkin) {
  static override NAME = '符印';
  static override TAG = TagType.BaGuaFuYin;

  protected readonly restLabel = '自动进阶';

  override OnOpen(): void {
    super.OnOpen();
    // The card is read at the moment of the click, so the preview fits the card chosen then.
    // Without a card nothing opens.
    this.AddClick(
      this.btnPreview,
      () => this.card && GG.ViewManager.open('BaGuaPSkillPrePanel', '符印加成', previewRunes(this.card)),
    );
  }

  /**
   * Only the type is sent; the level to reach is not part of the request.
   */
  override SendAutoAdvance(): void {
    if (this.card) GG.BaGuaPModel.SendFuYin(this.card.type);
  }

  /**
   * Undefined when the current rune row has no cost, or when there is no such row. `_showNext`
   * takes that as the top.
   */
  protected override costOf(card: BaGuaPInfo) {
    return card.GetFuYinCfg()?.cost;
  }

  protected override showGrown(row: BaguaTypeRow, card: BaGuaPInfo): void {
    super.showGrown(row, card);
    const stage = runeStage(card);
    // A full stage stays lit until the next rune: level 8 gives stage 1 with eight lit, level 9
    // still stage 1 but with one lit. Level 0 lights none.
    const lit = litRunes(card.fuYinLv);
    this.labTitle.text = `符印·${stage}阶`;
    // Lit runes use the picture with the plain number, the others the one with a 0 before it: with
    // three lit, the third is `ui_fuyin_3` and the fourth `ui_fuyin_04`.
    this.ring.show(
      Array.from({ length: parts }, (_, index) => ({
        picture: `ui_fuyin_${index < lit ? '' : '0'}${index + 1}`,
      })),
    );
    UIHelper.SetGroupAttrs(this.gpAttrs, card.GetFuYinAttrs());
    this.powerLabel.text = powerOf(card.GetFuYinAttrs(), card.GetFuYinAddAttrs());
    this._showNext(card, stage);
  }

  private _showNext(card: BaGuaPInfo, stage: number): void {
    const isTop = !this.costOf(card);
    const gifts = card.GetFuYinSpeAttrs();
    const text = isTop ? '符印加成已满阶' : `符印进阶至|C:0xe5ab47&T:${stage + 1}阶|可激活`;
    this.labNext.textFlow = TextFlowMaker.generateTextFlow(text);
    // Gifts count from 0, so `gifts[stage]` belongs to stage + 1, the one named in the line above
    // it. If the list has no such entry, the gift of the current stage is shown, and if that is
    // missing too, an empty text.
    this.labGift.text = isTop ? '' : describeGift(gifts[stage] ?? gifts[stage - 1] ?? []);
  }
}

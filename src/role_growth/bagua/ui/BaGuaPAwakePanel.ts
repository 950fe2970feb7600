/*
 * Lets the player choose one of the parts on the ring, awaken it, and send a complete card into
 * battle. The card comes from the shared choice in `BaGuaPage`, while the place on the ring is
 * kept here; together they give the part id that is used for the config row, the cost and the
 * request. Whenever the page opens or another card is chosen, the place moves to the first part
 * that is waiting. A card without info yet can still be shown and advanced, so much of the code
 * works from the type alone.
 */
import { SkillsConfig } from '../../../battle/skills/SkillsConfig';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { away } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { BaGuaPInfo } from '../BaGuaPInfo';
import { partId, parts } from '../baguaRules';
import { previewSkills } from '../baguaTexts';
import type { BaguaPartRow, BaguaTypeRow } from '../tables';
import { BaGuaPage, baguaPageSkin, side } from './BaGuaPage';
import { partsOf } from './partsOf';

/**
 * `btnOut` and `imgOut` lie over nearly the same spot. `showCard` makes at most one of them
 * visible, and shows `labHint` there while the card is incomplete.
 */
const BaGuaPAwakeSkin = baguaPageSkin(
  'BaGuaPAwakeSkin',
  '觉醒',
  [
    label('labCard', { look: 'title', x: side.x, width: side.width, textAlign: 'center', y: 16 }),
    group(
      'gpSkill',
      { ...side, y: 126, height: 210 },
      commonSkill('skill', { x: 0, y: 0 }),
      label('labSkill', { look: 'heading', size: 21, x: 100, y: 30, width: 136 }),
      label('labDesc', { look: 'note', x: 0, y: 102, width: side.width, lineSpacing: 4 }),
    ),
    label('labNoSkill', { look: 'note', text: '暂无技能', ...side, textAlign: 'center', y: 200 }),
    dottedButton('btnPreview', { label: '技能预览', x: side.x + 38, y: 330, width: 160, height: 56 }),
    dottedButton('btnOut', { label: '出战', x: side.x + 38, y: 396, width: 160, height: 56, ...away }),
    image('imgOut', { source: 'ui_jianghun_zaizhan', x: side.x + 60, y: 394, ...away }),
    label('labHint', { look: 'note', text: '全部觉醒后可出战', ...side, textAlign: 'center', y: 398 }),
  ],
  panel(
    { x: 12, y: 712, width: 696, height: 96 },
    label('labPart', { look: 'heading', x: 24, y: 12, wordWrap: false }),
    row('gpPart', { gap: 28, horizontalCenter: 0, y: 50 }),
  ),
  panel(
    { x: 12, y: 816, width: 696, height: 96 },
    label({ text: '觉醒总属性', look: 'heading', x: 24, y: 12 }),
    row('gpTotal', { gap: 28, horizontalCenter: 0, y: 50 }),
  ),
);

/** Awakens the eight parts of a card, and sends one that is complete into battle. */
export class BaGuaPAwakePanel extends skinned(BaGuaPage, BaGuaPAwakeSkin) {
  static override NAME = '觉醒';
  static override TAG = TagType.BaGuaPAwake;

  /** Of the chosen part on the ring. */
  private _place = 0;

  override OnOpen(): void {
    this.btns = [this.step.btnUp];
    // The place is set before `super.OnOpen()`, so anything drawn during that call already has the
    // right part. It depends on the card chosen in `BaGuaPage`, which must be set by then.
    this._place = this._placeToOffer();
    super.OnOpen();
    this.ring.onChoose = (place) => {
      // A tap on the part that is already chosen changes nothing, so the page is not drawn again.
      if (place === this._place) return;
      this._place = place;
      this.follow(this.UpdateContent);
    };
    // The type is read at the click, not when the page opens, so the button follows a later change
    // of card.
    this.AddClick(this.btnOut, () => GG.BaGuaPModel.SendOut(this._type));
    this.AddClick(this.btnPreview, () =>
      GG.ViewManager.open('BaGuaPSkillPrePanel', '技能预览', previewSkills(this._type)),
    );
  }

  override refusalOf(): undefined {
    return undefined;
  }

  /**
   * The new place must be found before the base class reacts, or the place of the former card
   * would be used for the new one.
   */
  override otherChosen(): void {
    this._place = this._placeToOffer();
    super.otherChosen();
  }

  /**
   * Empty when there is no card info, even if the part has a cost. `_showAttributes` still shows
   * that cost, as it reads the part directly.
   */
  override GetCost(): readonly RewardEntry[] {
    return (this.card && this._part?.cost) ?? [];
  }

  /**
   * Needs no card info, only the type. For type 3, place 0 sends part 3001 and place 7 sends 3008.
   */
  override SendAdvance(): void {
    GG.BaGuaPModel.SendLevel(this._type, partId(this._type, this._place));
  }

  protected override showCard({ type, name, quality }: BaguaTypeRow, card: BaGuaPInfo | undefined): void {
    const model = GG.BaGuaPModel;
    // On the model, `IsSingleAwake` takes a type and is used as the test for a complete card. The
    // method of the same name on a card takes a part id and is used for the red mark of that part.
    const [isComplete, isInBattle] = [model.IsSingleAwake(type), model.IsBattleId(type)];
    this.labCard.text = name;
    // The `!` holds only as long as the model has card info for each type that `IsAwake` accepts.
    this.powerLabel.text = model.IsAwake(type) ? card!.GetPower() : 0;
    UIHelper.SetVisible(this.imgOut, isInBattle);
    UIHelper.SetVisible(this.btnOut, isComplete && !isInBattle);
    this.labHint.visible = !isComplete;
    for (const text of [this.labCard, this.labPart]) ItemBase.SetColor(text, quality);
    // The index in `partsOf` serves as the place, so its order must match that of `partId`. A
    // place without a part stays empty.
    this.ring.show(
      partsOf(type).map(
        (part, place) => part && { ...part, isRed: this._isWaiting(place), isChosen: place === this._place },
      ),
    );
    this._showAttributes(card);
    this._showSkill(model.GetSkillId(type));
  }

  /**
   * Falls back on the config where the card has nothing to show. If a part adds 50 of an attribute
   * and has given nothing yet, the upper row shows 50, as what a level would add. The total of a
   * card that is not activated shows the same attribute with 0.
   */
  private _showAttributes(card: BaGuaPInfo | undefined): void {
    const part = this._part;
    const own = part && card?.GetSlAwakeAttrs(part.id);
    this.labPart.text = part?.partname;
    UIHelper.SetGroupAttrs(this.gpPart, own?.length ? own : part?.attrs);
    const isActive = GG.BaGuaPModel.IsAwake(this._type);
    const total = isActive ? card?.GetAllAwakeAttrs() : part?.attrs?.map(({ type }) => ({ type, value: 0 }));
    UIHelper.SetGroupAttrs(this.gpTotal, total);
    // Only the first entry of the cost is shown; a part without a cost passes undefined.
    this.step.show(part?.cost?.slice(0, 1));
  }

  private _showSkill(skill: number): void {
    this.gpSkill.visible = skill > 0;
    this.labNoSkill.visible = !skill;
    // The old icon and texts may stay, since their group has just been hidden.
    if (!skill) return;
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skill);
    this.labSkill.text = SkillsConfig.GetSkillName(skill);
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(SkillsConfig.GetSkillDesc(skill));
  }

  /**
   * 0 stands for no chosen card.
   */
  private get _type(): number {
    return BaGuaPage.chosen?.type ?? 0;
  }

  /**
   * Looked up anew on each use, so it can't lag behind a change of card or place.
   */
  private get _part(): BaguaPartRow | undefined {
    return GG.Config.baguapaiPartConfig?.[this._type]?.[partId(this._type, this._place)];
  }

  /** Whether a part can be paid for. */
  private _isWaiting(place: number): boolean {
    // Without card info the model answers for the whole type, so every place gets the same answer.
    const { card, _type: type } = this;
    return card ? card.IsSingleAwake(partId(type, place)) : GG.BaGuaPModel.IsNoAwake(type);
  }

  /**
   * Place 0 is also the fallback when nothing is waiting. A card without info therefore starts
   * there in either case.
   */
  private _placeToOffer(): number {
    const places = Array.from({ length: parts }, (_, place) => place);
    return places.find((place) => this._isWaiting(place)) ?? 0;
  }
}

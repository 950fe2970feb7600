import { ItemConfig } from '../../../config/ItemConfig';
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';
import { bookFigure } from './BookFigure';
import { BookPage, bookAttributes, place } from './BookPage';
import { bookSkill } from './BookSkill';

const NewDunShuStrenSkin = pageSkin(
  'NewDunShuStrenSkin',
  ...inMiddle(
    200,
    630,
    bookFigure('figure', place.figure),
    entryButton('btnSlots', { label: '出战', icon: 'ui_tyzy_dunshu', x: 588, y: 250 }),
    panel(
      place.content,
      bookSkill('skill', { x: 20, width: 656, verticalCenter: 0 }),
      label('labNoSkill', { look: 'note', text: '该遁书暂无技能', horizontalCenter: 0, verticalCenter: 0 }),
    ),
    bookAttributes,
    stepBox('activation', { ...place.step, text: '激活' }),
    stepBox('step', place.step),
  ),
);

const restLabel = '自动强化';

/** Activates books, and strengthens them step by step. */
export class NewDunShuStrenPanel extends skinned(BookPage, NewDunShuStrenSkin) {
  static override NAME = '强化';
  static override TAG = TagType.NewDunShuSre;

  override OnOpen(): void {
    this.btns = [this.activation.btnUp];
    this.autoBtns = [this.step.btnUp];
    this.step.text = restLabel;
    this.CreateAuto(restLabel);
    super.OnOpen();
    this.AddClick(this.btnSlots, () => GG.ViewManager.open('NewDunShuEquipPanel'));
  }

  override GetCost(): readonly RewardEntry[] {
    const { book } = this;
    return (book ? book.GetStrengthCfg()?.cost : BookPage.chosen?.actreward) ?? [];
  }

  override SendAdvance(): void {
    GG.NewDunShuModel.SendActive(BookPage.chosen?.id ?? 0);
  }

  override SendAutoAdvance(): void {
    GG.NewDunShuModel.SendStrength(BookPage.chosen?.id ?? 0);
  }

  override StopAuto(): boolean {
    const { book } = this;
    return !book?.GetStrengthCfg()?.cost || !book.GetStrengthCfg(true);
  }

  protected override showBook(row: BookRow, book: NewDunShuInfo | undefined): void {
    this.figure.show(row, book, book ? book.GetPower() : ItemConfig.CalcAttrScoreValue(row.atter));
    this.SetGroupAttrs(this.attributes, { curAttrs: (book ? book.GetStreAndRefineAttrs() : row.atter) ?? [] });
    this.btnSlots.redPoint.visible = GG.NewDunShuModel.HasFreeSlot();
    this._showSkill(row.id, book);
    this.activation.visible = !book;
    this.step.visible = book !== undefined;
    if (book) this.step.show(book.GetStrengthCfg()?.cost);
    else this.activation.show(row.actreward?.slice(0, 1) ?? []);
    this.activation.btnUp.redPoint.visible = GG.NewDunShuModel.IsNoAwake(row.id);
    this.step.btnUp.redPoint.visible = book?.IsStrength() ?? false;
    if (this.isRunning) this.step.text = '停 止';
  }

  private _showSkill(id: number, book: NewDunShuInfo | undefined): void {
    const skill = GG.NewDunShuModel.GetSkillId(id);
    this.skill.visible = skill > 0;
    this.labNoSkill.visible = !skill;
    if (skill) this.skill.show(id, skill, book?.refineLv ?? 0, true);
  }
}

/*
 * Shows a general with his title, his figure and up to two skill icons, and opens the windows that
 * tell more about him. `show` is the way in: it remembers the ids and redraws only for another
 * general. The click handlers read the remembered ids when they run, so they follow the latest
 * call.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import type { NewGeneralInfo } from '../../../../general/NewGeneralInfo';
import { GeneralKind } from '../../../../shared/general/GeneralKind';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { generalSkillIconItem } from '../../../../shared/general/GeneralSkillIconItem';
import { generalTitleComp } from '../../../../shared/general/GeneralTitleComp';
import { Component } from '../../../../ui/framework/Component';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const red = 5;
/**
 * Shown when the caller names no general.
 */
const usual = 1501;
const side = { x: 590, width: 120 } as const;

const GeneralShowcaseSkin = skin(
  'GeneralShowcaseSkin',
  { width: 720, height: 380, touchEnabled: false, touchThrough: true },
  image({ source: 'ui_jjc_tai', x: 190, y: 250, width: 340, height: 84 }),
  generalShowPanel('figure', { x: 360, y: 300, width: 1, height: 1, scaleX: 0.9, scaleY: 0.9, touchEnabled: false }),
  // Below his feet, since weapons reach far above his head.
  generalTitleComp('title', { x: 110, y: 322, width: 500 }),
  entryButton('btnFind', { label: '武将详情', icon: 'ui_hd_wjxq', x: 26, y: 120 }),
  generalSkillIconItem('breach', { ...side, y: 90 }),
  generalSkillIconItem('combSkill', { ...side, y: 226 }),
);

/** The general for whom an activity is held, with the skills that make him special. */
export class GeneralShowcase extends skinned(Component, GeneralShowcaseSkin) {
  /**
   * 0 as long as nothing is drawn.
   */
  private _id = 0;
  private _assistant = 0;

  /** `assistant` is a row of `AssistHeroConfig`. */
  show(general = 0, assistant = 0): void {
    // An id of 0 falls back as well, not just a missing one.
    const id = general || usual;
    // Stored before the early return, since the same general may come with another assistant, and
    // the breach window needs the new one.
    this._assistant = assistant;
    if (id === this._id) return;
    this._id = id;
    // Has to follow the assignment of `_id`, which the getter uses for its lookup.
    const info = this._general;
    if (info) this.title.OnUpdate(info);
    this.figure.SetUpdateGeneralId(id);
    this._showBreach();
    this._showCombination(info);
  }

  protected override addEvents(): void {
    this.AddClick(this.btnFind, () => GG.ViewManager.open('ItemDetailedWin', 0, GeneralKind.GetItemId(this._id), 1));
    this.AddClick(this.combSkill, () => GG.ViewManager.open('GeneralBingFuPanel', this._general));
    this.AddClick(this.breach, () => {
      // A missing table, row or list of generals leaves `star` undefined, and the window opens all
      // the same.
      const { star } = GG.Config.AssistHeroConfig?.[this._assistant]?.generals ?? {};
      GG.ViewManager.open('GeneralLimitBreachWin', this._general, true, red, star);
    });
  }

  protected override delEvents(): void {
    this.figure.CleanAvatar();
    // Forgets the general together with his avatar. Otherwise the next `show` with the same id
    // would return early and leave the figure empty.
    this._id = 0;
  }

  private get _general(): NewGeneralInfo | undefined {
    return GG.GeneralModel.GetGeneralHandbookInfo(this._id);
  }

  private _showBreach(): void {
    const row = GG.GeneralModel.generalExtraInfo.GetJieXianBaseConfigById(this._id);
    // Set in both directions, because the icon may still be hidden from the general before.
    UIHelper.SetVisible(this.breach, row !== undefined);
    if (!row) return;
    this.breach.SetImgSkill(row.icon ?? '');
    this.breach.SetLabLvVisible(false);
    this.breach.SetLabNameTxt(row.name ?? '');
  }

  private _showCombination(general: NewGeneralInfo | undefined): void {
    const skill = general?.GetCombSkillId();
    // No skill, or an id of 0, hides the icon.
    UIHelper.SetVisible(this.combSkill, Boolean(skill));
    if (!skill) return;
    this.combSkill.SetImgSkillBySkillId(skill);
    this.combSkill.SetLabLvVisible(false);
    this.combSkill.SetLabNameTxt(general?.GetCombUpConfig()?.[0]?.name ?? '');
  }
}

export const generalShowcase = part(GeneralShowcase);

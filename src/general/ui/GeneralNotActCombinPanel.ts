/*
 * Shows the two generals of a combination skill, with a button for the camp trait when there is
 * one. `OnOpen` looks up the pair by the skill and settles its order in `_kinds`, which the heads
 * and their taps then share. `_show` draws from that order and sets `_traitCamp`, which decides
 * whether the button appears and what it opens.
 */
import { GG } from '../../core/registry/GG';
import { column, row } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { GeneralKind } from '../../shared/general/GeneralKind';
import { LayerManager } from '../../ui/framework/LayerManager';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { comHeroHeadIcon } from '../../ui/widgets/heads/ComHeroHeadIcon';
import { CommonSkillPathType, commonSkill } from '../../ui/widgets/small/CommonSkill';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { combSkillName } from '../combSkills';
import type { NewGeneralInfo } from '../NewGeneralInfo';

const GeneralNotActCombinSkin = popupSkin(
  'GeneralNotActCombinSkin',
  { title: '武将组合技', width: 560 },
  column({ gap: 12, align: 'center' }, commonSkill('skill'), label('labName', { look: 'heading' })),
  row(
    { gap: 40, align: 'center' },
    comHeroHeadIcon('head0'),
    image({ source: 'tyzy_jiahao', width: 40, height: 40 }),
    comHeroHeadIcon('head1'),
  ),
  image('btnTeXing', { width: 64, height: 64 }),
  label({ text: '集齐两名武将，即可觉醒组合技', look: 'note' }),
);

/** Tells a player in a battle which generals a skill needs. */
export class GeneralNotActCombinPanel extends skinned(PopupView, GeneralNotActCombinSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;
  private _kinds: readonly number[] = [];
  private _traitCamp = 0;

  override OnOpen(skillId = 0): void {
    super.OnOpen();
    const { mGeneralCombSkillModel: skills } = GG.GeneralModel;
    const pair = (skills.GetCombConfig(skillId)?.Combination ?? []).map(Number);
    // Without a combination for the skill nothing is filled in and no tap is connected. Otherwise
    // the pair is turned round only if the second alone is known: of [7, 9] with 9 known it
    // becomes [9, 7], while with both or neither known the table's order stays.
    if (!pair.length) return;
    // A general whom the player knows is shown first.
    this._kinds = !isKnown(pair[0]) && isKnown(pair[1]) ? [...pair].reverse() : pair;
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    this.labName.text = combSkillName(skillId);
    this.follow(this._show);
    this.AddClick(this.head0, () => this._describe(0));
    this.AddClick(this.head1, () => this._describe(1));
    // `_traitCamp` is read at the tap, not here, so the button opens the camp that `_show` set
    // last.
    this.AddClick(this.btnTeXing, () => GG.ViewManager.open('GeneralCampTeXingPanel', this._traitCamp));
  }

  override OnClose(): void {
    if (GG.ViewManager.isShow('ItemDetailedPanel2')) GG.ViewManager.close('ItemDetailedPanel2');
  }

  private _show(): void {
    const [first = 0, second = 0] = this._kinds;
    // The entry from the battle list goes first, and the handbook's stands in if there is none.
    // The trait below comes from this general alone, never from the second.
    const general = GG.GeneralModel.GetOtherGeneralInBattleList(first) ?? GG.GeneralModel.GetGeneralHandbookInfo(first);
    this._showHead(this.head0, general);
    this._showHead(this.head1, GG.GeneralModel.GetGeneralHandbookInfo(second));
    this._traitCamp = general?.GetCombTeXingCamp() ?? 0;
    UIHelper.SetVisible(this.btnTeXing, this._traitCamp > 0);
    this.btnTeXing.source = general?.GetCampTeXingIcon(this._traitCamp) ?? '';
  }

  private _showHead(head: typeof this.head0, general: NewGeneralInfo | undefined): void {
    if (!general) return;
    head.ShowKind(general.mPetId, general.mstar, general.mLevel);
    head.SetImgMaskVisible(!isKnown(general.mPetId));
  }

  /**
   * `place` counts in the order shown, after any turning round, so the details match the head that
   * was tapped.
   */
  private _describe(place: number): void {
    GG.ViewManager.open('ItemDetailedWin', 0, GeneralKind.GetItemId(this._kinds[place] ?? 0), 1);
  }
}

/** Whether the player ever had such a general. */
const isKnown = (id = 0): boolean => GG.GeneralModel.generalHandbookModel.CheckIsActByGeneralId(id);

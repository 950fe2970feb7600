/*
 * Fills a popup from one NewGeneralInfo: the skill with its cooldown and text, the two generals
 * who share it, and the effects that it can show. OnOpen sets the camp button and the heads, while
 * _describe does the skill part from the first row of GetCombUpConfig. The panel keeps no fields
 * of its own; everything comes from the general passed in and from GG.GeneralModel.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { combLevelText } from '../../combSkills';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { generalHeadItem } from '../heads/GeneralHeadItem';
import { GeneralBingFuSkillItem } from './GeneralBingFuSkillItem';

const width = 556;

const GeneralBingFuSkin = popupSkin(
  'GeneralBingFuSkin',
  { title: '组合技' },
  row(
    { gap: 20, align: 'center', width },
    commonSkill('skill'),
    column({ gap: 10, width: 330 }, label('labName', { look: 'heading' }), label('labCD')),
    entryButton('btnTrait', { label: '阵营特性' }),
  ),
  label('labDesc', { width, lineSpacing: 8 }),
  rowList('effects', { itemRenderer: GeneralBingFuSkillItem, gap: 24 }),
  row(
    { gap: 30, align: 'center' },
    generalHeadItem('head0'),
    image({ source: 'tyzy_jiahao', width: 40, height: 40 }),
    generalHeadItem('head1'),
  ),
  label({ text: '合击星级取组合武将最低星级', look: 'note' }),
);

/** The skill that a general uses together with another one. */
export class GeneralBingFuPanel extends skinned(PopupView, GeneralBingFuSkin) {
  override OnOpen(general?: NewGeneralInfo): void {
    super.OnOpen();
    // Opened without a general, the popup keeps what its skin gives it.
    if (!general) return;
    const traitCamp = general.GetCombTeXingCamp();
    // The button appears only for a camp above 0, the same number that its tap passes on to the
    // trait panel.
    UIHelper.SetVisible(this.btnTrait, traitCamp > 0);
    this.btnTrait.icon = general.GetCampTeXingIcon(traitCamp);
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', traitCamp));
    this._describe(general);
    // The general himself is taken from presentOf whenever the followed function runs, while his
    // partner below is looked up once, on opening.
    this.follow(() => this.head0.SetCombInfo({ info: GG.GeneralModel.presentOf(general), notShowLevel: true }));
    const other = GG.GeneralModel.GetGeneralHandbookInfo(general.GetOtherCombGeneralId());
    if (other) this.head1.SetCombInfo({ info: other, notShowLevel: true });
  }

  private _describe(general: NewGeneralInfo): void {
    const [level] = general.GetCombUpConfig() ?? [];
    // A missing or empty config gives no level, and the skill part then stays unfilled.
    if (!level) return;
    const skillId = general.GetCombSkillId();
    this.skill.setSkillIcon(CommonSkillPathType.SkillID, skillId);
    this.labName.text = level.name ?? '';
    // Divided by 1000 for a text in seconds: 12000 reads as 12秒.
    const seconds = GeneralKind.GetSkillCD(skillId) / 1000;
    this.labCD.textFlow = TextFlowMaker.generateTextFlow(`冷却：|C:0x57c068&T:${seconds}秒|`);
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(combLevelText(level));
    const effects = GG.GeneralModel.mGeneralCombSkillModel.GetTuBiaoDatas(skillId);
    // With isMask false no effect is greyed, and its tip leaves out the note on the stars it
    // needs.
    this.effects.dataProvider = effects.map((data) => ({ data, isMask: false }));
  }
}

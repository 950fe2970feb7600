import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralSoulConst } from '../GeneralSoulConst';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import { isTalentOpen } from '../soulRules';
import type { GeneralSoulRow, SoulTalentRow } from '../tables';
import { describeTalent, talentToOffer } from '../talentTexts';
import { GrownSoulPage, SoulPage } from './SoulPage';
import { talentTree } from './TalentTree';

const GeneralSoulTalentSkin = pageSkin(
  'GeneralSoulTalentSkin',
  ...inMiddle(
    200,
    710,
    talentTree('tree', { x: 12, y: 234 }),
    panel(
      { x: 12, y: 714, width: 696, height: 200 },
      label('lbName', { look: 'heading', x: 24, y: 16, wordWrap: false }),
      label('lbLevel', { x: 200, y: 18, wordWrap: false }),
      label('labPoint', { look: 'note', right: 24, y: 20, wordWrap: false }),
      label('lbNowDec', { x: 24, y: 72, width: 648 }),
      label('lbNextDec', { look: 'note', x: 24, y: 126, width: 648 }),
    ),
    stepBox('step', { x: 12, y: 926, text: '升级' }),
  ),
);

/** Talents of a soul, which take points that come with its levels. */
export class GeneralSoulTalentPanel extends skinned(GrownSoulPage, GeneralSoulTalentSkin) {
  static override NAME = '天赋';
  static override TAG = TagType.GeneralSoulTalent;

  private _soulId = 0;
  private _chosen: SoulTalentRow | undefined;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GENERALSOUL_UPDATE_INFO, () => this.soul && this._choose(this.soul, this._chosen));
    this.tree.onChoose = (talent) => this.soul && this._show(this.soul, talent);
    this.AddClick(this.step.btnUp, this._learn);
  }

  protected override showGrown(_row: GeneralSoulRow, soul: GeneralSoulInfo): void {
    if (soul.id === this._soulId && this._chosen) this._show(soul, this._chosen);
    else this._choose(soul, GG.GeneralSoulModel.GetTaletGroupByType(soul.GetTalentType())[0]);
    this._soulId = soul.id;
  }

  private _choose(soul: GeneralSoulInfo, talent: SoulTalentRow | undefined): void {
    if (talent) this._show(soul, talentToOffer(soul, talent));
  }

  private _show(soul: GeneralSoulInfo, talent: SoulTalentRow): void {
    this._chosen = talent;
    this.tree.show(soul, talent);
    const level = soul.GetTalentLevel(talent.id);
    const highest = GeneralSoulConst.GetTalentEffectConfigs(talent.id).length - 1;
    const isMax = level >= highest;
    this.lbName.text = talent.name;
    this.lbLevel.text = `${level}/${highest}`;
    this.labPoint.text = `可用点数：${soul.GetRemainingTalentPoint()}`;
    this.lbNowDec.text = `当前效果：${describeTalent(talent, level)}`;
    this.lbNextDec.text = isMax ? '' : `下级效果：${describeTalent(talent, level + 1)}`;
    this.step.show(isMax ? undefined : (GeneralSoulConst.GetTalentEffectConfig(talent.id, level)?.consume ?? []));
    UIHelper.setGray(this.step.btnUp, isTalentOpen(talent, soul.talents));
  }

  private _learn(): void {
    const { soul, _chosen: talent } = this;
    if (!soul || !talent) return;
    if ((talent.prointtalent ?? 0) > soul.GetRemainingTalentPoint()) {
      GG.UserTips.InfoTip('天赋点不足,无法升级');
      return;
    }
    const cost = GeneralSoulConst.GetTalentEffectConfig(talent.id, soul.GetTalentLevel(talent.id))?.consume;
    if (Checker.Datas(cost, true, true)) GG.GeneralSoulModel.SendUpTalent(SoulPage.soul, talent.id);
  }
}

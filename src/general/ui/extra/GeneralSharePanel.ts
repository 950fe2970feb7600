import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group, row } from '../../../engine/ui/Group';
import { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { GeneralSkillIconItem, generalSkillIconItem } from '../../../shared/general/GeneralSkillIconItem';
import { showStarEffect } from '../../../shared/general/generalEffects';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { addGetWays } from '../../../ui/tips/getWays';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { checkSharedGeneral, type ShownGeneral } from '../../sharedGeneral';
import { type SkillEntry, skillEntries } from '../../skillEntries';

const GeneralShareSkin = popupSkin(
  'GeneralShareSkin',
  { title: '武将信息', width: 690, gap: 16 },
  group(
    { width: 626, height: 470 },
    group('gpStar', { x: 313, y: 320, touchEnabled: false }),
    generalShowPanel('figure', {
      x: 313,
      y: 426,
      width: 1,
      height: 1,
      scaleX: 1.05,
      scaleY: 1.05,
      touchEnabled: false,
    }),
    generalCaption('caption', { horizontalCenter: 0, y: 0 }),
    column(
      { gap: 12, align: 'center', right: 0, y: 110, width: 120 },
      generalSkillIconItem('combSkill'),
      entryButton('btnTrait', { label: '阵营特性' }),
    ),
    powerLabel('power', { horizontalCenter: 0, bottom: 0 }),
  ),
  label({ text: '属性详情', look: 'heading' }),
  row('gpAttrs', { gap: 24 }),
  rowList('skills', { itemRenderer: GeneralSkillIconItem, gap: 6 }),
  column({ gap: 12, align: 'center' }, label({ text: '获取途径', look: 'heading' }), row('gpWays', { gap: 10 })),
);

/** A general whom another player shows in the chat. */
export class GeneralSharePanel extends skinned(PopupView, GeneralShareSkin) {
  static openCheck = (shared?: ShownGeneral): boolean => checkSharedGeneral(shared) !== undefined;

  override OnOpen(shared?: ShownGeneral): void {
    super.OnOpen();
    const shown = checkSharedGeneral(shared);
    if (!shown) return;
    const { info, attrs, power } = shown;
    this.caption.show(info);
    this.power.text = power;
    this.figure.SetUpdateGeneralId(info.mPetId);
    showStarEffect(this.gpStar, info.mstar);
    UIHelper.SetGroupAttrs(this.gpAttrs, attrs);
    this._showSkills(info);
    this._showCombination(info);
    const noWay = new Label('通过运营活动获取');
    noWay.size = 30;
    noWay.textColor = 0xe8dfd5;
    addGetWays(info.GetListConfig()?.material ?? 0, this.gpWays, noWay);
  }

  /** A skill opens with a stage of his. */
  private _showSkills(info: NewGeneralInfo): void {
    const stages = GG.Config.petbaseConfig?.skillopen ?? [];
    const entries = skillEntries(info).map((skill, index) => ({
      ...skill,
      isUnLock: info.mSteps >= (stages[index] ?? 0),
    }));
    this.skills.dataProvider = entries;
    this.AddItemClick(this.skills, ({ item, itemIndex }: ListItemEvent<SkillEntry>) => {
      const { isUnLock, skillId, skillLv } = item;
      GG.ViewManager.open(
        'StageSkillTipsPanel',
        0,
        isUnLock,
        skillId,
        itemIndex,
        info.mPetId,
        Math.max(0, skillLv - 1),
      );
    });
  }

  private _showCombination(info: NewGeneralInfo): void {
    const isShown = info.IsShowCombSkill();
    UIHelper.SetVisible(this.combSkill, isShown);
    UIHelper.SetVisible(this.btnTrait, isShown);
    this.combSkill.SetImgSkillBySkillId(info.GetCombSkillId());
    this.combSkill.SetLabLvVisible(false);
    this.combSkill.SetLabNameTxt(info.GetCombUpConfig()?.[0]?.name ?? '');
    this.btnTrait.icon = info.GetCampTeXingIcon();
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', info.GetCamp()));
  }
}

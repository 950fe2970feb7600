/*
 * Pops up the name and the icon of a skill between two light effects, and closes on a tap or when
 * its timer runs out. OnOpen ties the tap, while OnResume fills in the content and sets the timer.
 * The skill is found by an index into the list that belongs to the role's sex.
 */
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { newsHint, newsPlace, shade } from '../../ui/framework/skinParts';
import { UIHelper } from '../../ui/widgets/UIHelper';

const shownFor = 3000;
const { verticalCenter: centre } = newsPlace;
/**
 * Icon and effects share this centre, 20 above that of the backdrop. The icon is listed between
 * the two effects, so one lies behind it and one in front.
 */
const middle = { horizontalCenter: 0, verticalCenter: centre - 20 } as const;

const RoleSkillUnlockSkin = skin(
  'RoleSkillUnlockSkin',
  {},
  shade(0.6),
  image({ source: 'ui_gnkq_di', ...newsPlace, width: 720, height: 320 }),
  label({ text: '解锁新技能', look: 'title', size: 36, horizontalCenter: 0, verticalCenter: centre - 120 }),
  group('gpEffect0', { width: 200, height: 200, ...middle }),
  image('imgSkillIcon', { width: 116, height: 116, ...middle }),
  group('gpEffect1', { width: 200, height: 200, ...middle }),
  label('lbSkillName', { look: 'heading', size: 30, horizontalCenter: 0, verticalCenter: centre + 86 }),
  newsHint(),
);

/** Presents a skill that has just opened. */
export class RoleSkillUnlockPanel extends skinned(BaseEuiView, RoleSkillUnlockSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override readonly resumes = true;

  override OnOpen(): void {
    this.closeOnTap();
  }

  /** The next skill may open while this one is still shown. */
  override OnResume(index = 0): void {
    super.OnResume();
    this.AddTimer(shownFor, 1, this.CloseSelf);
    // The actor's own sex steps in while there is no role data yet.
    const sex = GG.SubRoles.GetRoleData()?.sex ?? GG.actorModel.sex;
    // A sex without a table row or an index past the end of the list gives skill 0, and name and
    // icon are then asked for that number.
    const skill = GG.Config.playerBiographyConfig[sex]?.skill[index] ?? 0;
    this.lbSkillName.text = SkillsConfig.GetSkillName(skill);
    this.imgSkillIcon.source = SkillsConfig.GetSkillIcon(skill);
    UIHelper.PlayEff(this.gpEffect0, 'eff_ui_shengxingjinengguangmang');
    UIHelper.PlayEff(this.gpEffect1, 'eff_ui_shengxingjinengjiesuo');
  }
}

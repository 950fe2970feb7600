import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group, row } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import { HeroTreasureInfo } from '../../../general_gear/treasure/HeroTreasureInfo';
import { JiangXingBagTipItem } from '../../../general_growth/star/ui/JiangXingBagItem';
import type { Sproto } from '../../../net/schema';
import { generalEquipItem } from '../../../shared/formation/GeneralEquipItem';
import { heroTreasure } from '../../../shared/formation/HeroTreasure';
import {
  GeneralSkillIconItem,
  generalSkillIconItem,
  type SkillIcon,
} from '../../../shared/general/GeneralSkillIconItem';
import { ItemData } from '../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GeneralAttributeUp2 } from '../../../ui/widgets/attr/GeneralAttributeUp';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../ui/widgets/Color';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../../ui/widgets/UIHelper';

type General = Sproto['sc_show_other_hero_request'];

const width = 626;
/** Six skills, too, stand side by side. */
const narrow = { gap: -18 } as const;
const heading = { look: 'heading' } as const;

const HeroOtherInfoSkin = popupSkin(
  'HeroOtherInfoSkin',
  { title: '武将信息', width: 690 },
  column(
    'gpGeneral',
    { gap: 14, align: 'center' },
    group(
      { width, height: 130 },
      comHeroHeadIconNotName('head', { x: 8, y: 8 }),
      row(
        { x: 144, y: 6, gap: 12, align: 'center' },
        image('imgState', { height: 40 }),
        label('nickName', { ...heading, size: 28, wordWrap: false }),
        image('imgTitle', { height: 40 }),
        label('levelTxt', { wordWrap: false }),
      ),
      powerLabel('powerLabel', { x: 138, y: 62 }),
    ),
    label({ text: '技能', ...heading }),
    row(
      { ...narrow, align: 'center' },
      group('skillBg', {}, generalSkillIconItem('skillIconJx')),
      rowList('skillList', { itemRenderer: GeneralSkillIconItem, ...narrow }),
    ),
    label({ text: '基础属性', ...heading }),
    list('attrList1', { itemRenderer: GeneralAttributeUp2, width: 300, gap: 0 }),
    label({ text: '装备与宝物', ...heading }),
    row(
      { gap: 8 },
      ...([0, 1, 2, 3] as const).map((slot) => generalEquipItem(`item${slot}`, { touchEnabled: true })),
      ...([0, 1] as const).map((slot) => heroTreasure(`itemTreasure${slot}`)),
    ),
    column(
      'gpStars',
      { gap: 14, align: 'center' },
      label({ text: '将星', ...heading }),
      scroller({ maxWidth: width }, rowList('jxList', { itemRenderer: JiangXingBagTipItem, gap: -7 })),
    ),
  ),
);

const [life, attack, defence] = [1, 2, 3];

/** A general of another player. */
export class HeroDetailsPanel extends skinned(PopupView, HeroOtherInfoSkin) {
  override readonly resumes = true;

  /** The kind that is shown; 0 until it is known. */
  cfgId = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.observe(MessageDef.PALYER_HEROINFO, this._show);
    this.AddItemClick(this.skillList, this._describeSkill);
  }

  /** Also when the open window is to show another one. */
  override OnResume(playerId = 0, place = 0): void {
    this.cfgId = 0;
    this.gpGeneral.visible = false;
    this.askEveryMinute(() => GG.PlayerInfoModel.sendOtherGenerId(playerId, place));
  }

  private _show(general: General): void {
    const { cfgid = 0, level = 0, power = 0, baseattr = [] } = general;
    const { tab, name, quality = 0 } = GG.Config.petBiographyConfig?.[cfgid] ?? {};
    this.cfgId = cfgid;
    this.gpGeneral.visible = true;
    this.powerLabel.text = power;
    this.head.ShowKind(cfgid, general.star ?? 0, level);
    this.imgState.source = tab ?? '';
    this.imgTitle.source = GeneralConst.GENERAL_TITLE_STR[quality] ?? '';
    this.nickName.text = name ?? '';
    this.levelTxt.textFlow = [{ text: '等级：' }, { text: ` ${level} `, style: { color: Color.Gold } }];
    this._showStars(general.chiefstarData);
    this._showSkills(general);
    const attributes = [attack, defence, life].map((type, at) => ({ type: type!, value: baseattr[at] ?? 0 }));
    this.attrList1.dataProvider = GeneralAttributeUp2.HandleAttrsForList(attributes);
    this._showGear(general);
  }

  private _showStars(stars: General['chiefstarData'] = []): void {
    const items = stars.map(({ chiefstar: id, starlv, level }) => {
      const item = new ItemData();
      item.parser({ id, count: 1, level, otherdatas: { starlv } });
      return item;
    });
    this.jxList.dataProvider = items;
    UIHelper.SetVisible(this.gpStars, items.length > 0);
  }

  private _showSkills({ cfgid = 0, steps = 0 }: General): void {
    const { skill: skills = [], quality = 0 } = GG.Config.petBiographyConfig?.[cfgid] ?? {};
    const levels = GG.Config.HandBookEvolutionConfig?.[quality]?.[steps]?.skillLv ?? [];
    const icons = skills.map((skillId, index) => {
      const skillLv = levels[index] ?? 0;
      return { skillId, skillLv, isUnLock: skillLv > 0 };
    });
    this.skillList.dataProvider = new ArrayCollection<SkillIcon>(icons);
    const extra = GG.GeneralModel.generalExtraInfo.GetJieXianBaseConfigById(cfgid);
    UIHelper.SetVisible(this.skillBg, extra !== undefined);
    if (!extra) return;
    this.skillIconJx.SetImgSkill(extra.icon ?? '');
    this.skillIconJx.SetLabNameTxt(extra.name ?? '');
    this.skillIconJx.SetLabLvVisible(false);
  }

  private _showGear({ equip = [], treasure = [] }: General): void {
    const { item0, item1, item2, item3, itemTreasure0, itemTreasure1 } = this;
    for (const [slot, item] of [item0, item1, item2, item3].entries()) {
      const id = equip[slot]?.item?.id ?? 0;
      item.SetItemInfo(equip[slot], slot);
      item.touchEnabled = id > 0;
      this.AddClick(item, () => ItemBase._showDetails(id));
    }
    for (const [slot, item] of [itemTreasure0, itemTreasure1].entries()) {
      const info = new HeroTreasureInfo();
      info.parse(treasure[slot]);
      item.isOpen = true;
      item.touchEnabled = false;
      item.updateView(slot, info);
    }
  }

  private _describeSkill({ item, itemIndex }: ListItemEvent<SkillIcon>): void {
    const { isUnLock, skillId, skillLv = 0 } = item;
    GG.ViewManager.open('StageSkillTipsPanel', 0, isUnLock, skillId, itemIndex, this.cfgId, skillLv - 1);
  }
}

import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { column, group, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GeneralCombSkillSkillItem } from '../../../general/ui/comb/GeneralCombSkillSkillItem';
import type { Sproto } from '../../../net/schema';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { UnparallelUiutl } from '../../../shared/ranks/UnparallelUiutl';
import { popupSkin } from '../../../ui/framework/PopupView';
import { away, whole } from '../../../ui/framework/skinParts';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { copied } from '../copyName';
import { NewDunShuHeadRender } from './NewDunShuHeadRender';
import { PlayerCard, type Profile } from './PlayerCard';
import { PlayerDetailRender } from './PlayerDetailRender';

const width = 616;
/** Places of the battle line, and as many for those who assist. */
const line = 5;

const note = { wordWrap: false, size: 22 } as const;
const heading = { look: 'heading' } as const;
const action = { skinName: 'BlueButtonSkin', width: 144, size: 20 } as const;
const places = { itemRenderer: PlayerDetailRender, gap: 14 } as const;

const PlayerOtherInfoSkin = popupSkin(
  'PlayerOtherInfoSkin',
  { title: '玩家信息', width: 680 },
  column(
    'gpCard',
    { gap: 14, align: 'center' },
    group(
      { width, height: 172 },
      playerHeadItem('playerHead', { y: 4 }),
      row(
        { x: 112, gap: 12, align: 'center' },
        label('nickName', { ...heading, size: 26, wordWrap: false, maxWidth: 260 }),
        label('vipLv', { look: 'number', size: 22 }),
        group(
          'gpNobility',
          { width: 84, height: 32, ...away },
          image('imgNbBg', whole),
          label('labNobLv', { look: 'number', size: 20, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
        ),
      ),
      powerLabel('powerLabel', { x: 106, y: 40 }),
      label('gangTxt', { ...note, y: 108, maxWidth: 310 }),
      label('levelTxt', { ...note, x: 330, y: 108 }),
      label('danTxt', { ...note, y: 142 }),
      label('arenaTxt', { ...note, x: 330, y: 142 }),
    ),
    label('cmLb1', { ...heading, text: '战斗阵容' }),
    rowList('list1', places),
    rowList('list2', places),
    column(
      'gpSkills',
      { gap: 8, align: 'center' },
      label('cmLb2', { ...heading, text: '合击技能' }),
      rowList('skillList', { itemRenderer: GeneralCombSkillSkillItem, gap: 12 }),
    ),
    column(
      'gpBooks',
      { gap: 8, align: 'center' },
      label('cmLb3', { ...heading, text: '遁书' }),
      rowList('dunshuList', { itemRenderer: NewDunShuHeadRender, gap: 24 }),
    ),
    row(
      { gap: 12 },
      button('infoBtn1', { label: '私聊', ...action }),
      button('infoBtn2', { label: '关注', ...action }),
      button('btnFight', { label: '切磋', ...action }),
      button('blacklist', { label: '拉黑', ...action, skinName: 'RedButtonSkin' }),
    ),
  ),
);

function write(target: Label, caption: string, value: string, color = Color.Gold): void {
  target.textFlow = [{ text: caption }, { text: ` ${value} `, style: { color } }];
}

/** All that players may know of another one, and what they can do with him. */
export class PlayerDetailsPanel extends skinned(PlayerCard, PlayerOtherInfoSkin) {
  /** The name that was copied last. */
  static get copyNameText(): string {
    return copied.name;
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.infoBtn1, this.talk);
    this.AddClick(this.infoBtn2, this.changeFollow);
    this.AddClick(this.btnFight, this.onFightBut);
    this.AddClick(this.blacklist, this.changeBlock);
    for (const places of [this.list1, this.list2]) this.AddItemClick(places, this._openGeneral);
  }

  protected show(profile: Profile): void {
    const { sex = 0, avatarid, name = '', power = 0, vip = 0, level = 0 } = profile;
    const { guildName, arenaRank, arenaKingStage = 0, nobility = 0 } = profile;
    this.playerHead.SetHeadInfo(sex, avatarid);
    this.nickName.text = name;
    this.powerLabel.text = power;
    this.vipLv.text = `VIP${vip}`;
    this.gangTxt.text = `联盟：${guildName || '无'}`;
    write(this.danTxt, '段位：', UnparallelUiutl.GetRankIconTwo(arenaKingStage), Color.GreenColor);
    write(this.levelTxt, '等级：', String(level));
    write(this.arenaTxt, '竞技场：', arenaRank ? `第${arenaRank}名` : '未上榜');
    const badge = GG.Config.ChongZhiStoreListConfig?.[nobility];
    UIHelper.SetVisible(this.gpNobility, badge !== undefined);
    this.imgNbBg.source = badge?.leveltag ?? '';
    this.labNobLv.text = `贵族${nobility}`;
    this._showFormation(profile.outpetList);
    const skills = (profile.hejiSkill ?? []).flatMap(({ id: skillId = 0, star: level = 0 }) =>
      skillId > 0 ? { skillId, level, unlockLevel: 0, isLocked: false, isTrial: false } : [],
    );
    this.skillList.dataProvider = skills;
    UIHelper.SetVisible(this.gpSkills, skills.length > 0);
    const { dunshuList: books = [] } = profile;
    this.dunshuList.dataProvider = books;
    UIHelper.SetVisible(this.gpBooks, books.length > 0);
  }

  protected showTies(follow: string, block: string): void {
    this.infoBtn2.label = follow;
    this.blacklist.label = block;
  }

  private _showFormation(generals: Profile['outpetList'] = []): void {
    const slots = Array.from({ length: 2 * line }, (_, slot) => generals.find(({ pos }) => pos === slot + 1) ?? {});
    this.list1.dataProvider = slots.slice(0, line);
    this.list2.dataProvider = slots.slice(line);
  }

  private _openGeneral({ item: { dbid, pos } }: ListItemEvent<Sproto['outpet_simple_data']>): void {
    if (dbid) GG.ViewManager.open('HeroDetailsPanel', this.playerId, pos);
  }
}

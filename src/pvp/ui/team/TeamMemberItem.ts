import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { TeamMember } from '../../team/MyTeamInfo';
import type { TeamBaseModel } from '../../team/TeamBaseModel';

export interface OwnMember {
  model: TeamBaseModel;
  member: TeamMember;
}

const turns = ['ui_tfmj_ebq_shoui', 'ui_tfmj_ebq_zhong', 'ui_tfmj_ebq_mo'];
const powerColor = 0xedd35b;
const centered = { horizontalCenter: 0, wordWrap: false } as const;

const TeamMemberItemSkin = skin(
  'TeamMemberItemSkin',
  { width: 212, height: 196 },
  image({ source: pictures.row, ...whole }),
  playerHeadItem('head', { horizontalCenter: 0, y: 12 }),
  image('imgMark', { x: 8, y: 8 }),
  image('btnKick', { source: pictures.close, width: 40, height: 40, right: 6, top: 6, touchEnabled: true }),
  label('lbName', { look: 'number', ...centered, y: 112, maxWidth: 196 }),
  label('lbLevel', { look: 'note', ...centered, y: 138 }),
  label('lbPower', { look: 'note', ...centered, y: 164 }),
);

/** One of the player's team. Its leader may send the others away. */
export class TeamMemberItem extends skinned(ItemRenderer<OwnMember>, TeamMemberItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnKick, this._kick);
  }

  protected override dataChanged(): void {
    const { model, member } = this.data;
    const { dbid, name = '', level = 0, power = 0, sex = 0, avatarid, serverid } = member;
    const leads = dbid === model.mTeamInfo.leaderid;
    this.imgMark.source = model.isShowIcon ? turns[leads ? 0 : this.itemIndex] : leads ? 'ui_fuben_kfzd_dui' : '';
    this.btnKick.visible = model.mTeamInfo.IsMyTeam() && dbid !== GG.actorModel.actorID;
    this.head.SetHeadInfo(sex, avatarid);
    this.lbName.text = name;
    this.lbLevel.text = serverid ? `${serverid}服` : `${level}级`;
    this.lbPower.textFlow = [{ text: '战力 ' }, { text: shorten(power), style: { color: powerColor } }];
  }

  private _kick(): void {
    const { model, member } = this.data;
    model.SendKick(model.mTeamInfo.level, member.dbid ?? 0);
  }
}

const shorten = (power: number): string => (power < 10_000 ? String(power) : `${Math.floor(power / 10_000)}万`);

/*
 * Draws one member of a team with head, name, level and power, marks the leader and offers a
 * button to send the member away. A row gets the team's model together with the member, so the
 * same row serves the guild mine and the team across servers. The rights are worked out anew
 * whenever the data changes.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { TeamMember } from '../../../pvp/team/MyTeamInfo';
import type { TeamBaseModel } from '../../../pvp/team/TeamBaseModel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';

export interface TeamRole {
  model: TeamBaseModel;
  member: TeamMember;
}

/** These teams know one level only. */
export const onlyLevel = 1;
const line = { wordWrap: false } as const;

const GangMineTeamRoleItemSkin = skin(
  'GangMineTeamRoleItemSkin',
  { width: 556, height: 104 },
  image({ source: pictures.row, ...whole }),
  image('head', { x: 14, verticalCenter: 0, width: 80, height: 80 }),
  image('teamImg', { source: 'ui_fuben_kfzd_dui', x: 4, y: 4 }),
  label('lbName', { look: 'heading', size: 22, x: 112, y: 16, maxWidth: 250, ...line }),
  label('lbLevel', { look: 'note', x: 112, y: 54, ...line }),
  label('lbPower', { look: 'note', x: 200, y: 54, ...line }),
  image('kickBtn', { source: pictures.close, width: 52, height: 52, right: 16, verticalCenter: 0, touchEnabled: true }),
);

/** A member of the player's team. Its leader may send the others away. */
export class GangMineTeamRoleItem extends skinned(ItemRenderer<TeamRole>, GangMineTeamRoleItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.kickBtn, () => {
      // Read at the click and not when the listener is added, so the kick goes to the member whom
      // the row shows at that moment.
      const { model, member } = this.data;
      model.SendKick(onlyLevel, member.dbid ?? 0);
    });
  }

  protected override dataChanged(): void {
    const { model, member } = this.data;
    // Fields that are absent from the member fall back to these values, so the labels never read
    // undefined.
    const { dbid, name = '', job = 1, sex = 0, power = 0, level = 0 } = member;
    const { mTeamInfo: team } = model;
    this.head.source = ResDataPath.GetHeadImgName(job, sex);
    this.lbName.text = name;
    this.lbPower.text = `战力：${power}`;
    this.lbLevel.text = `Lv.${level}`;
    this.teamImg.visible = dbid === team.leaderid;
    // The leader sees the button on every row but his own; the others see it nowhere.
    this.kickBtn.visible = team.IsMyTeam() && dbid !== GG.actorModel.actorID;
  }
}

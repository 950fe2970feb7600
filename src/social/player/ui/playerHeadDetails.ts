import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const line = { wordWrap: false } as const;
const caption = (text: string) => label({ text, look: 'note', wordWrap: false });
const digit = { width: 24, height: 32 } as const;
const card = { width: 54, height: 54 } as const;
const none = '暂无';

const PlayerHeadDetailsSkin = skin(
  'PlayerHeadDetailsSkin',
  { width: 580, height: 240 },
  image({ source: pictures.panel, ...whole }),
  image('face', { x: 24, y: 20, width: 132, height: 132 }),
  row(
    { x: 24, y: 166, gap: 2, align: 'center' },
    label({ text: 'VIP', look: 'number', ...line }),
    image('viptxt0', digit),
    image('viptxt1', digit),
  ),
  row(
    { x: 440, y: 20, gap: 12 },
    image('Month', { source: 'ui_fl_yk', ...card }),
    image('Week', { source: 'ui_fl_zsk', ...card }),
  ),
  column(
    { x: 184, y: 22, gap: 13 },
    label('nametxt', { look: 'heading', maxWidth: 240, ...line }),
    row({ gap: 10 }, caption('战力'), label('totalPower', { textColor: 0xffd84a, ...line })),
    row({ gap: 10 }, caption('联盟'), label('uniontxt', { maxWidth: 300, ...line })),
    row({ gap: 10 }, caption('官职'), label('official', { maxWidth: 300, ...line })),
    row({ gap: 10 }, caption('段位'), label('paragraph', line)),
  ),
);

/** Who the player is. */
export class playerHeadDetails extends skinned(Component, PlayerHeadDetailsSkin) {
  setView(): void {
    const { name, guildName, vipLv, power } = GG.actorModel;
    const { job = 0, sex = 0 } = GG.SubRoles.GetRoleData() ?? {};
    this.totalPower.text = power;
    this.face.source = ResDataPath.GetHeadImgName(job, sex);
    const [first = '0', second] = String(vipLv);
    this.viptxt0.source = `ui_jsxq_${first}`;
    UIHelper.SetVisible(this.viptxt1, second !== undefined);
    if (second) this.viptxt1.source = `ui_jsxq_${second}`;
    const { IsMonth, IsLifelong } = GG.FuliModel.FuliData;
    UIHelper.SetGrayFilter(this.Month, !IsMonth);
    UIHelper.SetGrayFilter(this.Week, !IsLifelong);
    this.nametxt.text = name;
    this.uniontxt.text = guildName || none;
    // The table's `name` is that of a picture.
    this.official.text = GG.Config.officialProConfig[GG.UserPosition.lv || -1]?.gzname || none;
    this.paragraph.text = none;
  }
}

export const playerHead = part(playerHeadDetails);

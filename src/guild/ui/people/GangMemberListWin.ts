import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { panel } from '../../../ui/widgets/small/panel';
import { orderMembers } from '../../memberOrder';
import { askMember } from '../GuildPopup';
import { PageWindow, pageTop, pageWindowSkin } from '../PageWindow';
import { GangMemberItem } from './GangMemberItem';

const header = { skinName: 'BlueButtonSkin', y: pageTop - 4, height: 58, minWidth: 120 } as const;

const GangMemberListSkin = pageWindowSkin(
  'GangMemberListSkin',
  '联盟成员',
  panel({ x: 12, y: pageTop + 58, width: 696, height: 836 }),
  label('lbCount', { look: 'heading', x: 32, y: pageTop + 12, wordWrap: false }),
  button('btnContribute', { label: '贡献', x: 314, ...header }),
  button('btnPower', { label: '战力', x: 444, ...header }),
  scroller({ x: 24, y: pageTop + 70, width: 672, height: 812 }, list('list', { itemRenderer: GangMemberItem, gap: 6 })),
  button('btnExit', { label: '退出联盟', skinName: 'RedButtonSkin', horizontalCenter: 0, y: 986, width: 200 }),
);

/** The members of the player's guild. */
export class GangMemberListWin extends skinned(PageWindow, GangMemberListSkin) {
  static override NAME = '成员';

  private _order: 'mPower' | 'mContribute' = 'mPower';

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
    this.AddClick(this.btnPower, () => this._sort('mPower'));
    this.AddClick(this.btnContribute, () => this._sort('mContribute'));
    this.AddClick(this.btnExit, () => askMember('是否要退出联盟？', () => GG.GangModel.SendExit()));
    GG.GangModel.SendGetMemberList();
    this._sort('mPower');
  }

  private _sort(by: 'mPower' | 'mContribute'): void {
    this._order = by;
    this.follow(this._show);
  }

  private _show(): void {
    const members = orderMembers(GG.GangModel.memberList, this._order);
    this.list.dataProvider = members;
    const online = members.filter(({ mLogoutTime }) => mLogoutTime === 0).length;
    this.lbCount.text = `在线：${online}/${members.length}`;
  }
}

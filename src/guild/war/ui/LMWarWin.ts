import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { GuildWindow } from '../../ui/GuildWindow';
import { LMWarClose } from './LMWarClose';
import { LMWarOpen } from './LMWarOpen';

/** Whether the player's guild is at war. */
const isAtWar = (): boolean => GG.GuildWarModel.IsGuildWarOpen() && GG.GuildWarModel.CheckCanJoinWar();

/** The guild's war: its battlefield while there is one, else when the next begins. */
export class LMWarWin extends GuildWindow {
  static override NAME = '联盟战';
  static override OPENID = DeblockingType.TYPE_2016;
  static GET_TAB_DATAS = (window?: LMWarWin) => {
    const isOpen = window !== undefined && isAtWar();
    return [CreateTabViewData(LMWarOpen, undefined, !isOpen), CreateTabViewData(LMWarClose, undefined, isOpen)];
  };

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GUILDWAR_STATUS_UPDATE, this._turn);
  }

  /** The war has begun or ended. */
  private _turn(): void {
    const [battlefield, announcement] = [0, 1];
    const isOpen = isAtWar();
    this.commonWindowBg.updateTabShowState(isOpen ? battlefield : announcement, false);
    this.commonWindowBg.updateTabShowState(isOpen ? announcement : battlefield, true);
  }
}

import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const column = { verticalCenter: 0, wordWrap: false } as const;

const WorldBossPvPItemSkin = skin(
  'WorldBossPvPItemSkin',
  { width: 560, height: 70 },
  image('Bg', { source: pictures.row, ...whole }),
  label('Name', { left: 18, maxWidth: 260, ...column }),
  image({ source: 'ui_sjsl_baoxiang', left: 290, width: 48, height: 48, verticalCenter: 0 }),
  label('MyBoxNum', { look: 'heading', left: 344, ...column }),
  button('Fight', { label: '挑战', right: 12, width: 130, height: 56, verticalCenter: 0 }),
);

/** Whoever holds boxes is a player, or a guild, which cannot be fought. */
export type BoxHolder = Sproto['world_boss_boxes'];

/** Somebody who holds boxes, and the way to take one from him. */
export class PvPItems extends skinned(ItemRenderer<BoxHolder>, WorldBossPvPItemSkin) {
  protected override dataChanged(): void {
    const { name, guildname = '', boxNum = 0 } = this.data;
    const { actorModel } = GG;
    this.Bg.visible = this.itemIndex % 2 === 0;
    this.MyBoxNum.text = `X${boxNum}`;
    this.Name.text = `${this.itemIndex + 1}.${name || guildname}`;
    const isFriend = guildname !== '' && guildname === actorModel.guildName;
    this.Fight.visible = Boolean(name) && name !== actorModel.name && !isFriend;
    this.showProtection();
  }

  showProtection(): void {
    UIHelper.SetGrayFilter(this.Fight, this._protectedFor > 0);
  }

  protected override addEvents(): void {
    this.AddClick(this.Fight, this._challenge);
  }

  /** Seconds. */
  private get _protectedFor(): number {
    const { protecttime = 0 } = GG.Config.GlobalBossConfig ?? {};
    return (this.data.protectTime ?? 0) + protecttime - GameServer.serverTime;
  }

  private _challenge(): void {
    const left = this._protectedFor;
    if (left > 0) {
      GG.UserTips.InfoTip(`保护中${left}秒后可挑战该玩家`);
      return;
    }
    const { boxlimit = Infinity } = GG.Config.GlobalBossConfig ?? {};
    if (GG.BossModel.ownBoxes >= boxlimit) GG.UserTips.InfoTip('宝箱已达上限，本次挑战不会获得宝箱');
    GG.BoPvPModel.Challenge(this.data.dbid ?? 0, this.itemIndex);
    GG.ViewManager.close('WorldBoPvPPanel');
  }
}

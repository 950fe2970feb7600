import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { GG } from '../../../core/registry/GG';
import { checkBox } from '../../../engine/ui/CheckBox';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';

const line = { verticalCenter: 0, wordWrap: false } as const;
const [off, on] = [0, 1];

const PublicBossTipRenderSkin = skin(
  'PublicBossTipRenderSkin',
  { width: 500, height: 72 },
  image({ source: pictures.row, ...whole }),
  label('lbLevel', { look: 'number', x: 20, ...line }),
  label('lbName', { look: 'heading', x: 110, ...line }),
  checkBox('box', { right: 16, verticalCenter: 0 }),
  label('lbLocked', { look: 'note', right: 20, ...line }),
);

/** Whether the player wants to hear of a boss when he is back. The data is the boss's number. */
export class PublicBossTipRender extends skinned(ItemRenderer<number>, PublicBossTipRenderSkin) {
  protected override addEvents(): void {
    this.AddChange(this.box, () => GG.BossModel.sendAttenBoss(this.data, this.box.selected ? on : off));
  }

  protected override dataChanged(): void {
    const { bossid = 0, level = 0 } = GG.Config.PublicBossConfig[this.data] ?? {};
    const monster = MonsterDataManager.ins().GetMonInfo(bossid);
    const isOpen = GG.actorModel.level >= level;
    this.lbLevel.text = `${monster?.level ?? level}级`;
    this.lbName.text = monster?.name ?? '';
    this.box.visible = isOpen;
    this.box.selected = GG.BossModel.publicBossMap.get(this.data) === on;
    this.lbLocked.visible = !isOpen;
    this.lbLocked.text = `${monster?.level ?? level}级可挑战`;
  }
}

const PublicBossTipSkin = popupSkin(
  'PublicBossTipSkin',
  { title: '首领提醒', width: 564 },
  label({ text: '勾选的首领复活时将会提醒', look: 'note' }),
  scroller({ width: 500, height: 560 }, list('list', { itemRenderer: PublicBossTipRender, gap: 6 })),
);

/** The bosses of which the player can hear, and the next one. */
function remindable(): number[] {
  const { publicBossMap } = GG.BossModel;
  const levelOf = (id: number) => GG.Config.PublicBossConfig[id]?.level ?? Infinity;
  let last = 0;
  while (last < publicBossMap.length && levelOf(last + 1) <= GG.actorModel.level) last++;
  const hasNext = last > 0 && GG.Config.PublicBossConfig[last + 1] !== undefined;
  return Array.from({ length: last + (hasNext ? 1 : 0) }, (_, index) => index + 1);
}

export class PublicBossTipPanel extends skinned(PopupView, PublicBossTipSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.follow(this._show);
  }

  private _show(): void {
    this.list.dataProvider = remindable();
  }
}

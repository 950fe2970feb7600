import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TimerManager } from '../../../core/timer/TimerManager';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import { popupSkin } from '../../../ui/framework/PopupView';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { WornPiecePopup } from './WornPiecePopup';

/** From one camp to the next, and how far the frame stands out around them. */
const [step, edge] = [100, 11];
const camps = [1, 2, 3, 4];

const spot = (camp: number) =>
  group(
    { x: step * (camp - 1), width: 78, height: 120 },
    image({ source: GeneralConst.HEAD_CAMP_ICON[camp], width: 78, height: 78 }),
    label({ text: GeneralConst.COUNTRY_NAME[camp], look: 'note', horizontalCenter: 0, y: 88 }),
  );

const GeneralEquipRecastSkin = popupSkin(
  'GeneralEquipRecastSkin',
  { title: '重铸' },
  itemIcon('icon'),
  label({ text: '重铸后，装备将归属其他阵营', look: 'note' }),
  group(
    { width: 378, height: 120 },
    ...camps.map(spot),
    image('imgChoose', { source: 'ui_tyzy_xuanzhong', y: -edge, width: 78 + 2 * edge, height: 78 + 2 * edge }),
  ),
  consumeTwoLabel('cost'),
  button('btnRecast', { label: '重铸', width: 220, height: 70 }),
);

/** Each tick the frame goes on to the next camp; after so many rounds it stops on the new one. */
const tick = 200;
const rounds = 3;

/** Draws another camp for a piece. */
export class GeneralEquipRecastPanel extends skinned(WornPiecePopup, GeneralEquipRecastSkin) {
  /** Ticks since the camp was drawn; nothing while the frame rests. */
  private _ticks: number | undefined;

  override OnOpen(position?: number, slot?: number): void {
    this._ticks = undefined;
    super.OnOpen(position, slot);
    this.observe(MessageDef.HERO_EQUIP_UPDATE, this._run);
    this.AddClick(this.btnRecast, this._recast);
  }

  private get _camp(): number {
    return this.piece.item?.attrs?.zhenying ?? 0;
  }

  /** The new camp is a secret until the frame has reached it. */
  protected override showPiece(): void {
    this.cost.Set2(GG.Config.workoutBaseConfig?.zhenyingCost);
    if (this._ticks !== undefined) return;
    super.showPiece();
    this._frame(this._camp);
  }

  /** The answer: the frame runs to the new camp. */
  private _run(): void {
    if (!camps.includes(this._camp)) return;
    this._ticks = 0;
    this.AddTimer(tick, 0, this._move);
  }

  private _move(): void {
    const ticks = (this._ticks ?? 0) + 1;
    this._ticks = ticks;
    this._frame(((ticks - 1) % camps.length) + 1);
    if (ticks < rounds * camps.length + this._camp) return;
    TimerManager.ins().remove(this._move, this);
    this._ticks = undefined;
    this.follow(this.showPiece);
  }

  private _frame(camp: number): void {
    this.imgChoose.visible = camp > 0;
    this.imgChoose.x = step * (camp - 1) - edge;
  }

  private _recast(): void {
    if (this._ticks !== undefined) GG.UserTips.InfoTip('行动未结束!');
    else if (Checker.Datas(GG.Config.workoutBaseConfig?.zhenyingCost, true, true)) {
      GG.HeroEquipModel.SendEquipRecast(this.position, this.slot);
    }
  }
}

import { MessageDef } from '../../../../core/events/MessageDef';
import { MathUtils } from '../../../../core/helpers/MathUtils';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { Ease, Tween } from '../../../../engine/time/tween';
import { group } from '../../../../engine/ui/Group';
import { skin, skinned } from '../../../../engine/ui/skin';
import type { Sproto } from '../../../../net/schema';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { BriberyItem, packetSize } from './BriberyItem';
import '../tables';

const width = 720;
/** Height at which they land. */
const ground = 1131;

const through = { touchEnabled: false, touchThrough: true } as const;
const briberyBaseSkin = skin(
  'briberyBaseSkin',
  through,
  group('packets', { ...through, width, top: 0, bottom: 0, horizontalCenter: 0 }),
);

const anywhere = () => MathUtils.limitInteger(0, width - packetSize.width);

/** Red packets for everybody fall here. It always stays open, and lets touches through to the game. */
export class BriberyBasePanel extends skinned(BaseEuiView, briberyBaseSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  override readonly isOverlay = true;

  private readonly _ends = new Map<number, number>();
  /** Packets whose content the server has sent. */
  private readonly _opened = new Set<number>();

  override OnOpen(): void {
    this.observe(MessageDef.FULI_GET_HAVEBRIBERY, this._dropAll);
    this.observe(MessageDef.FULI_GET_RECEIVEBRIBERY, this._tell);
    this._dropAll();
  }

  override OnClose(): void {
    for (const packet of this._falling) packet.leave();
  }

  private get _falling(): BriberyItem[] {
    return [...this.packets.children] as BriberyItem[];
  }

  private _dropAll(): void {
    for (const packet of GG.FuliModel.FuliData.briberyArr.splice(0)) this._drop(packet);
  }

  private _drop({ id = 0, endtime = 0 }: Sproto['sc_welfare_bonus_add_request']): void {
    this._ends.set(id, endtime);
    const packet = this.packets.addChild(new BriberyItem(id, this._ends));
    packet.x = anywhere();
    packet.y = -packetSize.height;
    const fall = 1000 * (GG.Config.BonusBaseConfig?.falltime ?? 0);
    const rest = 1000 * (endtime - GameServer.serverTime) - fall;
    Tween.get(packet)
      .to({ x: anywhere(), y: ground }, fall, Ease.sineOut)
      .wait(Math.max(0, rest))
      .call(packet.leave, packet);
  }

  private _tell({ id, data }: { id: number; data?: Sproto['cs_welfare_bonus_open_response'] }): void {
    const isWon = Boolean(data?.ret && data.bybNum);
    if (isWon) GG.ViewManager.open('BriberyOpenPanel', data);
    // After a double tap the second refusal is not shown.
    else if (!this._opened.has(id)) GG.UserTips.showTips('红包已被抢光');
    this._opened.add(id);
    for (const packet of this._falling) if (packet.id === id) packet.leave();
  }
}

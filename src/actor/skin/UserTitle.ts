import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { TitleRow } from '../tables';
import '../schema';

/** Rows below it are none of the titles. */
const firstTitle = 1000;

/** The titles that the player holds and shows. */
export class UserTitle extends BaseSystem {
  private _worn = 0;
  private _owned: readonly Sproto['title_data'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_effect_title_update, this.doWaveData);
  }

  /** All titles, by their ids. */
  GetSkinConfig(): TitleRow[] {
    const rows = Object.entries(GG.Config.TitleConf).flatMap(([id, row]) =>
      row && Number(id) >= firstTitle ? row : [],
    );
    return rows.sort((a, b) => a.skinid - b.skinid);
  }

  HasDress(title: number): boolean {
    return this._owned.some(({ titleid }) => titleid === title);
  }

  /** Whether the player has at least one of what activates a title. */
  HasItem({ itemid }: TitleRow): boolean {
    return Boolean(itemid && GG.UserBag.GetCount(itemid.id));
  }

  /** 0 for none. */
  getWearId(): number {
    return this._worn;
  }

  getOwnList(): readonly Sproto['title_data'][] {
    return this._owned;
  }

  GetActiveDressCount(): number {
    return this._owned.length;
  }

  /** What the titles add to one growth system, in ten-thousandths by attribute; nothing if they add nothing. */
  HasValue(system: number): Record<number, Attribute> | undefined {
    const sums: Record<number, Attribute> = {};
    for (const { titleid = 0 } of this._owned) {
      const row = GG.Config.TitleConf[titleid];
      if (row?.persanttype !== system) continue;
      for (const { type, value } of row.attrpowerpersant ?? []) {
        sums[type] = { type, value: (sums[type]?.value ?? 0) + value };
      }
    }
    return Object.keys(sums).length ? sums : undefined;
  }

  SendActiveDress(id: number): void {
    if (id === this._worn) this.changDress(id);
    else this.Rpc(C2sProtocol.cs_effect_title_activate, { id });
    // Makes windows reset their controls: only the server's answer changes the title.
    GG.MessageCenter.dispatch(MessageDef.ROLE_TITLE_UPDATE);
  }

  /** 0 takes the title off. */
  changDress(id: number): void {
    this.Rpc(C2sProtocol.cs_effect_title_change, { id });
  }

  protected doWaveData({ wearid = 0, ownlist = [] }: Sproto['sc_effect_title_update_request']): void {
    const before = this._worn;
    this._worn = wearid;
    this._owned = ownlist;
    GG.MessageCenter.dispatch(MessageDef.ROLE_TITLE_UPDATE);
    if (wearid !== before) GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }

  protected override Init(): void {
    for (const { itemid } of this.GetSkinConfig()) {
      if (itemid) GG.UserBag.AddListenerItem(itemid.id, MessageDef.ITEM_TITLE);
    }
  }
}

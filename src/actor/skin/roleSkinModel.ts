/*
 * Keeps which fashion the player wears and which fashions he owns at which star, as the server
 * tells it. Requests such as `activeSkin` and `wearSkin` send an id and leave this state alone.
 * The message handlers store the answer first and dispatch afterwards, so a listener that asks
 * again gets the new state. Ownership, stars and attributes live in one `GrowthSkins`, which
 * answers most questions; the worn id is kept beside it.
 */
import { findBody } from '../../battle/records/AvatarInfo';
import { rowsOf, type Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GrowthSkins } from '../../shared/growth/GrowthSkins';
import type { FashionSkinRow } from '../tables';
import '../schema';

/** The fashions of the player's figure. */
export class roleSkinModel extends BaseSystem {
  private _worn = 0;
  /**
   * Given as a function because the rows depend on the player's sex, which is not fixed here at
   * construction.
   */
  readonly skins = new GrowthSkins(() => ({
    rows: fashionsOf(GG.actorModel.sex),
    stars: GG.Config.FashionSkinprogressConfig,
  }));

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_effect_skin_init, this.InitSkinData);
    this.RegNetMsgs(S2cProtocol.sc_effect_skin_update, this.UpdateSkinData);
    this.RegNetMsgs(S2cProtocol.sc_effect_skin_wear, this.UpdateSkinWear);
  }

  /** The fashion that the player wears; 0 for none. */
  get currentSkinId(): number {
    return this._worn;
  }

  activeSkin(id: number): void {
    this.Rpc(C2sProtocol.cs_effect_skin_activate, { id });
  }

  /** 0 takes the fashion off. */
  wearSkin(id: number): void {
    this.Rpc(C2sProtocol.cs_effect_skin_change, { id });
  }

  sendUpStar(id: number): void {
    this.Rpc(C2sProtocol.cs_effect_skin_upstar, { id });
  }

  /** At its present star, unless another is given. */
  getSkinAttr(fashion: number, star?: number): Attribute[] {
    return this.skins.attributesOf(fashion, star);
  }

  /** The avatar of a player. Only a `ride` shows the fashion. */
  getRoleSkinName(sex = GG.actorModel.sex, fashion = 0, ride = 0): number | undefined {
    return findBody(sex, fashion, ride);
  }

  CheckIsSkinAct(fashion: number): boolean {
    return this.skins.isOwned(fashion);
  }

  GetSkinStarLv(fashion: number): number {
    return this.skins.starOf(fashion);
  }

  CheckSkinStarIsMax(fashion: number): boolean {
    return this.skins.isAtTop(fashion);
  }

  CheckIsCanAct(fashion: number): boolean {
    return this.skins.canActivate(fashion);
  }

  CheckIsCanUpStar(fashion: number): boolean {
    return this.skins.canRise(fashion);
  }

  /** Whether the player can do something for a fashion now. */
  ghSkinRed(fashion: number): boolean {
    return this.skins.isWaiting(fashion);
  }

  ghAllSkinRed(): boolean {
    // Goes by the ids of the whole table, so fashions without a row for the player's sex are asked
    // about too.
    return Object.keys(GG.Config.FashionSkinConfig).some((fashion) => this.ghSkinRed(Number(fashion)));
  }

  protected override Init(): void {
    // The table has two levels, fashions and then their rows, and both are flattened. Items are
    // listened for whatever the sex, and from each row only the first one.
    for (const { itemid } of rowsOf(GG.Config.FashionSkinConfig).flatMap(rowsOf)) {
      if (itemid?.[0]) GG.UserBag.AddListenerItem(itemid[0].id, MessageDef.UPDATE_ITEM_ROLE_SKIN);
    }
  }

  /**
   * Replaces the state instead of merging into it: without a `wearid` in the message, nothing is
   * worn afterwards.
   */
  protected InitSkinData({ skinData, wearid = 0 }: Sproto['sc_effect_skin_init_request']): void {
    this.skins.reset(skinData);
    this._worn = wearid;
    GG.MessageCenter.dispatch(MessageDef.ROLE_SKIN_UPDATE_NEW);
  }

  protected UpdateSkinData({ skin }: Sproto['sc_effect_skin_update_request']): void {
    if (!skin) return;
    // The star is stored before either event goes out. `add` tells whether the fashion is new:
    // activation at star 0 gives both events, a later star 1 only the second.
    this.skins.setStar(skin);
    if (this.skins.add(skin.skinId ?? 0)) GG.MessageCenter.dispatch(MessageDef.ROLE_SKIN_ACTIVR);
    GG.MessageCenter.dispatch(MessageDef.ROLE_SKIN_UPSTAR);
  }

  protected UpdateSkinWear({ wearid = 0 }: Sproto['sc_effect_skin_wear_request']): void {
    // Compares with the old id, so this must come before the assignment. Ids 1, 1 and 0 in turn
    // give two messages, as the repeat is silent.
    if (wearid <= 0) GG.UserTips.InfoTip2('成功卸下时装');
    else if (wearid !== this._worn) GG.UserTips.InfoTip2('成功穿戴时装');
    this._worn = Math.max(0, wearid);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_PLAYER_AVATAR_CHANGE);
  }
}

/** The rows of the fashions that there are for a sex, by their ids. */
export function fashionsOf(sex: number): Table<FashionSkinRow> {
  const found: Table<FashionSkinRow> = {};
  for (const [id, rows] of Object.entries(GG.Config.FashionSkinConfig)) {
    // Goes by the row's own `sex`, not by its key, since a fashion for sex 1 alone may stand under
    // key 0. A fashion without a matching row is left out.
    const row = rowsOf(rows).find((one) => one.sex === sex);
    if (row) found[id] = row;
  }
  return found;
}

import { ItemConfig } from '../../config/ItemConfig';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { GrowthLevels } from '../growth_window/GrowthLevels';
import { GrowthSkins } from '../growth_window/GrowthSkins';
import { inOrder, SteedModel } from '../growth_window/SteedModel';

/** The player's battle formation. */
export class NewZhenFaModel extends SteedModel {
  readonly skins = new GrowthSkins(() => ({
    rows: GG.Config.ArrayBasicsConfig,
    stars: GG.Config.ArrayLevelConfig,
  }));
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.ArrayLvproConfig,
    skills: GG.Config.ArraySkillConfig,
    base: inOrder(GG.Config.ArrayBaseConfig),
    pieces: ItemType.ZHENFA_EQUIP,
  }));
  protected readonly events = {
    init: MessageDef.NEWFA_MODEL_INIT,
    activated: MessageDef.NEWZHENFA_ACTIVE,
    worn: MessageDef.NEWZHENFA_RIDECHANGE,
    star: MessageDef.NEWZHENFA_SKINUPSTAR,
  };

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_zhenfa_init_data, this.takeAll);
    this.regNetMsg(S2cProtocol.sc_zhenfa_activeskin, this.takeActivated);
    this.regNetMsg(S2cProtocol.sc_zhenfa_adornskin, this.takeWorn);
    this.regNetMsg(S2cProtocol.sc_zhenfa_skin_update, this.takeStar);
  }

  SendSkinActive(skinId: number): void {
    this.Rpc(C2sProtocol.cs_zhenfa_activeskin, { skinId });
  }

  SendHorseRide(skinId: number): void {
    this.Rpc(C2sProtocol.cs_zhenfa_adornskin, { skinId });
  }

  SendRideSkinUpStar(skinId: number): void {
    this.Rpc(C2sProtocol.cs_zhenfa_skin_upstar, { skinId });
  }

  /** What a piece of its equipment is worth; other kinds of items are worth nothing to it. */
  GetAttrsScore(kind: ItemType, itemId: number, _star?: number): number {
    return kind === ItemType.ZHENFA_EQUIP
      ? ItemConfig.CalcAttrScoreValue(GG.Config.ArrayConfig?.[itemId]?.heroattrs)
      : 0;
  }

  /** The clip that shows a formation in windows. */
  GetSkinEffName(formation: number): string {
    return GG.Config.ArrayBasicsConfig?.[formation]?.pid ?? '';
  }

  /** The clips below and above a player whose formation it is. */
  GetScenesEffName(formation: number): readonly string[] {
    return GG.Config.ArrayBasicsConfig?.[formation]?.scene ?? [];
  }

  protected override Init(): void {
    for (const { activation } of rowsOf(GG.Config.ArrayBasicsConfig)) {
      const item = activation?.[0]?.id;
      if (item) GG.UserBag.AddListenerItem(item, MessageDef.NEWZHENFA_ITEM_SKIN);
    }
  }
}

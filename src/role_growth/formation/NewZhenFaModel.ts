import { ItemConfig } from '../../config/ItemConfig';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import { formationClips } from '../../scene/animation/adornments';
import { GrowthLevels } from '../../shared/growth/GrowthLevels';
import { GrowthSkins } from '../../shared/growth/GrowthSkins';
import { DANTYPE } from '../constants/DANTYPE';
import { inOrder, SteedModel } from '../growth_window/SteedModel';

/** The player's battle formation. */
export class NewZhenFaModel extends SteedModel {
  readonly skins = this.perSignIn(
    new GrowthSkins(() => ({
      rows: GG.Config.ArrayBasicsConfig,
      stars: GG.Config.ArrayLevelConfig,
    })),
  );
  readonly levels = new GrowthLevels(() => ({
    stages: GG.Config.ArrayLvproConfig,
    skills: GG.Config.ArraySkillConfig,
    base: inOrder(GG.Config.ArrayBaseConfig),
    pieces: ItemType.ZHENFA_EQUIP,
    chanceOf: ({ ridernumber = [] }) => ridernumber,
  }));
  protected readonly elixirType = DANTYPE.ZhenFa;
  protected readonly events = {
    init: MessageDef.NEWFA_MODEL_INIT,
    rose: MessageDef.NEWZHENFA_UPLEVEL,
    stepped: MessageDef.NEWZHENFA_UPLEVEL_UPDATE,
    skill: MessageDef.NEWZHENFASKILL_UP,
    piece: MessageDef.NEWZHENFAEQUIP_CHANGE,
    activated: MessageDef.NEWZHENFA_ACTIVE,
    worn: MessageDef.NEWZHENFA_RIDECHANGE,
    star: MessageDef.NEWZHENFA_SKINUPSTAR,
    changed: MessageDef.NEWZHENFADATA_UPDATE,
  } as const;

  constructor() {
    super('zhenfa');
    // The first stage needs no message from the server.
    this.levels.stage = 1;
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
    return formationClips(formation);
  }

  protected override Init(): void {
    for (const { activation } of rowsOf(GG.Config.ArrayBasicsConfig)) {
      const item = activation?.[0]?.id;
      if (item) GG.UserBag.AddListenerItem(item, MessageDef.NEWZHENFA_ITEM_SKIN);
    }
  }
}

import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { readSharedGeneral } from '../../general/sharedGeneral';
import type { Sproto } from '../../net/schema';
import { colorIn, QUALITY_COLOR } from '../../ui/widgets/item/itemColors';
import { showItemDetails } from '../../ui/widgets/item/itemDetails';
import { ChatHyperlinkType, ChatLinkType } from '../constants/ChatHyperlinkType';
import type { ChatInfoData } from './ChatInfoData';
import type { ChatTips } from './tables';

type Shown = Sproto['client_chat_param'];

/** Lines that tell of a guild, of a team against the demon generals, and of a battle that was lost. */
const [guildWants, guildWantsToo, demonTeam, lostBattle] = [9, 10, 15, 20];

/** Reads a number from a link, which may be forged. */
const idIn = (text: string | undefined): number => (/^\d{1,15}$/.test(text ?? '') ? Number(text) : 0);

/** What the links in the chat are called, and what they do: each kind one thing, with checked numbers. */
export class ChatHyperlinkAssistant {
  static readonly LINK_COLOR = '0x27a02a';

  static HandleClickByData(line: ChatInfoData, { target }: ChatTips): void {
    const { shareId, showInfo = [], player = [] } = line.share ?? {};
    if (player[0] && (shareId === guildWants || shareId === guildWantsToo)) joinGuild(player[0].guildid ?? 0);
    if (line.helpInfo) return;
    for (const shown of showInfo) {
      if (!shown.value) continue;
      if (shown.type === ChatHyperlinkType.PET && !showGeneral(shown)) return;
      if (shown.type === ChatHyperlinkType.BATTLE && shareId !== lostBattle && !joinTeam(shown, line)) return;
      if (shown.type === ChatHyperlinkType.EQUIP) GG.Chat.sendOtherActorEq(line.id, shown.valueEx ?? 0);
    }
    if (target) GG.ViewManager.Guide(target);
  }

  /** The name of a thing that is shown, and its colour as text. */
  static GetHyperlinkText(shown: Shown | undefined): [text: string, color: string] {
    if (!shown) return ['', ChatHyperlinkAssistant.LINK_COLOR];
    const { type, value = 0 } = shown;
    const row =
      type === ChatHyperlinkType.PET
        ? GG.Config.petBiographyConfig?.[value]
        : type === ChatHyperlinkType.EQUIP
          ? GG.GetItem(value)
          : undefined;
    return row ? [row.name ?? '', String(colorIn(QUALITY_COLOR, row.quality ?? 0))] : ['', ''];
  }

  /** Follows a link to an item that stands in a line's text. Answers whether it was one. */
  static ExtraLinkClick(link: string, { exinfo }: Pick<ChatInfoData, 'exinfo'>): boolean {
    const [kind, first, , third] = link.split(':');
    if (kind === 'itemId') {
      showItemDetails(idIn(first));
      return true;
    }
    if (kind !== 'linktype' || !exinfo.some(({ linktype }) => linktype === idIn(first))) return false;
    if (idIn(first) === ChatLinkType.Normal) showItemDetails(idIn(third));
    return idIn(first) === ChatLinkType.Normal || idIn(first) === ChatLinkType.DunShu;
  }
}

/** Owner of the listener that waits for the answer to an application. */
const applicant = {};

/**
 * Applies to a guild, and tells the player once the server has confirmed it. A second application would take it back.
 */
function joinGuild(id: number): void {
  const { GangModel, MessageCenter, UserTips } = GG;
  if (GangModel.HasGang()) UserTips.InfoTip('你已有联盟，不可申请');
  else if (GangModel.IsApplied(id)) UserTips.InfoTip('已申请加入');
  else if (id) {
    MessageCenter.removeAll(applicant);
    MessageCenter.addListener(
      MessageDef.GANG_UPDATE_APPLIED_LIST,
      () => {
        MessageCenter.removeAll(applicant);
        if (GangModel.IsApplied(id)) UserTips.InfoTip('已申请加入');
      },
      applicant,
    );
    GangModel.SendJoinGang(id, 0);
  }
}

/** Answers whether there was anything to show. */
function showGeneral({ strvalue }: Shown): boolean {
  if (!strvalue) return false;
  const general = readSharedGeneral(strvalue);
  if (!general) return false;
  GG.ViewManager.close('ChatPanel');
  GG.ViewManager.open('GeneralSharePanel', general);
  return true;
}

/** Answers whether the player may go there. */
function joinTeam({ value = 0, valueEx: kind = 0 }: Shown, { id, isOwn, share }: ChatInfoData): boolean {
  if (share?.shareId === demonTeam && !GG.TaoFaMJModel.selectCalled(value)) return false;
  if (kind && !isOwn) GG.CrossBattleTeamModel.SendJoin(value, id, kind);
  return true;
}

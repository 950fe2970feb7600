/*
 * Merges the arguments of the social events into EventArgs, so that the compiler can check them by
 * event. It holds types alone and adds nothing at run time.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';
import type { DetailsType } from './constants/DetailsType';
import type { MailData } from './mail/MailModel';
import type { History, NewMessage } from './player/DetailsData';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.CHAT_BANNER_UPDATE]: [banner: Sproto['sc_chat_banner_info_request']];
    [MessageDef.OPEN_MAIL]: [mail: MailData];
    /**
     * The second argument tells which shape the first has: initData comes with a History, newMsg
     * with a NewMessage.
     */
    [MessageDef.PLAYER_PREVITE_CHAT]:
      | [message: History, kind: DetailsType.initData]
      | [message: NewMessage, kind: DetailsType.newMsg];
    [MessageDef.PLAYER_PREVITE_CLOSE]: [next: History, kind: DetailsType];
    [MessageDef.PALYER_INFO]: [player: Sproto['sc_show_other_player_request']];
    [MessageDef.PALYER_HEROINFO]: [general: Sproto['sc_show_other_hero_request']];
    [MessageDef.PLAYER_CHANGE_NAME]: [reply: Sproto['sc_rename_result_request']];
    [MessageDef.PLAYER_COPY_NAME]: [name: string, isPhrase?: boolean];
  }
}

import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { ChatType } from '../constants/ChatType';
import { ChatDataBase } from './ChatDataBase';

type Record = Omit<Sproto['chat_data'], 'type' | 'str'>;

/** The guild's own notices among its lines. */
const guildNotice = 0;

/** A line that came from the server, with who says it. */
export class ChatInfoData extends ChatDataBase {
  /** Kind of a guild's line. */
  type2: number | undefined;
  id = 0;
  name = '';
  job = 0;
  sex = 0;
  vip = 0;
  /** What the line shows to everybody. */
  share: Sproto['share_date'] | undefined;
  serverid = 0;
  stage = 1;
  avatarid = 0;
  online = false;
  recharge = 0;
  helpInfo: Sproto['chat_help'] | undefined;
  exinfo: readonly Sproto['chat_link'][] = [];

  static ofChat({ type, str = '', ...rest }: Sproto['chat_data']): ChatInfoData {
    return new ChatInfoData(type, str, rest);
  }

  static ofGuild({ type = guildNotice, playerid, content = '', ...rest }: Sproto['guild_chat']): ChatInfoData {
    const line = new ChatInfoData(ChatType.Guild, content, { id: playerid, ...rest });
    line.type2 = type;
    return line;
  }

  private constructor(
    override readonly type: ChatType | undefined,
    override readonly str: string,
    record: Record,
  ) {
    super();
    Object.assign(this, record);
  }

  get isOwn(): boolean {
    return this.id === GG.actorModel.actorID;
  }

  override IsTipType(): boolean {
    const { type, type2 } = this;
    return type === ChatType.Public || type === ChatType.System || (type === ChatType.Guild && type2 === guildNotice);
  }
}

import { ChatType } from '../constants/ChatType';

const flags: Readonly<Partial<Record<ChatType, string>>> = {
  [ChatType.Guild]: 'ui_zjm_lianmeng',
  [ChatType.Normal]: 'ui_zjm_shijie',
  [ChatType.NormalPublic]: 'ui_zjm_shijie',
  [ChatType.Kuafu]: '',
};

/** The mark of a line's channel; what nobody says in a channel is the system's. */
export const flagOf = (type: ChatType | undefined): string => flags[type ?? ChatType.System] ?? 'ui_zjm_xitong';

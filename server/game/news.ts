import type { Player } from './Player';

/** Whether this differs from what the player was told last; remembers it. */
type IsNews = (player: Player, state: unknown, topic?: number) => boolean;

/**
 * Keeps pushes from repeating what the client knows already. A feature with several independent states gives each a
 * topic.
 *
 *   const isNews = newsFilter();
 *   if (isNews(player, state)) player.push('sc_mail_state', state);
 */
export function newsFilter(): IsNews {
  const told = new WeakMap<Player, Map<number, string>>();
  return (player, state, topic = 0) => {
    const known = told.get(player) ?? new Map<number, string>();
    const text = JSON.stringify(state) ?? '';
    const isNew = known.get(topic) !== text;
    told.set(player, known.set(topic, text));
    return isNew;
  };
}

import type { Player } from './Player';

/** Answers whether the player has not heard this yet, and remembers it for him. */
type IsNews = (player: Player, state: unknown, topic?: number) => boolean;

/**
 * For what may change at any time, and is told only when it has. A feature that tells of several things, each by itself,
 * names its topic.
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

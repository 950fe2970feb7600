import type { FightAvatarViewBase } from './FightAvatarViewBase';

const numberAfter = (name: string, word: string): number => Number(name.slice(word.length));

/** What the marked frames of an animation mean, by how their names begin. */
export function passFrame(thing: FightAvatarViewBase, name: string): void {
  const action = thing.curActionInfo!;
  const key = name.toLowerCase();
  if (key.startsWith('trigger')) thing.ctl.dpc.dispatch('PlayerAttackCheck', name, thing);
  else if (key.startsWith('effect')) thing.ctl.dpc.dispatch('PlayerEffect', name, thing);
  else if (key.startsWith('tohit')) thing.updateToHitRang(action.findToHitRang(key));
  else if (key.startsWith('hit')) thing.updateHitRang(action.findHitRang(key));
  else if (key.startsWith('tostate')) {
    const entry = action.toStateEvents[numberAfter(key, 'tostate')];
    if (entry) thing.updateToFightState(entry.state, entry.time);
  } else if (key.startsWith('state')) {
    const entry = action.stateEvents[numberAfter(key, 'state')];
    if (entry) thing.updateFightState(entry.state, entry.time);
  }
}

/** A sound names one of the action's own lists. */
export function passSound(thing: FightAvatarViewBase, name: string): void {
  const key = name.toLowerCase();
  if (!key.includes('soundeft')) return;
  const sounds = thing.curActionInfo!.soundEft[Number(key.replace('soundeft', ''))];
  thing.ctl.dpc.dispatch('PlayerSoundEft', sounds, thing);
}

import type { MessageDef } from './MessageDef';

/**
 * What each event carries. A feature adds its own in its `events.ts`; an event that is not listed carries nothing.
 *
 *     declare module '../core/events/EventArgs' {
 *       interface EventArgs {
 *         [MessageDef.OPEN_MAIL]: [mail: MailData];
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface EventArgs {}

/** An event that carries nothing. */
export type PlainEvent = Exclude<MessageDef, keyof EventArgs>;

/** What the listeners of an event get. Of several events it is what any of them may carry. */
export type HeardArgs<Event extends MessageDef> = Event extends keyof EventArgs ? EventArgs[Event] : [];

/**
 * What is sent with an event. Of several events it must suit each of them: inferred from parameters, their types are
 * joined by `&`.
 */
export type SentArgs<Event extends MessageDef> = (
  Event extends unknown
    ? (args: HeardArgs<Event>) => void
    : never
) extends (args: infer Args extends unknown[]) => void
  ? [Args] extends [never]
    ? [theyDiffer: never]
    : Args
  : never;

// biome-ignore lint/suspicious/noExplicitAny: a method names the owner on which it is called
export type EventListener<Event extends MessageDef> = (this: any, ...args: HeardArgs<Event>) => unknown;

import { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';
import type { Component } from './Component';
import { hasSkin, registerSkin } from './skins';

/**
 * Skins: the parts of a window as typed data beside its class.
 *
 *   const MailSkin = skin('MailSkin', { width: 640, height: 900 },
 *     label('lbTitle', { text: '邮件', look: 'title' }),
 *     row({ gap: 8, bottom: 20, horizontalCenter: 0 }, button('btnGet', { label: '领取' })),
 *   ).withStates({ empty: { btnGet: { visible: false } } });
 *
 *   class MailWin extends skinned(BaseEuiView, MailSkin) {}   // has this.lbTitle and this.btnGet
 *
 * A part that the class uses and the skin lacks does not compile.
 */

// biome-ignore lint/suspicious/noExplicitAny: constructors of any shape
type Constructor<T = object> = abstract new (...args: any[]) => T;

/** Gives the key unless the member is readonly. */
type Writable<T, K extends keyof T> =
  (<X>() => X extends { [Q in K]: T[Q] } ? 1 : 2) extends <X>() => X extends { -readonly [Q in K]: T[Q] } ? 1 : 2
    ? K
    : never;

/** What can be set on a part: its own writable data. */
export type Props<T> = {
  [K in keyof T as T[K] extends (...args: never[]) => unknown ? never : Writable<T, K>]?: T[K];
};

type Join<U> = (U extends unknown ? (part: U) => void : never) extends (part: infer I) => void ? I : never;

/** The parts that a list of nodes gives to the class, by their ids. */
export type PartsOf<C extends readonly SkinNode[]> = C extends readonly []
  ? object
  : Join<NonNullable<C[number]['parts']>>;

/** Classes with a default skin set `takesSkin`: a skin given in the properties then replaces it from the start. */
interface PartClass<T extends DisplayObject = DisplayObject> {
  new (look?: AnySkin | string): T;
  readonly takesSkin?: boolean;
}

export interface SkinNode<P = unknown> {
  kind: PartClass;
  id: string;
  props: { skinName?: string | AnySkin } | undefined;
  children: readonly SkinNode[];
  /** Exists only for the compiler: the members that this node and all below it become. */
  readonly parts?: P;
}

export interface PartBuilder<T extends DisplayObject, P = Props<T>> {
  <const Id extends string, C extends SkinNode[]>(
    id: Id,
    props?: P,
    ...children: C
  ): SkinNode<{ [K in Id]: T } & PartsOf<C>>;
  <C extends SkinNode[]>(props?: P, ...children: C): SkinNode<PartsOf<C>>;
  // Parts that only hold others may leave the properties out.
  <const Id extends string, C extends [SkinNode, ...SkinNode[]]>(
    id: Id,
    ...children: C
  ): SkinNode<{ [K in Id]: T } & PartsOf<C>>;
  <C extends [SkinNode, ...SkinNode[]]>(...children: C): SkinNode<PartsOf<C>>;
}

const isNode = (value: unknown): boolean => typeof value === 'object' && value !== null && 'kind' in value;

/** Makes the function that puts parts of one class into skins. */
export function part<T extends DisplayObject, P = Props<T>>(
  kind: new () => T,
  prepare?: (props: P) => object,
): PartBuilder<T, P> {
  const build = (...rest: unknown[]): SkinNode => {
    const id = typeof rest[0] === 'string' ? (rest.shift() as string) : '';
    const props = isNode(rest[0]) ? undefined : (rest.shift() as P | undefined);
    const own = prepare ? prepare(props ?? ({} as P)) : (props as object | undefined);
    return { kind, id, props: own, children: rest as SkinNode[] };
  };
  return build as PartBuilder<T, P>;
}

type Members = Record<string, Record<string, unknown>>;
type States<P> = Record<string, { [K in keyof P]?: Props<P[K]> }>;

/** A value that a state replaced. */
export interface StateChange {
  part: Record<string, unknown>;
  key: string;
  before: unknown;
}

const noChanges: readonly StateChange[] = [];

// biome-ignore lint/suspicious/noExplicitAny: where the parts do not matter
export type AnySkin = Skin<any>;

export class Skin<P = object> {
  /** Exists only for the compiler. */
  declare readonly parts: P;
  private _states: Record<string, Members> = {};
  private _knownIds: readonly string[] | undefined;
  private _isChecked = false;

  constructor(
    readonly name: string,
    readonly props: object,
    readonly nodes: readonly SkinNode[],
  ) {
    registerSkin(this);
  }

  /** What changes in which state; everything else stays as the skin says. */
  withStates(states: States<P>): this {
    this._states = states as Record<string, Members>;
    return this;
  }

  hasState(name: string): boolean {
    return name in this._states;
  }

  /** Builds the parts into the component and answers the outermost ones. */
  applyTo(host: Component): DisplayObject[] {
    this._isChecked ||= this._checkNames(Object.getPrototypeOf(host));
    Object.assign(host, this.props);
    return this.nodes.map((node) => build(node, host, host));
  }

  /** Takes the parts away again. */
  takeFrom(host: Component, outermost: readonly DisplayObject[]): void {
    for (const part of outermost) part.removeFromParent();
    for (const id of this._ids) (host as unknown as Record<string, unknown>)[id] = undefined;
  }

  /** Throws if a class field has overwritten a part. */
  checkParts(host: Component): void {
    const lost = this._ids.find((id) => !(host as unknown as Record<string, unknown>)[id]);
    if (lost) throw new Error(`A class field hides the part "${lost}" of ${this.name}: write "declare" before it.`);
  }

  /** A part with the name of a property, such as "top", would overwrite that property. */
  private _checkNames(members: object): true {
    const taken = this._ids.find((id) => id in members);
    if (taken) throw new Error(`${this.name}: "${taken}" is a property of the class already; call the part otherwise.`);
    return true;
  }

  private get _ids(): readonly string[] {
    this._knownIds ??= idsOf(this.nodes);
    return this._knownIds;
  }

  /** Takes back what the last state changed and answers what the new one does. */
  switchState(host: Component, to: string, changes: readonly StateChange[]): readonly StateChange[] {
    for (let index = changes.length - 1; index >= 0; index--) {
      const { part, key, before } = changes[index];
      part[key] = before;
    }
    const state = this._states[to];
    if (!state) return noChanges;
    const next: StateChange[] = [];
    for (const id in state) {
      const part = (host as unknown as Members)[id];
      if (!part) continue;
      for (const [key, value] of Object.entries(state[id])) {
        next.push({ part, key, before: part[key] });
        part[key] = value;
      }
    }
    return next;
  }
}

const idsOf = (nodes: readonly SkinNode[]): string[] =>
  nodes.flatMap(({ id, children }) => (id ? [id, ...idsOf(children)] : idsOf(children)));

/** Parts are added before their own children, so that these find the host among their parents. */
function build({ kind, id, props, children }: SkinNode, host: Component, parent: Container): DisplayObject {
  const look = kind.takesSkin && props?.skinName;
  const object = look && hasSkin(look) ? new kind(look) : new kind();
  if (id) {
    object.name = id;
    (host as unknown as Record<string, unknown>)[id] = object;
  }
  if (props) Object.assign(object, props);
  parent.addChild(object);
  if (children.length && object instanceof Container) for (const child of children) build(child, host, object);
  return object;
}

/** Declares a skin. The properties go to the component that wears it. */
export function skin<C extends SkinNode[]>(name: string, props: Props<Component>, ...nodes: C): Skin<PartsOf<C>> {
  return new Skin<PartsOf<C>>(name, props, nodes);
}

type PartialClass = { takesSkin?: boolean };

/** A base class that wears a skin and has its parts as members. */
export function skinned<B extends Constructor<Component>, P>(
  base: B,
  look: Skin<P>,
  // biome-ignore lint/suspicious/noExplicitAny: constructors of any shape
): B & (new (...args: any[]) => InstanceType<B> & P) {
  abstract class Skinned extends base {
    /** The default skin, which can be read without creating an object. */
    static readonly ownSkin: AnySkin = look;

    // biome-ignore lint/suspicious/noExplicitAny: a mixin's constructor must take these
    constructor(...args: any[]) {
      super(...(args.length || !(base as PartialClass).takesSkin ? args : [look]));
      this.skinName = look;
    }
  }
  // biome-ignore lint/suspicious/noExplicitAny: constructors of any shape
  return Skinned as unknown as B & (new (...args: any[]) => InstanceType<B> & P);
}

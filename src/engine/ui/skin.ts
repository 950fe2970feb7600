import { Container } from '../display/Container';
import type { DisplayObject } from '../display/DisplayObject';
import type { Component } from './Component';
import { registerSkin } from './skins';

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

/** What can be set on a part: its own writable data. */
export type Props<T> = { [K in keyof T as T[K] extends (...args: never[]) => unknown ? never : K]?: T[K] };

type Join<U> = (U extends unknown ? (part: U) => void : never) extends (part: infer I) => void ? I : never;

/** The parts that a list of nodes gives to the class, by their ids. */
export type PartsOf<C extends readonly SkinNode[]> = C extends readonly []
  ? object
  : Join<NonNullable<C[number]['parts']>>;

export interface SkinNode<P = object> {
  kind: new () => DisplayObject;
  id: string;
  props: object | undefined;
  children: readonly SkinNode[];
  /** Only a type: the members that this node and all below it become. */
  readonly parts?: P;
}

export interface PartBuilder<T extends DisplayObject, P = Props<T>> {
  <const Id extends string, C extends SkinNode[]>(
    id: Id,
    props?: P,
    ...children: C
  ): SkinNode<{ [K in Id]: T } & PartsOf<C>>;
  <C extends SkinNode[]>(props?: P, ...children: C): SkinNode<PartsOf<C>>;
}

/** Makes the function that puts parts of one class into skins. */
export function part<T extends DisplayObject, P = Props<T>>(
  kind: new () => T,
  prepare?: (props: P) => object,
): PartBuilder<T, P> {
  const build = (first?: string | P, ...rest: unknown[]): SkinNode => {
    const id = typeof first === 'string' ? first : '';
    const props = (typeof first === 'string' ? rest.shift() : first) as P | undefined;
    return { kind, id, props: prepare ? prepare(props ?? ({} as P)) : (props as object), children: rest as SkinNode[] };
  };
  return build as PartBuilder<T, P>;
}

type States<P> = Record<string, { [K in keyof P]?: Props<P[K]> }>;
type Members = Record<string, Record<string, unknown>>;

// biome-ignore lint/suspicious/noExplicitAny: where the parts do not matter
export type AnySkin = Skin<any>;

export class Skin<P = object> {
  /** Only a type. */
  declare readonly parts: P;
  private _states: States<Record<string, object>> = {};
  private readonly _undo = new WeakMap<Component, (() => void)[]>();

  constructor(
    readonly name: string,
    readonly props: object,
    readonly nodes: readonly SkinNode[],
  ) {
    registerSkin(this);
  }

  /** What changes in which state; everything else stays as the skin says. */
  withStates(states: States<P>): this {
    this._states = states as States<Record<string, object>>;
    return this;
  }

  hasState(name: string): boolean {
    return name in this._states;
  }

  /** Builds the parts into the component and answers the outermost ones. */
  applyTo(host: Component): DisplayObject[] {
    Object.assign(host, this.props);
    return this.nodes.map((node) => build(node, host, host));
  }

  switchState(host: Component, _from: string, to: string): void {
    for (const undo of this._undo.get(host)?.reverse() ?? []) undo();
    const undo: (() => void)[] = [];
    for (const [id, props] of Object.entries(this._states[to] ?? {})) {
      const member = (host as unknown as Members)[id];
      if (!member) continue;
      for (const [key, value] of Object.entries(props ?? {})) {
        const before = member[key];
        member[key] = value;
        undo.push(() => (member[key] = before));
      }
    }
    this._undo.set(host, undo);
  }
}

/** Parts join the tree before their own children do, so that whoever looks upward from a part finds the host. */
function build(node: SkinNode, host: Component, parent: Container): DisplayObject {
  const object = new node.kind();
  if (node.id) {
    // A class field that declares a part again would wipe it: on a fixed property that throws.
    const isNew = !Object.hasOwn(host, node.id);
    if (isNew) Object.defineProperty(host, node.id, { value: object, writable: true, enumerable: true });
    else (host as unknown as Record<string, unknown>)[node.id] = object;
    object.name = node.id;
  }
  if (node.props) Object.assign(object, node.props);
  parent.addChild(object);
  if (object instanceof Container) for (const child of node.children) build(child, host, object);
  return object;
}

/** Declares a skin. The properties go to the component that wears it. */
export function skin<C extends SkinNode[]>(name: string, props: Props<Component>, ...nodes: C): Skin<PartsOf<C>> {
  return new Skin<PartsOf<C>>(name, props, nodes);
}

/** A base class that wears a skin and has its parts as members. */
export function skinned<B extends Constructor<Component>, P>(
  base: B,
  look: Skin<P>,
  // biome-ignore lint/suspicious/noExplicitAny: constructors of any shape
): B & (new (...args: any[]) => InstanceType<B> & P) {
  abstract class Skinned extends base {
    // biome-ignore lint/suspicious/noExplicitAny: a mixin's constructor must take these
    constructor(...args: any[]) {
      super(...args);
      this.skinName = look;
    }
  }
  // biome-ignore lint/suspicious/noExplicitAny: constructors of any shape
  return Skinned as unknown as B & (new (...args: any[]) => InstanceType<B> & P);
}

import { classNamed } from '../classes.ts';
import { Group } from '../display/Group.ts';
import type { Part } from '../display/Part.ts';
import { Log } from '../Log.ts';
import type { LayoutNode, PartsOf } from './node.ts';
import { skinNamed, type Theme } from './skins.ts';
import { worded } from './texts.ts';

type Values = Readonly<Record<string, unknown>>;

interface Stateful {
  readonly part: Part;
  readonly props: Values;
  readonly states: Readonly<Record<string, Values>>;
}

/** What parts have of which a layout says nothing. All else may be absent. */
const plain: Values = { visible: true, alpha: 1 };

/** What a layout says of a part, or of its state. */
const assign = (part: object, values: Values) => {
  for (const key in values) if (key !== 'states') (part as Record<string, unknown>)[key] = worded(values[key]);
};

/**
 * A group whose contents come from a layout. They are made when the component is first put into a group; each named part
 * is then a member of it.
 */
export class Component extends Group {
  /** The layout, or the name of one of the theme; absent for components that make their contents themselves. */
  skin: LayoutNode | keyof Theme | undefined;
  private made = false;
  private readonly stateful: Stateful[] = [];
  private state = '';

  override joined(): void {
    this.make();
  }

  /** Makes the contents now, if that has not happened. */
  make(): void {
    if (this.made) return;
    this.made = true;
    const skin = typeof this.skin === 'string' ? skinNamed(this.skin) : this.skin;
    if (skin) {
      // The size that the component itself wishes, or has between two anchors, counts more than that of its design.
      const { left, right, top, bottom } = this;
      const isWide = this.wishedWidth !== undefined || (left !== undefined && right !== undefined);
      const isHigh = this.wishedHeight !== undefined || (top !== undefined && bottom !== undefined);
      const own = { ...(isWide && { width: this.wishedWidth }), ...(isHigh && { height: this.wishedHeight }) };
      this.applyLayout(this, { ...skin.props, ...own });
      for (const child of skin.children ?? []) this.add(this.partOf(child));
    } else if (this.skin) Log.error(`The theme has no layout "${this.skin as string}"`);
    if (this.state !== '') this.applyState('', this.state);
    this.childrenCreated();
  }

  /** Called once, when all named parts exist. */
  protected childrenCreated(): void {}

  private applyLayout(part: Part, props: Values): void {
    assign(part, props);
    const states = props.states as Stateful['states'] | undefined;
    if (states) this.stateful.push({ part, props, states });
  }

  private partOf(node: LayoutNode): Part {
    const type = typeof node.kind === 'string' ? classNamed(node.kind) : node.kind;
    if (!type) throw new Error(`A layout asks for an unknown kind of part: ${node.kind as string}`);
    const part = new (type as new () => Part)();
    this.applyLayout(part, node.props);
    if (node.name !== undefined) {
      part.name = node.name;
      (this as unknown as Record<string, Part>)[node.name] = part;
    }
    for (const child of node.children ?? []) (part as Group).add(this.partOf(child));
    return part;
  }

  /** The look of the layout that is in force; '' is the plain one. */
  get currentState(): string {
    return this.state;
  }
  set currentState(name: string) {
    if (name === this.state) return;
    if (this.made) this.applyState(this.state, name);
    this.state = name;
  }

  private applyState(from: string, to: string): void {
    for (const { part, props, states } of this.stateful) {
      for (const key in states[from])
        (part as unknown as Record<string, unknown>)[key] = worded(props[key]) ?? plain[key];
      const values = states[to];
      if (values) assign(part, values);
    }
  }
}

/** The names of parts that a base has from a layout of its own: a richer layout may hold them too. */
type Inherited<Parts, Base> = {
  [Name in keyof Parts & keyof Base]: Base[Name] extends Part ? (Parts[Name] extends Base[Name] ? Name : never) : never;
}[keyof Parts & keyof Base];

/** A part that is named like another member of its screen would hide it: such a layout does not compile. */
export type NoClash<Parts, Base> = [keyof Parts & keyof Base] extends [Inherited<Parts, Base>] ? Parts : never;

// biome-ignore lint/suspicious/noExplicitAny: TypeScript asks for exactly this form of a mixin's constructor
type ComponentClass = abstract new (...args: any[]) => Component;
type PartsIn<Skin> = PartsOf<Skin extends keyof Theme ? Theme[Skin] : Skin>;

/** Gives a class the named parts of a layout as typed members: `class VipHead extends withSkin(Component, VipHeadSkin) {}`. */
export function withSkin<Base extends ComponentClass, Skin extends LayoutNode | keyof Theme>(base: Base, skin: Skin) {
  abstract class Skinned extends base {
    override skin = skin;
  }
  return Skinned as unknown as (new (
    ...args: ConstructorParameters<Base>
  ) => InstanceType<Base> & NoClash<PartsIn<Skin>, InstanceType<Base>>) &
    Pick<Base, keyof Base>;
}

import type { Flow, FlowRules } from '../display/flow.ts';
import { Group } from '../display/Group.ts';
import type { Part, Size } from '../display/Part.ts';

/**
 * A group whose children stand in a group of their own, `contents`, which can be moved as a whole. `flow`, `gap` and the
 * like are those of the contents.
 */
export class Holder<Contents extends Group> extends Group {
  readonly contents: Contents;

  constructor(contents: Contents) {
    super();
    this.contents = contents;
    super.add(contents);
  }

  override add<Child extends Part>(child: Child, index?: number): Child {
    return this.contents.add(child, index);
  }

  /** Puts a part over the contents, where it stays while they move. */
  protected addAbove<Child extends Part>(child: Child): Child {
    return super.add(child);
  }

  override remove(child: Part): void {
    if (child.parent === this) super.remove(child);
    else this.contents.remove(child);
  }

  override removeAll(): void {
    this.contents.removeAll();
  }

  override get flow(): Flow {
    return this.contents.flow;
  }
  override set flow(value: Flow) {
    this.contents.flow = value;
  }

  protected override setRule<Key extends keyof FlowRules>(key: Key, value: FlowRules[Key]): void {
    (this.contents as Partial<FlowRules>)[key] = value;
  }

  /** The contents are moved without end: that is no reason to arrange anything anew. */
  override childMoved(): void {}

  protected override measureContent(width: number | undefined, height: number | undefined): Size {
    const wish = this.contents.wished(width, height);
    return this.contents.sized(wish.width ?? width, wish.height ?? height);
  }
}

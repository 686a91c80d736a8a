import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';

/** True for a plain dot, a number or short text to stand in it. 0, '' and false: nothing waits, so there is no dot. */
export type Dot = boolean | number | string;

const size = 28;

/** The mark that something can be done or claimed. Without a place it sits on the upper right corner of its holder. */
export class RedDot extends Group {
  /** Made when the dot is first seen. Most never are. */
  private picture: Image | undefined;
  private count: Label | undefined;
  private shown: Dot = true;

  constructor() {
    super();
    this.right = -8;
    this.top = -8;
  }

  get value(): Dot {
    return this.shown;
  }
  set value(value: Dot) {
    this.shown = value;
    this.visible = Boolean(value);
    const text = typeof value === 'boolean' ? '' : String(value);
    if (text !== '') this.count ??= this.add(assign(new Label('', 'c x b'), { colour: '#ffffff' }));
    if (this.count) this.count.text = text;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    this.draw();
  }

  override setOnStage(onStage: boolean): void {
    super.setOnStage(onStage);
    this.draw();
  }

  private draw(): void {
    if (this.onStage && this.visible) this.picture ??= this.add(new Image('ui/dot'), 0);
  }

  protected override measureContent(): Size {
    return { width: size, height: size };
  }

  protected override arranged(width: number, height: number): void {
    this.picture?.arrange(0, 0, width, height);
    this.count?.arrange(0, 0, width, height);
  }
}

import { assign } from '#engine/assign.ts';
import { afterimage } from '#engine/display/Afterimage.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { LoginUtil } from '../LoginUtil.ts';
import { LoginUiLayout, type UiRule } from '../widgets/LoginUiLayout.ts';

/** A screen of the boot: as high as the stage, and a column in its middle as wide as dialogs are. */
export abstract class BootView extends Group {
  private cover: Fill | undefined;
  protected readonly layout = new LoginUiLayout();

  constructor() {
    super();
    this.once('added', () => this.open());
  }

  /** Shows the screen. It is on the stage. */
  protected abstract open(): void;

  /** Dims what lies below, on the whole stage. */
  protected addCover(colour: string, alpha: number): Fill {
    this.cover = assign(new Fill(colour), { name: 'cover', alpha });
    return this.add(this.cover);
  }

  /** From now on the player sees this screen: what told him to wait goes. Not every channel's adapter takes the page's away. */
  protected endLoading(): void {
    afterimage.begin();
    platform.hideLoading();
    globalThis.endLoading?.();
  }

  protected put<Element extends Part>(name: string, element: Element, rule: UiRule): Element {
    element.name = name;
    this.add(element);
    this.layout.addLayout(element, rule);
    return element;
  }

  onResize(): void {
    const stageWidth = LoginUtil.getStageWidth();
    this.width = LoginUtil.getFullDlgWidth();
    this.height = LoginUtil.getStageHeight();
    this.x = (stageWidth - this.width) / 2;
    if (this.cover) assign(this.cover, { x: -this.x, width: stageWidth, height: this.height });
    this.layout.onResize();
  }
}

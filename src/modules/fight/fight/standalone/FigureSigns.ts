import { ColorUtils } from '#common/look/ColorUtils.ts';
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { Plane } from '#engine/display/Plane.ts';
import { Tween } from '#engine/tween/Tween.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { FlyBitmapLb, NumberFont } from '../effects/floaters.ts';
import { FightHeroName } from './FightHeroName.ts';

/** The half of a `FightHeroBase` that is not the figure: its place, name, title, tap area and rising numbers. */
export class FigureSigns {
  protected readonly content = new Plane();
  private nameBar: FightHeroName | undefined;
  private title: Image | undefined;
  private titleLab: Label | undefined;
  private plate: Image | undefined;
  private clickG: Group | undefined;
  private clickHandler: (() => unknown) | undefined;
  /**
   * Numbers that have risen and faded. They stay, unseen: who comes and goes has the drawing library sort all parts
   * anew.
   */
  private readonly numbers: FlyBitmapLb[] = [];

  setView(parent: Group): void {
    parent.add(this.content);
  }

  setVisible(visible: boolean): void {
    this.content.visible = visible;
  }

  setPos(x: number, y: number): void {
    assign(this.content, { x, y });
  }

  addContent(part: Part): void {
    this.content.add(part);
  }

  getContent(): Group {
    return this.content;
  }

  setName(name: string, server = ''): void {
    this.nameBar ??= this.content.add(assign(new FightHeroName(), { y: -100 }));
    this.nameBar.setName(name, server);
  }

  clearName(): void {
    this.nameBar?.destroy();
    this.nameBar = undefined;
  }

  setTitle(picture: string): void {
    this.title ??= this.content.add(assign(new Image(), { anchorX: '50%', y: -130 } as const), 1);
    this.title.source = picture;
  }

  clearTitle(): void {
    this.title?.destroy();
    this.title = undefined;
  }

  /** An item's name as a title. A figure keeps the first one. */
  setTitleLab({ name, quality }: { readonly name: string; readonly quality: number }): void {
    if (this.titleLab) return;
    // Between the names of the server and of the lord, which rise a little: the plate ends above the figure.
    const look = { size: 20, width: 260, anchorX: 130, y: -147 };
    const plate = { width: 220, height: 92, anchorX: 110, y: -178 };
    if (this.nameBar) this.nameBar.y = -108;
    this.plate = this.content.add(assign(new Image('ui/plate'), plate), 1);
    this.titleLab = this.content.add(assign(new Label('', 'lit c'), look), 2);
    ColorUtils.setTextColorByQuality(this.titleLab, `[${name}]`, quality);
  }

  clearTitleLab(): void {
    this.titleLab?.destroy();
    this.plate?.destroy();
    this.titleLab = this.plate = undefined;
  }

  setClickHandler(handler: () => unknown): void {
    this.clickHandler = handler;
    if (this.clickG) return;
    this.clickG = this.content.add(assign(new Group(), { x: -50, y: -100, width: 150, height: 120 }));
    this.clickG.on('tap', () => this.clickHandler?.());
  }

  getClickObj(): Group | undefined {
    return this.clickG;
  }

  setClickPos(x: number, y: number): void {
    if (this.clickG) assign(this.clickG, { x, y });
  }

  protected flyNumber(text: string, { x, y }: Point): void {
    const number = this.numbers.pop() ?? this.content.add(new FlyBitmapLb());
    assign(number, { x, y, alpha: 1 });
    number.setString(text, NumberFont.damage);
    Tween.get(number)
      .to({ y: y - 22 }, 170)
      .to({ y: y - 27 }, 120)
      .to({ y: y - 36 }, 260)
      .to({ y: y - 53, alpha: 0 }, 310)
      .call(() => this.numbers.push(number));
  }

  /** Frees the signs for good. */
  release(): void {
    for (const part of this.content.children) Tween.remove(part);
    this.content.destroy();
  }
}

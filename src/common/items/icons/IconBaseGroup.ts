import { Animation } from '#engine/animation/Animation.ts';
import type { Film } from '#engine/animation/Film.ts';
import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { boxOf, newPicture, type PictureName, type WordName } from './pieces.ts';

const side = 96;

/**
 * The pieces of one icon among many: a row with dozens of icons has four layers for all of them instead of a part for each.
 * Icons go back to the row's store when their place is empty, and come out of it with all their pieces.
 *
 *     const icon = free.pop() ?? new IconItemGroup();
 *     icon.addTo(this.iconGroup, this.effectGroup, this.contGroup, this.textGroup);
 *     icon.setCallback(this.tapped, this);
 *     icon.setPosition(column * 117, 0);
 *     icon.setData({ item: { id: 30016, c: 5 }, isNew: true });
 */
export class IconBaseGroup<Entry = unknown> {
  readonly iconBg = newPicture('frame');
  readonly icon = newPicture('picture');
  x = 0;
  y = 0;
  isUse = false;
  data: Entry | undefined;
  protected iconGroup: Group | undefined;
  protected effectGroup: Group | undefined;
  protected contGroup: Group | undefined;
  protected textGroup: Group | undefined;
  private callback: ((entry: Entry | undefined) => unknown) | undefined;
  private effectName: string | undefined;
  private effect: Animation | undefined;

  /** 1 while it stands in a row. */
  get useing(): 0 | 1 {
    return this.isUse ? 1 : 0;
  }

  addTo(iconGroup: Group, effectGroup: Group, contGroup: Group, textGroup: Group): void {
    this.isUse = true;
    this.iconGroup = iconGroup;
    this.effectGroup = effectGroup;
    this.contGroup = contGroup;
    this.textGroup = textGroup;
    iconGroup.add(this.iconBg, 0);
    iconGroup.add(this.icon);
    this.iconBg.on('tap', this.onClick, this);
  }

  setData(entry: Entry | undefined): void {
    if (entry) this.data = entry;
  }

  /** Places its upper left corner. */
  setPosition(x = 0, y = 0): void {
    this.x = x;
    this.y = y;
    this.reSetLayout();
  }

  reSetLayout(): void {
    this.place(this.iconBg, 'frame');
    this.place(this.icon, 'picture');
  }

  protected place(part: Part, name: PictureName | WordName): void {
    const [x, y, width, height] = boxOf(name, side);
    assign(part, { x: this.x + x, y: this.y + y, width, height });
  }

  protected removeElements(): void {}

  /** The icon has left the stage: it waits for its next use, and no longer hears taps. */
  removeFrom(): void {
    this.isUse = false;
    this.iconBg.off('tap', this.onClick, this);
    this.iconBg.removeFromParent();
    this.icon.removeFromParent();
    this.removeElements();
    this.removeEffect();
    this.callback = undefined;
    for (const layer of ['iconGroup', 'effectGroup', 'contGroup', 'textGroup'] as const) this[layer] = undefined;
  }

  setCallback(callback: (entry: Entry | undefined) => unknown, owner?: unknown): void {
    this.callback = callback.bind(owner);
  }

  onClick(): void {
    App.SoundManager?.playEffect(SoundConst.button_effect);
    this.callback?.(this.data);
  }

  // ---- glow ----

  /** Shows one effect at a time round the icon; without a name none. */
  addEffect(name?: string): void {
    if (name === this.effectName) return;
    this.removeEffect();
    if (!name) return;
    this.effectName = name;
    App.SkeletonUtils?.loadEffect(name, this.loadComplete, this);
  }

  private loadComplete(film: Film, name: string): void {
    if (name !== this.effectName || this.effect || !this.effectGroup) {
      App.SkeletonUtils?.removeEffectRef(name);
      return;
    }
    const effect = new Animation(film);
    assign(effect, { x: this.x + side / 2, y: this.y + side / 2, touchEnabled: false });
    this.effect = this.effectGroup.add(effect);
    effect.play('bf', 0);
  }

  removeEffect(): void {
    if (this.effect) App.SkeletonUtils?.removeEffect2(this.effect);
    this.effect = undefined;
    this.effectName = undefined;
  }
}

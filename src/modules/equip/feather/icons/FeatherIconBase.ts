import type { NameColour } from '#common/items/icons/nameColour.ts';
import { registerClass } from '#engine/classes.ts';
import { leaf } from '#engine/layout/node.ts';
import { StarredIcon } from '../../widgets/StarredIcon.ts';
import { FeatherConfig } from '../FeatherConfig.ts';
import { FeatherVo } from '../records/FeatherVo.ts';
import { SoulVo } from '../records/SoulVo.ts';

/** The icon of wings, with their stars, or of a soul, with its level. A tap shows the details. */
export class FeatherIconBase extends StarredIcon {
  private thing: FeatherVo | SoulVo | undefined;
  private callback: (() => unknown) | undefined;

  update(thing: FeatherVo | SoulVo | undefined, hidesGlow = false): void {
    this.thing = thing;
    this.showThing(thing ?? {}, undefined, hidesGlow);
    this.showLevel(thing instanceof SoulVo ? thing.sl : 0);
    this.showStar(thing instanceof FeatherVo ? thing.star : 0);
  }

  showName(isShown = true, colour?: NameColour): void {
    this.foot.visible = isShown;
    this.foot.show(this.thing?.name ?? '', this.thing?.quality, colour);
  }

  /** In the place of the details. */
  setCallback(callback: (() => unknown) | undefined): void {
    this.callback = callback;
  }

  protected override tapped(): void {
    this.playTap();
    if (this.callback) this.callback();
    else if (this.thing) FeatherConfig.openDetailView(this.thing);
  }
}

registerClass('FeatherIconBase', FeatherIconBase);

export const featherIcon = leaf<FeatherIconBase>(FeatherIconBase);

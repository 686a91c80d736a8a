import { StringUtils } from '#common/text/StringUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { WarLineHeroHeadSkin } from './WarLineHeroHeadSkin.ts';

export interface HeadBadge {
  readonly icon?: string;
  /** With markup. */
  readonly lab?: string;
}

/** The portrait over a marching army. */
export class WarLineHeroHead extends withSkin(Component, WarLineHeroHeadSkin) {
  override touchChildren = false;

  updateUI({ icon = '', lab = '' }: HeadBadge): void {
    this.make();
    this.headImg.source = icon;
    this.headImg.visible = icon !== '';
    this.lab.textFlow = StringUtils.formatTextFlow(lab);
  }
}

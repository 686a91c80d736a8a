import { Component, withSkin } from '#engine/layout/Component.ts';
import type { Colour } from '#engine/text/colour.ts';
import { ResItemSkin } from './ResItemSkin.ts';

/** One resource and how much of it, as wide as both. */
export class ResItemView extends withSkin(Component, ResItemSkin) {
  set resImgPath(picture: string | undefined) {
    this.make();
    this.resImg.source = picture;
  }

  set strColor(colour: Colour) {
    this.make();
    this.txtLb.colour = colour;
  }

  set txtStr(text: string) {
    this.make();
    this.txtLb.text = text;
  }
}

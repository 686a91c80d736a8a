import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { Colour } from '#engine/text/colour.ts';
import type { ResItemSkin } from './UseAllSkin.ts';

/** One resource and how much of it, as wide as both. */
export class ResItemView extends withSkin<typeof ResItemSkin>()(Component, 'ResItemSkin') {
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

registerClass('ResItemView', ResItemView);

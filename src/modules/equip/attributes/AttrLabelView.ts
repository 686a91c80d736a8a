/*
 * Draws one attribute as an icon with a text beside it. The methods that take a template fill in
 * name and value, then pass through `setAttrImg` and `setAttrLb`, which touch the parts
 * themselves. Callers that already have finished markup use those two directly.
 */
import { getAttrValStr } from '#common/text/attributes.ts';
import { filled, readable } from '#common/text/templates.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { AttrType } from '#framework/ids/AttrType.ts';
import { AttrConfig } from './AttrConfig.ts';

/** An attribute as gear carries it. */
export interface AttrValue {
  readonly attr: number;
  readonly value: number;
  readonly type: AttrType;
}

const AttrLabelSkin = skin(
  { height: 30 },
  image('attrImg', { at: [0, 1, 28, 28] }),
  label('attrLb', { left: 34, right: 0, top: 0, height: 30, size: 20, look: 'night', leastScale: 0.75 }),
);

/** One attribute in a line: its icon, and a text in which "{0}" is its name and "{1}" its value. */
export class AttrLabelView extends withSkin(Component, AttrLabelSkin) {
  /** Absent: light letters for dark ground. */
  set look(words: string) {
    // `make` comes before any use of the parts, here and in the two basic setters, so a view can
    // be given its look right after it is created.
    this.make();
    this.attrLb.look = words;
  }

  setEquipAttr({ attr, value, type }: AttrValue, template: string): void {
    this.setAttrImg(AttrConfig.getAttrIcon(attr));
    this.setAttrLb(filled(template, [AttrConfig.getAttrName(attr), getAttrValStr(value, type)]));
  }

  setAttrStr(
    attribute: { readonly icon?: string; readonly name: string; readonly value: number; readonly attrType: AttrType },
    template: string,
  ): void {
    this.setAttrImg(attribute.icon);
    // Has to follow `setAttrImg`, which turns the image visible again. Without an icon the image
    // is hidden, though the text keeps its place.
    this.attrImg.visible = Boolean(attribute.icon);
    this.setAttrLb(filled(template, [attribute.name, getAttrValStr(attribute.value, attribute.attrType)]));
  }

  updateAttr(icon: string | undefined, name: string, value: number, template: string): void {
    this.setAttrImg(icon);
    // Rounds down and takes no type, so 12.9 is written as 12 and never as a share.
    this.setAttrLb(filled(template, [name, Math.floor(value)]));
  }

  /**
   * The default turns an undefined icon into an empty source. Setting `visible` undoes an earlier
   * hiding by `setAttrStr` when the view is used again.
   */
  setAttrImg(icon = ''): void {
    this.make();
    assign(this.attrImg, { source: icon, visible: true });
  }

  setAttrLb(markup: string): void {
    this.make();
    this.attrLb.textFlow = readable(markup);
  }
}

export const attrLabel = leaf<AttrLabelView, { look?: string }>(AttrLabelView);

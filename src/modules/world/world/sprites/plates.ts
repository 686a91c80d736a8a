import { StringUtils } from '#common/text/StringUtils.ts';
import { assign } from '#engine/assign.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import type { Colour } from '#engine/text/colour.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { DongZhuoHpSkin, DotLvSkin, DotNameSkin, DotSignSkin, DotTaiShouNameSkin } from './plateSkins.ts';

/** What a plate is wider than its text, and how much of it the level takes. */
const [ends, besideLevel] = [34, 42];

/** The name of an object, with its level before it if it has one. */
export class DotName extends withSkin(Component, DotNameSkin) {
  private shown = '';

  /** The names of the realm's cities are larger. */
  initData(name: string, level: number, colour: Colour, isLarge: boolean): void {
    const wanted = `${level} ${isLarge} ${colour} ${name}`;
    if (wanted === this.shown) return;
    this.shown = wanted;
    this.make();
    const before = level === 0 ? 0 : besideLevel;
    this.lvGroup.visible = level !== 0;
    this.lvLb.text = level;
    this.plateImg.left = before;
    assign(this.nameLb, { centerX: before / 2, size: isLarge ? 34 : 26, colour, text: name });
    assign<DotName>(this, { width: this.nameLb.measure().width + before + ends, height: isLarge ? 54 : 44 });
  }
}

export class DotLv extends withSkin(Component, DotLvSkin) {
  initData(level: number): void {
    this.make();
    this.lvLb.text = level;
  }
}

/** The troops that a boss has left. */
export class DotHp extends withSkin(Component, DongZhuoHpSkin) {
  setHp(left: number, all: number): void {
    this.make();
    this.hpBar.maximum = all;
    this.hpBar.value = left;
  }
}

/** The governor of a system city. */
export class DotTaiShouName extends withSkin(Component, DotTaiShouNameSkin) {
  private shown: string | undefined;

  initData(name: string): void {
    if (name === this.shown) return;
    this.shown = name;
    this.make();
    this.nameLb.textFlow = StringUtils.formatTextFlow(App.tr(3456, escapeMarkup(name)));
    this.width = this.nameLb.measure().width + ends;
  }
}

/** What a lord has written over his city. */
export class DotSign extends withSkin(Component, DotSignSkin) {
  initData(text: string): void {
    this.make();
    this.signLb.text = text;
    this.width = this.signLb.measure().width + 24;
  }
}

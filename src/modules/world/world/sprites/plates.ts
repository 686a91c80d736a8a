import { StringUtils } from '#common/text/StringUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { DongZhuoHpSkin, DotLvSkin, DotNameSkin, DotTaiShouNameSkin } from './plateSkins.ts';

/** What a plate is wider than its text. */
const ends = 90;

/** The name of an object, with its level if it has one. */
export class DotName extends withSkin(Component, DotNameSkin) {
  private shown = '';

  /** `name` is markup. */
  initData(name: string, level: number, fontSize: number): void {
    const wanted = `${level} ${fontSize} ${name}`;
    if (wanted === this.shown) return;
    this.shown = wanted;
    this.make();
    this.lvGroup.visible = level !== 0;
    this.lvLb.text = level;
    this.nameLb.centerX = level === 0 ? 0 : 14;
    this.nameLb.size = fontSize;
    this.nameLb.markup = name;
    this.width = this.nameLb.measure().width + ends;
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

import { Component, withSkin } from '#engine/layout/Component.ts';
import { FightHeroNameSkin } from './FightHeroNameSkin.ts';

/** Whose figure it is. */
export class FightHeroName extends withSkin(Component, FightHeroNameSkin) {
  constructor() {
    super();
    this.anchorX = 81;
    this.make();
  }

  setName(name: string, server: string): void {
    this.nameLabel.text = name;
    this.snLab.text = server;
  }
}

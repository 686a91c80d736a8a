import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { sidePanel } from './SidePanel.ts';

const MailReportAtkDetailUserSkin = skin(
  { width: 564 },
  sidePanel('leftSide', { left: 0, top: 22 }),
  sidePanel('rightSide', { left: 286, top: 22 }),
  image('roleImg', { centerX: 0, top: -4, width: 128, height: 40 }),
);

/** Troops of both sides, as the reports of all modes sum them up. */
export interface TroopSums {
  getAtkTroops(): number;
  getAtkLose(): number;
  getDefTroops(): number;
  getDefLose(): number;
}

/** The two sides of a fight: the attacker on the left, the player's side in blue. */
export class VersusView extends withSkin(Component, MailReportAtkDetailUserSkin) {
  protected showFight(fight: TroopSums, isOwnAttack: boolean): void {
    this.make();
    this.roleImg.source = isOwnAttack ? 'v1_font_jingong_png' : 'v1_font_fangshou_png';
    this.leftSide.showTroops(fight.getAtkTroops(), fight.getAtkLose());
    this.rightSide.showTroops(fight.getDefTroops(), fight.getDefLose());
    this.fit();
  }

  hideProGp(): void {
    this.leftSide.proGp.visible = this.rightSide.proGp.visible = false;
    this.fit();
  }

  private fit(): void {
    const height = this.leftSide.proGp.visible || this.rightSide.proGp.visible ? 134 : 76;
    this.leftSide.figuresGrp.height = this.rightSide.figuresGrp.height = height;
    this.height = 124 + height;
  }
}

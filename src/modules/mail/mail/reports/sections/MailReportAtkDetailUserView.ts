import { avatarIcon } from '#common/heads/nodes.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { AvaVo } from '../../records/AvaVo.ts';
import { type FightVo, percentLeft } from '../../records/FightVo.ts';
import { nameAndLevel } from '../frame/TargetCard.ts';
import { sideGround } from './Fighter.ts';

const SidePanelSkin = skin(
  { width: 278, flow: 'column', gap: 2 },
  group(
    { width: 278, height: 100 },
    image('bgImg', whole),
    avatarIcon('icon', { at: [12, 14, 72, 72] }),
    label('nameLb', { at: [92, 22, 178, 28], look: 'night b s', leastScale: 0.75 }),
    label('leagueLb', { at: [92, 52, 178, 24], look: 'night s muted' }),
  ),
  group(
    'figuresGrp',
    { width: 278 },
    rowPanel({}),
    label('loseLb', { at: [14, 8, 250, 28], look: 's b' }),
    progressBar('troopsBar', { at: [14, 38, 250, 24], maximum: 100, slideDuration: 0 }),
    group(
      'proGp',
      { at: [14, 66, 250, 54] },
      label({ at: [0, 0, 130, 28], look: 's b', text: tr(7482) }),
      label('changeLb', { at: [130, 0, 120, 28], look: 'r s b' }),
      progressBar('proBar', { at: [0, 30, 250, 24], colour: 'gold', slideDuration: 0 }),
    ),
  ),
);

const split = (count: number): string => StringUtils.getCountSplitStr(count);

class SidePanel extends withSkin(Component, SidePanelSkin) {
  showLord(side: AvaVo, league: string, isOwn: boolean): void {
    const monsters = side.getIsNpc() ? NpcConfig.getGroup(side.getId()) : undefined;
    const change = side.getChagePro();
    this.bgImg.source = sideGround(isOwn);
    this.icon.setAvaVo(side);
    this.nameLb.markup = nameAndLevel(monsters?.name ?? side.getName(), monsters?.level ?? side.getLv());
    this.leagueLb.markup = App.tr(7491, escapeMarkup(league));
    this.proGp.visible = !side.getIsNpc();
    this.changeLb.markup =
      change > 0 ? App.tr(7490, `+${split(change)}`) : App.tr(change < 0 ? 7493 : 7492, split(change));
    this.proBar.maximum = side.getTopPro();
    this.proBar.value = side.getCurPro();
    this.proBar.label = `${split(side.getCurPro())}/${split(side.getTopPro())}`;
  }

  showTroops(start: number, lost: number): void {
    const kept = percentLeft(start - lost, start);
    this.loseLb.markup = App.tr(
      lost === 0 ? 20240 : 20239,
      StringUtils.getResourcesStr(lost),
      StringUtils.getResourcesStr(start),
    );
    this.troopsBar.value = kept;
    this.troopsBar.label = `${kept}%`;
  }
}

const sidePanel = leaf(SidePanel);

const MailReportAtkDetailUserSkin = skin(
  { width: 564 },
  sidePanel('leftSide', { left: 0, top: 22 }),
  sidePanel('rightSide', { left: 286, top: 22 }),
  image('roleImg', { centerX: 0, top: 0, width: 84, height: 34 }),
);

/** The two sides of a fight: the attacker on the left, the player's side in blue. */
export class MailReportAtkDetailUserView extends withSkin(Component, MailReportAtkDetailUserSkin) {
  constructor(private readonly fight: FightVo) {
    super();
    this.make();
  }

  refreshView(isOwnAttack: boolean): void {
    const { fight, leftSide, rightSide } = this;
    const [attacker, defender] = [fight.getOff(), fight.getDefe()];
    this.roleImg.source = isOwnAttack ? 'v1_font_jingong_png' : 'v1_font_fangshou_png';
    leftSide.showLord(attacker, attacker.getLeagueName() || attacker.sn, isOwnAttack);
    rightSide.showLord(defender, defender.getLeagueName(), !isOwnAttack);
    leftSide.showTroops(fight.getAtkTroops(), fight.getAtkLose());
    rightSide.showTroops(fight.getDefTroops(), fight.getDefLose());
    this.fit();
  }

  /** Also monsters then go by the name and the level that the report gives them. */
  setRightName(): void {
    const defender = this.fight.getDefe();
    this.rightSide.nameLb.markup = nameAndLevel(defender.getName(), defender.getLv());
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

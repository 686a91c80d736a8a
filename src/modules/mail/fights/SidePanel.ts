import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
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
import type { AvaVo } from '../records/AvaVo.ts';
import { percentLeft } from '../records/FightVo.ts';
import { sideGround } from './Fighter.ts';
import { nameAndLevel } from './TargetCard.ts';

/** One side of a fight, whatever the mode tells of it. */
export interface VersusSide {
  readonly name: string;
  readonly level: number;
  /** A lord, a group of enemies, or the picture of a monster. */
  readonly head:
    | { readonly icon: number; readonly wid?: number | undefined; readonly vipLv?: number | undefined }
    | { readonly group: number }
    | { readonly picture: string };
  /** Up to two lines below the name. Markup. */
  readonly lines?: readonly string[];
}

const SidePanelSkin = skin(
  { width: 278, flow: 'column', gap: 2 },
  group(
    { width: 278, height: 100 },
    image('bgImg', whole),
    avatarIcon('icon', { at: [12, 14, 72, 72] }),
    group(
      { at: [96, 0, 178, 100], flow: 'column', align: 'center' },
      label('nameLb', { width: 178, height: 28, look: 'night b x' }),
      label('leagueLb', { width: 178, height: 24, look: 'night s muted', leastScale: 0.75 }),
      label('changedLb', { width: 178, height: 24, look: 'night s muted', leastScale: 0.75, visible: false }),
    ),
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

const split = (count: number): string => formatCount(count);

class SidePanel extends withSkin(Component, SidePanelSkin) {
  showSide({ name, level, head, lines = [] }: VersusSide, isOwn: boolean): void {
    this.make();
    this.bgImg.source = sideGround(isOwn);
    this.nameLb.markup = nameAndLevel(name, level);
    this.proGp.visible = false;
    for (const [at, label] of [this.leagueLb, this.changedLb].entries()) {
      label.markup = lines[at] ?? '';
      label.visible = !!lines[at];
    }
    if ('group' in head) this.icon.setNpcIconByNpcID(head.group);
    else if ('picture' in head) this.icon.setNpcIcon({ icon: head.picture });
    else this.icon.update(head.icon, head.wid, IconViewType.ROLE, false, head.vipLv);
  }

  showLord(side: AvaVo, league: string, isOwn: boolean): void {
    const monsters = side.getIsNpc() ? NpcConfig.getGroup(side.getId()) : undefined;
    const change = side.getChagePro();
    this.bgImg.source = sideGround(isOwn);
    this.icon.setAvaVo(side);
    this.nameLb.markup = nameAndLevel(monsters?.name ?? side.getName(), monsters?.level ?? side.getLv());
    this.leagueLb.markup = App.tr(7491, escapeMarkup(league));
    this.proGp.visible = !side.getIsNpc();
    const sign = change > 0 ? '+' : '';
    this.changeLb.markup = App.tr(change > 0 ? 7490 : change < 0 ? 7493 : 7492, sign + split(change));
    this.proBar.maximum = side.getTopPro();
    this.proBar.value = side.getCurPro();
    this.proBar.label = `${split(side.getCurPro())}/${split(side.getTopPro())}`;
  }

  showTroops(start: number, lost: number): void {
    const kept = percentLeft(start - lost, start);
    this.loseLb.markup = App.tr(lost === 0 ? 20240 : 20239, formatStock(lost), formatStock(start));
    this.troopsBar.value = kept;
    this.troopsBar.label = `${kept}%`;
  }
}

export const sidePanel = leaf(SidePanel);

/*
 * Builds the row that stands for one army in a scout's report and serves as the head of a fold.
 * The constructor fills the row once, from the army or, without one, from a single line of text.
 * After that a tap changes nothing but the arrow, whose rotation is the record of whether the row
 * is unfolded. The tap flips that state first and then tells the registered handler, so the
 * handler reads the new state from the row.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { nameAndLevel } from '../../../fights/TargetCard.ts';
import type { ArmyVo } from '../../../records/ArmyVo.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { isKind, RpTargetType } from '../../../records/RpTargetType.ts';
import { Arrow, type FoldHead, foldArrow } from '../frame/Fold.ts';

const MailDetectDefenderSkin = skin(
  { width: 564, height: 96 },
  rowPanel({}),
  label('emptyLb', { ...whole, look: 'c muted' }),
  group(
    'armyGrp',
    whole,
    avatarIcon('icon', { at: [12, 12, 72, 72] }),
    group(
      { at: [96, 6, 290, 84], flow: 'column', align: 'center' },
      label('nameLb', { width: 290, height: 28, look: 'b' }),
      label('troopsLb', { width: 290, height: 24, look: 's muted' }),
      label('leagueLb', { width: 290, height: 24, look: 's muted' }),
    ),
    label('stateLb', { at: [380, 0, 126, 96], look: 'r s b muted' }),
    group(
      'harvestGrp',
      { at: [380, 18, 126, 60] },
      label({ at: [0, 0, 126, 26], look: 'r s muted', text: tr(7464) }),
      iconLabel('harvestLb', { at: [0, 26, 126, 32], iconSize: 30, look: 'b', align: 'end' }),
    ),
    foldArrow(48),
  ),
);

/** The lord of a scouted army. Without an army it says what little the scout has seen. */
export class MailReporDefenderView extends withSkin(Component, MailDetectDefenderSkin) implements FoldHead {
  override touchEnabled = true;
  /**
   * Undefined until `setClickHandler` is called; a tap before that still turns the arrow.
   */
  private tapped: ((row: this, index: number) => unknown) | undefined;

  constructor(army: ArmyVo | undefined, index: number, report: ReportMsg) {
    super();
    // Creates the parts named in the skin, so it has to come before any line that touches
    // `armyGrp`, `emptyLb` or the others.
    this.make();
    const kind = report.getTargetType();
    this.name = `defender${index}`;
    this.armyGrp.visible = !!army;
    if (army) this.showArmy(army, kind);
    else this.emptyLb.markup = kind === RpTargetType.LEAGUEHOME ? App.tr(20200) : App.tr(7446, report.heroCount ?? 0);
    this.on('tap', () => {
      this.isExpanded = !this.isExpanded;
      this.tapped?.(this, index);
    });
  }

  get isExpanded(): boolean {
    // Any rotation other than the closed one counts as unfolded.
    return this.arrowImg.rotation !== Arrow.closed;
  }
  set isExpanded(isOpen: boolean) {
    // Sets the arrow alone: the handler is not told, so code that folds the row from outside
    // causes no second call.
    this.arrowImg.rotation = isOpen ? Arrow.open : Arrow.closed;
  }

  setClickHandler(handler: (row: this, index: number) => unknown, owner?: unknown): void {
    // Keeps one handler; a later call replaces the earlier one.
    this.tapped = handler.bind(owner);
  }

  private showArmy(army: ArmyVo, kind: RpTargetType | undefined): void {
    const lord = army.getAvaVo();
    // A monster's level comes from its configured group. For players, and for a group that isn't
    // configured, this stays undefined and the name line falls back to the lord's own level.
    const level = lord.getIsNpc() ? NpcConfig.getGroup(lord.getId())?.level : undefined;
    // A hero whose count is 0 is added with his maximum: heroes with 0 of 500 and 300 of 400 make
    // 500 + 300 = 800.
    const troops = army.getFighterVos().reduce((sum, hero) => sum + (hero.getTroops() || hero.getTroopsMax()), 0);
    // Just mines have a harvest to show, and of its entries the first; an empty list gives
    // undefined, as for other targets.
    const harvest = kind === RpTargetType.MINE ? army.getHar().at(0) : undefined;
    this.icon.setAvaVo(lord);
    this.nameLb.markup = nameAndLevel(lord.getName(), level ?? lord.getLv());
    this.troopsLb.markup = App.tr(7427, formatStock(troops));
    this.leagueLb.visible = !!lord.getLeagueName();
    this.leagueLb.markup = App.tr(7551, escapeMarkup(lord.getLeagueName()));
    // The state and the harvest share the corner at x 380, so the state gives way as soon as there
    // is a harvest.
    this.stateLb.visible = lord.getIsNpc() && !harvest && !isKind(kind, 'DONGZHUO', 'REBELTOP');
    this.stateLb.markup = App.tr(army.getIg() ? 7425 : 7426);
    this.harvestGrp.visible = !!harvest;
    if (!harvest) return;
    this.harvestLb.icon = ItemConfig.getItemIcon(harvest.k) ?? '';
    this.harvestLb.text = App.tr(7486, formatStock(harvest.v));
  }
}

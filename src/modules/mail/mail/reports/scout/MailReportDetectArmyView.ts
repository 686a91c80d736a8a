/*
 * Shows the formation of a scouted army as six cells in two columns. The view picks the heroes to
 * show, sorts them and hands the list over once, in its constructor. Each cell then draws its
 * hero, or a line of text when it has none. Monsters are shown at full strength, players' heroes
 * with the troops they have left.
 */
import { formatCount } from '#common/text/numbers.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { nameOfFighter, showFighter } from '../../../fights/Fighter.ts';
import type { ArmyVo } from '../../../records/ArmyVo.ts';
import type { FighterVo } from '../../../records/FighterVo.ts';

const cells = 6;

const MailDetectEmbattleHeroSkin = skin(
  { width: 278, height: 88 },
  frame('ui/field'),
  group(
    'heroGrp',
    whole,
    embattleHeroIcon('icon', { at: [8, 8, 72] }),
    label('nameLb', { at: [88, 12, 150, 28], look: 'b x' }),
    group({ at: [238, 10, 30] }, frame('ui/medal-night'), label('posLb', { ...whole, look: 'night c x b' })),
    progressBar('troopsBar', { at: [88, 48, 180, 24], maximum: 100, slideDuration: 0 }),
  ),
  label('emptyLb', { ...whole, look: 'c muted', text: tr(3246) }),
);

class MailDetectEmbattleHero extends rowOf(MailDetectEmbattleHeroSkin)<{
  readonly fighter: FighterVo | undefined;
}> {
  /**
   * Both groups are switched on every change, so a cell that gets other data shows no trace of
   * what it held before.
   */
  protected override dataChanged(): void {
    const { fighter } = this.data;
    this.heroGrp.visible = !!fighter;
    this.emptyLb.visible = !fighter;
    if (!fighter) return;
    const [isMonster, most] = [fighter.getIsNpc(), fighter.getTroopsMax()];
    showFighter(this.icon, fighter);
    this.nameLb.textFlow = nameOfFighter(fighter, true);
    this.posLb.text = isMonster ? String(fighter.getPos()) : App.tr(StringUtils.NumberToChinese(fighter.getPos()));
    // The share of troops left: 300 of 400 fill the bar to 75. The maximum can't be 0 here,
    // because the view drops such fighters beforehand.
    this.troopsBar.value = isMonster ? 100 : (100 * fighter.getTroops()) / most;
    this.troopsBar.label = isMonster ? formatCount(most) : formatCount(fighter.getTroops());
  }
}

/**
 * Two cells and a gap fill the width, 2 × 278 + 8 = 564, and three rows the height, 3 × 88 + 2 × 8
 * = 280. A change of `cells` needs a new height.
 */
const MailDetectEmbattleSkin = skin(
  { width: 564, height: 280 },
  rowGroup('heroes', { row: MailDetectEmbattleHero, flow: 'tile', gap: 8, rowWidth: 278, rowHeight: 88, ...whole }),
);

/** The heroes of a scouted army who have troops, in the order of their positions. */
export class MailReportDetectArmyView extends withSkin(Component, MailDetectEmbattleSkin) {
  constructor(army: ArmyVo) {
    super();
    this.make();
    // `filter` returns a new array, so the sort leaves the army's own list in its order.
    const standing = army
      .getFighterVos()
      .filter((fighter) => fighter.getTroopsMax() > 0 && (fighter.getIsNpc() || fighter.getTroops() > 0))
      .sort((a, b) => a.getPos() - b.getPos());
    // The heroes close up: those at positions 1, 3 and 6 take the first three cells, and the label
    // tells their real position. The cells after them get undefined; a seventh hero would not be
    // shown.
    this.heroes.data = Array.from({ length: cells }, (_, at) => ({ fighter: standing[at] }));
  }
}

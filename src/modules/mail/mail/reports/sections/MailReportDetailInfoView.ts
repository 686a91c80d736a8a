/*
 * Compares the heroes of one side by damage dealt, damage taken and healing. The view adds up each
 * feat over the whole side, finds the best hero and hands every row the same totals. A row works
 * out its hero's share of them and draws a number and a bar for each feat. `topPerformer` is
 * exported, so others can ask for the best hero by the same rule.
 */
import { formatCount } from '#common/text/numbers.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { type Fighter, type Lineups, nameOfFighter, showFighter, sideGround } from '../../../fights/Fighter.ts';
import { featColumns } from './MailReportDetailItemView.ts';

/**
 * Also sets the height of the view: 6 × 78, and 10 each above and below.
 */
const mostRows = 6;

/** Damage dealt, damage taken, healing. */
type Feats = readonly [number, number, number];

/**
 * A feat that the fighter lacks counts as 0, so the sums stay numbers.
 */
const featsOf = (fighter: Fighter): Feats => [fighter.getHurt() ?? 0, fighter.getBear() ?? 0, fighter.getCure() ?? 0];
const sumOf = (values: readonly number[]): number => values.reduce((sum, value) => sum + value, 0);

/** Who has done most in all; between equals the feats count in their order, and then who comes first. */
export function topPerformer(fighters: readonly Fighter[]): Fighter | undefined {
  // The sum comes first, then the feats: 50, 30 and 20 give [100, 50, 30, 20]. Against [100, 40,
  // 60, 0] the sums are equal, and 50 over 40 damage dealt decides.
  const rank = (fighter: Fighter) => [sumOf(featsOf(fighter)), ...featsOf(fighter)];
  // `toSorted` leaves the given list alone, and as it is stable, the earlier of two equals stays
  // ahead. An empty list gives undefined.
  return fighters.toSorted(
    (a, b) =>
      rank(b)
        .map((value, at) => value - (rank(a)[at] ?? 0))
        .find(Boolean) ?? 0,
  )[0];
}

interface Output {
  readonly fighter: Fighter | undefined;
  /**
   * The side's sum for each feat, in the order of `Feats`.
   */
  readonly totals: readonly number[];
  readonly isBest: boolean;
}

/**
 * `at` is at once the index into `Feats`, into the columns and in the names of the parts, so all
 * three must keep the same order.
 */
const feat = <const At extends 0 | 1 | 2>(at: At, fill: string) =>
  group(
    { left: featColumns.lefts[at], width: featColumns.width, top: 12, height: 52 },
    label(`valueLb${at}` as const, { at: [0, 0, featColumns.width, 26], look: 'night c s b' }),
    progressBar(`shareBar${at}` as const, { at: [0, 28, featColumns.width, 22], fill, maximum: 100, slideDuration: 0 }),
  );

const OutputHeroSkin = skin(
  { width: 564, height: 78 },
  group(
    'heroGrp',
    whole,
    embattleHeroIcon('icon', { at: [14, 3, 72] }),
    group(
      { at: [94, 0, 138, 78], flow: 'column', align: 'center' },
      label('nameLb', { width: 138, height: 28, look: 'night b s' }),
      image('mvpImg', { source: 'v1_img_mvp_png', height: 28 }),
    ),
    feat(0, 'zb_img_jdt4_red_png'),
    feat(1, 'zb_img_jdt4_blue_png'),
    feat(2, 'zg_img_jdt_di9_png'),
  ),
  image('emptyImg', { source: 'v1_font_kong_png', centerX: 0, centerY: 0, alpha: 0.5 }),
);

class MailReportAtkDetailOutputHero extends rowOf(OutputHeroSkin)<Output> {
  protected override dataChanged(): void {
    const { fighter, totals, isBest } = this.data;
    this.heroGrp.visible = !!fighter;
    this.emptyImg.visible = !fighter;
    if (!fighter) return;
    showFighter(this.icon, fighter);
    this.nameLb.textFlow = nameOfFighter(fighter, false);
    this.mvpImg.visible = isBest;
    for (const at of [0, 1, 2] as const) {
      const value = featsOf(fighter)[at];
      // A feat that nobody on the side has done has a total of 0; the check turns that into a
      // share of 0 instead of a division by it. Shares are rounded down, so three equal heroes
      // show 33% each and not 100 together.
      const share = totals[at] ? Math.floor((100 * value) / totals[at]) : 0;
      this[`valueLb${at}`].text = formatCount(value);
      this[`shareBar${at}`].value = share;
      this[`shareBar${at}`].label = `${share}%`;
    }
  }
}

const MailReportAtkDetailOutputSkin = skin(
  { width: 564, height: mostRows * 78 + 20 },
  image('bgImg', whole),
  rowGroup('rows', { row: MailReportAtkDetailOutputHero, flow: 'column', left: 0, right: 0, top: 10, bottom: 10 }),
);

/** What each hero of a side has dealt, taken and healed. "army1" is the attacker. */
export class MailReportDetailInfoView extends withSkin(Component, MailReportAtkDetailOutputSkin) {
  constructor(fight: Lineups, side: 'army1' | 'army2', isOwnAttack: boolean) {
    super();
    this.make();
    const fighters = (side === 'army1' ? fight.offF : fight.defeF) ?? [];
    const totals = ([0, 1, 2] as const).map((at) => sumOf(fighters.map((fighter) => featsOf(fighter)[at])));
    const best = topPerformer(fighters);
    // True for the player's own side: the attacker if the attack was his, the defender if it was
    // not.
    this.bgImg.source = sideGround((side === 'army1') === isOwnAttack);
    // Always six rows, the ones beyond the fighters without a hero. On a side with no fighters
    // `isBest` is true in each, as undefined equals undefined, but a row without a hero returns
    // before it reads that.
    this.rows.data = Array.from({ length: mostRows }, (_, at) => ({
      fighter: fighters[at],
      totals,
      isBest: fighters[at] === best,
    }));
  }
}

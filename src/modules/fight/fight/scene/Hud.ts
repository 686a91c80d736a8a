/*
 * Fills the parts round the field from a battle and keeps them up to date. `show` sets everything
 * anew, above all the maximum of each troop bar; after that `updateGameHp` adds changes to what
 * the bar holds, and `showTime` counts down. The bars are the only record of the troops here, so
 * `show` must come before the first change. The heads are handed to the units' gauges.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { formatStock } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { PartsOf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { GuideConst, GuideFingerDir } from '#framework/ids/GuideConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { GuideConfig } from '#modules/mission/guide/GuideConfig.ts';
import { FightInfluence } from '../FightConst.ts';
import type { FightHeroHead } from '../hud/FightHeroHead.ts';
import type { FightViewSkin } from './FightViewSkin.ts';
import type { Playback } from './Playback.ts';
import { speedOfLord } from './Switches.ts';

/** What stands round the field: both lords with their troops, the countdown, the viewer's six heads. */
export class Hud {
  /**
   * The seconds on display, so that the label is written once a second and not on each call.
   * Undefined at first, which makes the first call write.
   */
  private shownSeconds: number | undefined;

  constructor(private readonly parts: PartsOf<typeof FightViewSkin>) {}

  private get heads(): FightHeroHead[] {
    const { heroHead1, heroHead2, heroHead3, heroHead4, heroHead5, heroHead6 } = this.parts;
    return [heroHead1, heroHead2, heroHead3, heroHead4, heroHead5, heroHead6];
  }

  private partsOf(side: FightInfluence) {
    const { parts } = this;
    const hand = side === FightInfluence.LD ? 'left' : 'right';
    return { bar: parts[`${hand}HpBar`], face: parts[`${hand}HeadImg`], nameLb: parts[`${hand}NameLb`] };
  }

  /** Without a battle everything is empty. */
  show(battle: Playback | undefined): void {
    for (const side of Object.values(FightInfluence)) {
      const { bar, face, nameLb } = this.partsOf(side);
      const { name = '', head = '', units = [] } = battle?.sides[side] ?? {};
      face.face = true;
      // A head may be a number with an icon in the table or a picture's path. A path such as
      // 'hero/luBu' is no number, so when the lookup yields nothing the text itself is the source.
      face.source = AvatarConfig.getIconStr(Number(head)) || String(head || '');
      nameLb.text = App.tr(3501, name);
      // The troops at the start are the full bar: six units of 2400 make 14,400. This has to be
      // set before `showTroops`, which limits the value to it.
      bar.maximum = units.reduce((sum, unit) => sum + unit.getTrp(), 0);
      this.showTroops(side, bar.maximum);
    }
    for (const [at, panel] of this.heads.entries()) {
      // Positions count from 1, the list of heads from 0. A position without a unit gets an empty
      // head.
      const unit = battle?.armies.getHero(FightInfluence.LD, at + 1);
      if (unit) unit.gauges.setHeroHead(panel);
      else panel.setNull();
    }
    this.showTime(battle?.time ?? 0);
  }

  updateGameHp(side: FightInfluence, change: number): void {
    this.showTroops(side, this.partsOf(side).bar.value + change);
  }

  private showTroops(side: FightInfluence, troops: number): void {
    const { bar } = this.partsOf(side);
    // What goes past either end is dropped, not remembered: with 100 left, a loss of 300 gives 0,
    // and 50 regained then show as 50.
    bar.value = Math.max(0, Math.min(bar.maximum, troops));
    bar.label = formatStock(bar.value);
  }

  showTime(left: number): void {
    // Rounded up, so 59,001 ms show as 60 seconds and 0 appears only when the time is over.
    const seconds = Math.max(0, Math.ceil(left / 1000));
    if (seconds !== this.shownSeconds) this.parts.timeLb.text = App.tr(3502, DateUtils.formatByType(1000 * seconds, 3));
    this.shownSeconds = seconds;
  }

  onResize(width: number): void {
    // 248 is the margin of 98 on both sides and a gap of 52 for the swords. A width of 640 gives
    // bars of 196, from 98 to 294 and from 346 to 542.
    for (const side of Object.values(FightInfluence)) this.partsOf(side).bar.width = (width - 248) / 2;
  }

  /** Some early posts of the campaign point out a control. */
  showHint(post: number): void {
    const { guideStateGrp, speedBtn } = this.parts;
    const guide = App.NewGuideManager;
    const { fingerid = 0, tip, tippoint } = GuideConfig.getChatByDragonId(post) ?? {};
    const target = { [GuideConst.fight_state_btn]: guideStateGrp, [GuideConst.fight_speed_btn]: speedBtn }[fingerid];
    // A post that points at neither control gives no hint, and neither does the speed button once
    // the speed is above 1.
    if (!target || (target === speedBtn && speedOfLord() > 1)) return;
    // The offset of the tip is written as 'x:y'; a number left out counts as 0.
    const [x = 0, y = 0] = toNumbers(tippoint, ':');
    guide?.setFingerInUi(target, true);
    if (target === speedBtn) guide?.setDir(GuideFingerDir.LeftTop);
    guide?.setTipInUi(target, tip, x, y);
  }

  close(): void {
    for (const panel of this.heads) panel.close();
  }
}

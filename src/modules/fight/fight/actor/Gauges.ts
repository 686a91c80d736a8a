import { FunctionID } from '#boot/platform/FunctionID.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Point, Rect } from '#framework/kit/MathUtils.ts';
import { clearest, hiddenBy, moved, waysTo } from '../effects/spots.ts';
import { FightConfig } from '../FightConfig.ts';
import type { FightHeroHead } from '../hud/FightHeroHead.ts';
import { FightHeroHp } from '../hud/FightHeroHp.ts';
import { FightHeroIcon } from '../hud/FightHeroIcon.ts';
import { FightHeroState } from '../hud/FightHeroState.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import type { FightHero } from './FightHero.ts';

/** How high a figure is up to its crown, below which no gauge reaches. */
const crown = 90;
/** The panel of "Details" with the sign of its level, from the unit's point. */
const panel = { x: -54, width: 108, height: 26 };
const panelWays = waysTo([0, 14, -14, 28, -28, 42, -42], [0, 8, -12, -24]);
const here = { x: 0, y: 0 };
/** Milliseconds of battle time in which a panel makes most of its way to another place. */
const slideTime = 120;

/** All that tells how a unit fares: the bar, panel or small head above it, its head panel, and its rising numbers. */
export class Gauges {
  readonly stateUi: FightHeroState | undefined;
  /** A boss is taller. */
  barOffsetY = 0;
  private readonly hpUi: FightHeroHp | undefined;
  private readonly headIcon: FightHeroIcon | undefined;
  private heroHead: FightHeroHead | undefined;
  private isShowState = false;
  private isHidden = false;
  /** Numbers that wait for their turn, so that they don't cover each other. */
  private readonly flyBoolds: { readonly at: Point; readonly text: string; readonly font: string }[] = [];
  private flyBooldsCd = 0;
  /** How far the panel stands aside, and how far it shall. */
  private aside: Point = here;
  private wantedAside: Point = here;

  constructor(
    private readonly field: Battlefield,
    private readonly hero: FightHero,
  ) {
    const { hp, hpMax, influence, heroInfo } = hero;
    const { headGroup, hpGroup, stateGroup } = field.layers;
    if (platform.enableFunc(FunctionID.H5_HERO_MODEL)) {
      this.headIcon = headGroup.add(new FightHeroIcon());
      this.headIcon.initData(heroInfo.hid, heroInfo.npc, hp, hpMax, influence);
    } else {
      this.hpUi = hpGroup.add(new FightHeroHp());
      this.hpUi.initData({ hp, hpMax, influence });
      this.stateUi = stateGroup.add(new FightHeroState());
      this.stateUi.initData(heroInfo.lvl ?? 0, hp, hpMax, influence, heroInfo.nature);
    }
  }

  setHeroHead(panel: FightHeroHead): void {
    this.heroHead = panel;
    panel.setHeroData(this.hero.heroInfo);
    panel.initHpData(this.hero.hp, this.hero.hpMax);
    panel.initAngerData(0, FightConfig.getInitNumber('angerTop'));
  }

  follow(): void {
    this.place(this.hpUi, -32, -90, 12);
    this.place(this.stateUi, -48, -90, panel.height, this.aside);
    this.place(this.headIcon, -42, -82, 14);
  }

  /** Each has its place beside the unit's point, and is drawn above the crown, wherever that is. */
  private place(part: Part | undefined, x: number, y: number, height: number, aside = here): void {
    if (!part) return;
    const { hero, barOffsetY } = this;
    part.x = hero.x + x;
    part.y = hero.y + y + barOffsetY;
    part.anchorX = -aside.x;
    part.anchorY = y + barOffsetY + crown * hero.mc.scale + height - aside.y;
  }

  /** Has the panel slide to where it hides no face, and no other panel. Gives the place that it takes. */
  clearPanel(faces: readonly Rect[], others: readonly Rect[]): Rect[] {
    if (!this.stateUi?.visible) return [];
    const { x, y, mc } = this.hero;
    const height = panel.height + this.stateUi.iconsHeight;
    const place = { ...panel, x: x + panel.x, y: y - crown * mc.scale - height, height };
    this.wantedAside = clearest(panelWays, (way) => {
      const tried = moved(place, way);
      return { faces: hiddenBy(tried, faces), others: hiddenBy(tried, others) };
    });
    return [moved(place, this.wantedAside)];
  }

  private slidePanel(elapsed: number): void {
    const { aside, wantedAside: to } = this;
    if (aside === to) return;
    const share = Math.min(1, elapsed / slideTime);
    const next = { x: aside.x + share * (to.x - aside.x), y: aside.y + share * (to.y - aside.y) };
    this.aside = Math.hypot(to.x - next.x, to.y - next.y) < 0.5 ? to : next;
    this.follow();
  }

  setHp(hp: number): void {
    for (const gauge of [this.hpUi, this.headIcon, this.heroHead]) gauge?.setHp(hp);
    this.stateUi?.setTroops(hp);
  }

  setAnger(anger: number): void {
    this.heroHead?.setAnger(anger);
  }

  updateShowState(isShown: boolean): void {
    this.isShowState = isShown;
    this.field.isSortWanted = true;
    this.setHidden(this.isHidden);
  }

  /** Hides all gauges while the unit lies dead. */
  setHidden(isHidden: boolean): void {
    this.isHidden = isHidden;
    this.stateUi?.setIsShowState(this.isShowState && !isHidden);
    this.hpUi?.setIsShowState(this.isShowState);
    if (this.headIcon) this.headIcon.visible = !isHidden;
  }

  queueNumber(text: string, font: string): void {
    this.flyBoolds.push({ at: this.hero.breast, text, font });
    this.doFlyBlood();
  }

  private doFlyBlood(): void {
    const next = this.flyBooldsCd <= 0 && this.flyBoolds.shift();
    if (!next) return;
    this.flyBooldsCd = FightConfig.getInitNumber('bloodTime');
    this.field.floating.number(next.at, next.text, next.font);
  }

  updateNumbers(elapsed: number): void {
    if (this.flyBooldsCd <= 0) return;
    this.flyBooldsCd -= elapsed;
    this.doFlyBlood();
  }

  updateBar(elapsed: number): void {
    this.hpUi?.update(elapsed);
    this.slidePanel(elapsed);
  }

  release(): void {
    for (const part of [this.hpUi, this.stateUi, this.headIcon]) part?.destroy();
  }
}

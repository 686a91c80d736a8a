import { FunctionID } from '#boot/platform/FunctionID.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { FightConfig } from '../FightConfig.ts';
import type { FightHeroHead } from '../hud/FightHeroHead.ts';
import { FightHeroHp } from '../hud/FightHeroHp.ts';
import { FightHeroIcon } from '../hud/FightHeroIcon.ts';
import { FightHeroState } from '../hud/FightHeroState.ts';
import type { Battlefield } from '../scene/Battlefield.ts';
import type { FightHero } from './FightHero.ts';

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
    this.place(this.hpUi, -32, -90);
    this.place(this.stateUi, -48, -90);
    this.place(this.headIcon, -42, -82);
  }

  private place(part: Part | undefined, x: number, y: number): void {
    if (!part) return;
    part.x = this.hero.x + x;
    part.y = this.hero.y + y + this.barOffsetY;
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
  }

  release(): void {
    for (const part of [this.hpUi, this.stateUi, this.headIcon]) part?.destroy();
  }
}

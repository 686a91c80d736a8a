import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Plane } from '#engine/display/Plane.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { LivePool } from '#modules/fight/fight/effects/LivePool.ts';
import { FightInfluence } from '#modules/fight/fight/FightConst.ts';
import { FightHeroBase } from '#modules/fight/fight/standalone/FightHeroBase.ts';
import { Squad, squadPlaces, standaloneUnit } from '#modules/fight/fight/standalone/Squad.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { BossConfig } from '../BossConfig.ts';
import { BossBloodFlyType } from '../BossConst.ts';
import type { BossFighter, BossHit, BossUpdate } from '../messages.ts';
import { BossBloodFlyView } from './BossBloodFlyView.ts';

/** Where the boss stands, unless his row of the setting `move` shifts him. */
const bossSpot: Point = { x: 430, y: 210 };
const killerSpot: Point = { x: 360, y: 400 };
const plan = { from: { x: -100, y: 573 }, to: { x: 314, y: 280 }, target: bossSpot, launch: 'bf_2' } as const;
const bossScale = 1.5;
const wound = 'plix_sjxg_ty_001';
const wounds = ['bf1', 'bf2', 'bf3'] as const;
/** The title of whoever has killed the boss. */
const slayerTitle = 39_024;

const greatBlows: Readonly<Record<number, string>> = {
  [BossBloodFlyType.LastGasp]: 'v1_font_zuizhongyiji_png',
  [BossBloodFlyType.Shock]: 'v1_font_zhenhanyiji_png',
  [BossBloodFlyType.Strongest]: 'v1_font_zuiqiangyiji_png',
};
/** Left edges of their words, one after the other. */
const blowSides = [-80, -180] as const;

function spotOf(monster: number): Point {
  const moves = String(BossConfig.getInitByKey('move') ?? '').split(';');
  const [, x = 0, y = 0] = moves.map((move) => move.split(',').map(Number)).find(([id]) => id === monster) ?? [];
  return { x: bossSpot.x + x, y: bossSpot.y + y };
}

function woundOn(group: Plane, { x, y }: Point): SkeletonEx {
  const effect = assign(new SkeletonEx(group), { touchEnabled: false });
  effect.setPosition(x, y);
  effect.initData(wound);
  return effect;
}

const bleed = (effect: SkeletonEx) =>
  effect.gotoAction(wounds[Math.floor(Math.random() * wounds.length)] ?? wounds[0], 1);

/** The boss, those who strike him, and whoever has killed the last one. It decides nothing. */
export class BossFigures {
  private monster = 0;
  private boss: FightHeroBase | undefined;
  private killer: FightHeroBase | undefined;
  private readonly squad: Squad;
  /** Blows on the boss, and on each of the others. */
  private bossWound: SkeletonEx | undefined;
  private squadWounds: readonly SkeletonEx[] = [];
  private readonly blows = new LivePool(BossBloodFlyView);
  private side = 0;

  constructor(
    private readonly bossGrp: Plane,
    private readonly heroGrp: Plane,
    private readonly shotGrp: Plane,
    private readonly tapped: () => unknown,
  ) {
    this.squad = new Squad(heroGrp, shotGrp, plan);
  }

  // ---- the boss ----

  placeBoss(army: number): void {
    const monster = Number.parseInt(String(NpcConfig.getGroup(army)?.front), 10);
    if (!monster || monster === this.monster) return;
    this.monster = monster;
    if (!this.boss) {
      this.boss = new FightHeroBase();
      this.boss.setView(this.bossGrp);
      this.boss.setClickHandler(this.tapped);
    } else this.boss.clearMc();
    this.boss.initData({ rptUnit: standaloneUnit(monster, 1), influence: FightInfluence.RU });
    this.boss.setScale(bossScale);
    const { x, y } = spotOf(monster);
    this.boss.setPos(x, y);
  }

  /** `isSeen`: he falls before the eyes of the player; else he lies there already. */
  setAlive(isAlive: boolean, isSeen: boolean): void {
    if (!this.boss || isAlive === this.boss.getIsAlive()) return;
    if (isAlive || !isSeen) this.boss.setAlive(isAlive);
    if (isAlive) this.boss.doStand();
    else this.boss.doDie();
  }

  hit(hit: BossHit): void {
    const { boss } = this;
    if (!boss) return;
    if (hit.t === BossBloodFlyType.Normal) {
      boss.doFlyBlood(formatCount(-hit.d));
      return;
    }
    if (hit.t === BossBloodFlyType.LastGasp && boss.getIsAlive()) boss.doDie();
    const blow = this.blows.pop();
    blow.setFontImg(greatBlows[hit.t] ?? '');
    blow.setData(hit);
    const [, top] = boss.getMcPos();
    const y = top - 40;
    boss.addContent(assign(blow, { x: blowSides[this.side], y, alpha: 1 }));
    this.side = 1 - this.side;
    Tween.get(blow)
      .to({ y: y - 44 }, 170)
      .to({ y: y - 54 }, 120)
      .to({ y: y - 72 }, 260)
      .to({ y: y - 86, alpha: 0 }, 290)
      .call(() => this.blows.push(blow));
  }

  // ---- those who strike him ----

  get hasSquad(): boolean {
    return this.squad.figures.length > 0;
  }

  /** The fighters march in, strike twice and fall. Then `over` is called, unless somebody else came or all left before. */
  enterSquad(fighters: readonly BossFighter[], over: () => unknown): void {
    const recruits = fighters
      .map(({ v: hid, k: owner }) => ({ hid, owner, kind: HeroConfig.getInfo(hid)?.kind ?? HeroKind.Infantry }))
      .sort((a, b) => a.kind - b.kind);
    this.squad
      .enter(recruits, 3000)
      .wait(500)
      .call(() => this.volley())
      .wait(100)
      .call(() => this.showWounds())
      .wait(900)
      .call(() => this.volley(() => this.fall(over)))
      .wait(100)
      .call(() => this.showWounds());
  }

  private volley(struck?: () => unknown): void {
    this.squad.strike(struck);
    this.boss?.doAtkB();
    if (!this.hasSquad) struck?.();
  }

  private fall(over: () => unknown): void {
    Tween.get(this.heroGrp)
      .wait(200)
      .call(() => this.squad.fall())
      .wait(500)
      .to({ alpha: 0 }, 800)
      .call(over);
  }

  private showWounds(): void {
    const isRider = this.boss?.getHeroInfo()?.kind === HeroKind.Sowar;
    const { x, y } = spotOf(this.monster);
    this.bossWound ??= woundOn(this.bossGrp, isRider ? { x: x - 15, y: y - 10 } : { x: x - 10, y: y + 10 });
    if (this.squadWounds.length === 0) this.squadWounds = squadPlaces.map((place) => woundOn(this.heroGrp, place));
    bleed(this.bossWound);
    for (const [at, effect] of this.squadWounds.entries()) if (this.squad.figures[at]) bleed(effect);
  }

  clearSquad(): void {
    this.squad.release();
    for (const effect of this.squadWounds) effect.destroy();
    this.squadWounds = [];
  }

  // ---- whoever has killed the last one ----

  showKiller({ h, n, sn }: NonNullable<BossUpdate['k']>): void {
    if (this.killer) return;
    const title = ItemConfig.getItemData(slayerTitle);
    this.killer = new FightHeroBase();
    this.killer.initData({ rptUnit: standaloneUnit(h, 0), influence: FightInfluence.LD });
    this.killer.setView(this.shotGrp);
    this.killer.setPos(killerSpot.x, killerSpot.y);
    this.killer.setName(n, sn);
    if (title) this.killer.setTitleLab({ name: title.name, quality: title.quality ?? 0 });
  }

  clearKiller(): void {
    this.killer?.release();
    this.killer = undefined;
  }

  /** Takes away all figures. The field can be used again. */
  release(): void {
    for (const blow of this.blows.live) Tween.remove(blow);
    this.blows.dispose();
    this.clearSquad();
    this.clearKiller();
    this.boss?.release();
    this.bossWound?.destroy();
    this.boss = this.bossWound = undefined;
    this.monster = 0;
  }
}

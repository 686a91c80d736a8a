import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import type { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import type { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import type { SpritePools, TroopBar } from './SpritePools.ts';

/** Milliseconds for which the burst of a fight shows. */
const burstTime = 2000;

export function showAt(piece: Part, x: number, y: number): void {
  piece.x = x;
  piece.y = y;
  piece.visible = true;
}

export function hide(piece: Part | undefined): void {
  if (piece) piece.visible = false;
}

/**
 * Part of `DotBase`: shield, fire, swords and the bars of bosses. Each is borrowed when first needed, and only hidden
 * after.
 */
export class DotEffects {
  /** Absent while the sprite lies in its pool. */
  protected worldLayer: SpritePools | undefined;
  private protectAnim: SkeletonEx | undefined;
  private fireAnim: SkeletonEx | undefined;
  private fireAnimAction = '';
  private headFightAnim: SkeletonEx | undefined;
  private sysCityFightAnim: SkeletonEx | undefined;
  private mcFireAnim: MovieClipEx | undefined;
  /** An object is one boss at most, so all three kinds share it. */
  private troopBar: TroopBar | undefined;

  protected get pools(): SpritePools {
    if (!this.worldLayer) throw new Error('A sprite draws after its release');
    return this.worldLayer;
  }

  /** `left` is milliseconds; -1 for a shield that stays. */
  setProtectData(left: number, x: number, y: number, scale: number): void {
    this.stopProtectAnim();
    if (left !== -1 && left <= 0) return;
    this.protectAnim ??= started(this.pools.popProtectAnim(), 'plix_sj_bhz_001', () => 'bf');
    this.protectAnim.setScale(scale);
    showAt(this.protectAnim, x, y);
    if (left > 0) App.TimerManager.doTimer(left, 1, this.stopProtectAnim, this);
  }

  /** A shield as wide as the walls of a town of two by two tiles with that middle. */
  protected setTownShield(left: number, x: number, y: number): void {
    this.setProtectData(left, x + 28, y + 4, 2);
  }

  stopProtectAnim(): void {
    if (!this.protectAnim) return;
    hide(this.protectAnim);
    App.TimerManager.remove(this.stopProtectAnim, this);
  }

  playFireAnim(x: number, y: number, action: string): void {
    this.fireAnimAction = action;
    replay(this.fireAnim, action);
    this.fireAnim ??= started(this.pools.popFireAnim(), 'plix_xit_rs_001', () => this.fireAnimAction);
    showAt(this.fireAnim, x, y);
  }

  stopFireAnim(): void {
    hide(this.fireAnim);
  }

  playHeadFightAnim(x: number, y: number): void {
    replay(this.headFightAnim, 'bf');
    this.headFightAnim ??= started(this.pools.popSwordAnim(), 'plix_qjtx_xa_s_001', () => 'bf');
    showAt(this.headFightAnim, x, y);
  }

  stopHeadFightAnim(): void {
    hide(this.headFightAnim);
  }

  playSysCityFightAnim(x: number, y: number): void {
    replay(this.sysCityFightAnim, 'bf');
    this.sysCityFightAnim ??= started(this.pools.popFireAnim(), 'cczd_db_gc_001', () => 'bf');
    showAt(this.sysCityFightAnim, x, y);
    App.TimerManager.doTimer(burstTime, 1, this.stopSysCityFightAnim, this);
  }

  stopSysCityFightAnim(): void {
    if (!this.sysCityFightAnim) return;
    hide(this.sysCityFightAnim);
    App.TimerManager.remove(this.stopSysCityFightAnim, this);
  }

  playMcFireAnim(x: number, y: number, scale: number): void {
    this.mcFireAnim ??= this.pools.popMcFireAnim();
    this.mcFireAnim.setScale(scale);
    showAt(this.mcFireAnim, x, y);
  }

  stopMcFireAnim(): void {
    hide(this.mcFireAnim);
  }

  setNanmanHp(left: number, all: number, x: number, y: number): void {
    this.troopBar ??= this.pools.popDotHp();
    showAt(this.troopBar, x, y);
    this.troopBar.setHp(left, all);
  }

  readonly setDongZhuoHp = this.setNanmanHp;
  readonly setZhangJiaoHp = this.setNanmanHp;

  /** Gives back all effects, also those that are still loading. */
  protected releaseEffects(pools: SpritePools): void {
    this.stopProtectAnim();
    this.stopSysCityFightAnim();
    if (this.protectAnim) pools.pushProtectAnim(this.protectAnim);
    if (this.fireAnim) pools.pushFireAnim(this.fireAnim);
    if (this.headFightAnim) pools.pushSwordAnim(this.headFightAnim);
    if (this.sysCityFightAnim) pools.pushFireAnim(this.sysCityFightAnim);
    if (this.mcFireAnim) pools.pushMcFireAnim(this.mcFireAnim);
    if (this.troopBar) pools.pushDotHp(this.troopBar);
    this.protectAnim = this.fireAnim = this.headFightAnim = this.sysCityFightAnim = undefined;
    this.mcFireAnim = this.troopBar = undefined;
  }
}

/** The action is asked for when the effect has loaded: it may have changed by then. */
function started(effect: SkeletonEx, name: string, action: () => string): SkeletonEx {
  effect.initData(name, () => effect.gotoAction(action()));
  return effect;
}

function replay(effect: SkeletonEx | undefined, action: string): void {
  if (effect?.getIsLoaded()) effect.gotoAction(action);
}

import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import type { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { worldModel } from '../../neighbours.ts';
import type { ViewDotMsg } from '../../records/ViewDotMsg.ts';
import { OwnerType } from '../../WorldEnums.ts';
import { WorldUtils } from '../../WorldUtils.ts';
import { MapEffect } from '../MapEffect.ts';
import type { MapSprites } from '../MapSprites.ts';

/** The clash where an army meets rebels or storms a city. The army is hidden meanwhile. */
export class FightEffects {
  private readonly playing = new Set<MovieClipEx | SkeletonEx>();

  constructor(
    private readonly group: Group,
    private readonly sprites: MapSprites,
  ) {}

  showWorldFight(row: number, col: number, army: number): void {
    const dot = worldModel().getViewDotMsgByDotKey(WorldUtils.getDotKey(row, col));
    if (dot?.t === ViewDotType.rebel || dot?.t === ViewDotType.rebelBoss) this.hit(dot, army);
    else if (dot?.t === ViewDotType.playerCity) this.storm(dot, army);
  }

  /** What is still loading is never shown. */
  release(): void {
    for (const effect of this.playing) effect.destroy();
    this.playing.clear();
  }

  private hit(rebels: ViewDotMsg, army: number): void {
    const clip = assign(new MovieClipEx(), { anchorX: 135, anchorY: 68, ...rebels.getMapPos() });
    const end = this.begin(clip, army);
    clip.setScale(1.4);
    clip.initMc('plix_jsdt_gjtx', () => {
      this.hideRebels(rebels, true);
      clip.gotoAction('act', 1, () => {
        this.hideRebels(rebels, false);
        end();
      });
    });
  }

  /** The sprite is looked for anew: by now it may show another object. */
  private hideRebels({ startDotKey, t }: ViewDotMsg, hides: boolean): void {
    worldModel().setIsRebelAnimHide(startDotKey, hides);
    this.sprites.getDotBase(startDotKey, t)?.updateView();
  }

  private storm(city: ViewDotMsg, army: number): void {
    const { x, y } = city.getMapPos();
    const siege = assign(new MapEffect(), { x: x - 100, y });
    const end = this.begin(siege, army);
    const isMine = WorldUtils.getDotOwnerType(city) === OwnerType.Me;
    siege.initData(isMine ? 'pzk_gc_bx_002' : 'pzk_gc_bx_001', () => siege.gotoAction('bf', 1, end));
  }

  /** Gives what ends the effect. */
  private begin(effect: MovieClipEx | SkeletonEx, army: number): () => void {
    this.playing.add(this.group.add(effect));
    worldModel().setIsWarLineHide(army, true);
    return () => {
      worldModel().setIsWarLineHide(army, false);
      this.playing.delete(effect);
      effect.destroy();
    };
  }
}

/*
 * Types only, for the display pieces that map sprites borrow and hand back. Each plate type is a
 * `Part` with the one method that fills it, so borrowers don't depend on the classes that draw the
 * plates. A piece goes back through the push method that matches its pop.
 */
import type { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import type { Colour } from '#engine/text/colour.ts';
import type { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import type { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import type { WorldGpId } from '../WorldEnums.ts';

export type LevelBadge = Part & { initData(level: number): void };
/**
 * `DotName` takes a `level` of 0 as none and hides the level box.
 */
export type NamePlate = Part & { initData(name: string, level: number, colour: Colour, isLarge: boolean): void };
export type TextPlate = Part & { initData(name: string): void };
export type TroopBar = Part & { setHp(left: number, all: number): void };

/** What sprites borrow from the map. A piece comes in its group, and an effect is released when it is given back. */
export interface SpritePools {
  popImg(group: WorldGpId): Image;
  pushImg(image: Image): void;
  popLight(): Image;
  pushLight(image: Image): void;
  popDotSign(): TextPlate;
  pushDotSign(plate: TextPlate): void;
  popDotLv(): LevelBadge;
  pushDotLv(badge: LevelBadge): void;
  popDotName(): NamePlate;
  pushDotName(plate: NamePlate): void;
  popDotTaiShouName(): TextPlate;
  pushDotTaiShouName(plate: TextPlate): void;
  popDotHp(): TroopBar;
  pushDotHp(bar: TroopBar): void;
  popProtectAnim(): SkeletonEx;
  pushProtectAnim(effect: SkeletonEx): void;
  /**
   * `DotEffects` borrows from here for the fire and for the burst of a city fight, so one sprite
   * can hold two at once.
   */
  popFireAnim(): SkeletonEx;
  pushFireAnim(effect: SkeletonEx): void;
  popSwordAnim(): SkeletonEx;
  pushSwordAnim(effect: SkeletonEx): void;
  /** A fire, which plays already. */
  popMcFireAnim(): MovieClipEx;
  pushMcFireAnim(clip: MovieClipEx): void;
}

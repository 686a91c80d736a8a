import { UIUtils } from '#common/look/UIUtils.ts';
import { Image } from '#engine/display/Image.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import type { SkeletonEx } from '#framework/animation/SkeletonEx.ts';
import { stride } from '../../armies/Column.ts';
import { DotHp, DotLv, DotName, DotSign, DotTaiShouName } from '../sprites/plates.ts';
import type { SpritePools } from '../sprites/SpritePools.ts';
import type { WorldGpId } from '../WorldEnums.ts';
import { IdleList } from './IdleList.ts';
import { MapEffect } from './MapEffect.ts';
import type { MapGroups } from './MapGroups.ts';

/** Milliseconds between two pictures of an effect: many of them may stand on the map for hours. Every other with the marches. */
const interval = stride / 2;
const centred = { anchorX: '50%', anchorY: '50%' } as const;

/** The pools from which sprites borrow. */
export class MapPieces implements SpritePools {
  private readonly lights: IdleList<Image>;
  private readonly signs: IdleList<DotSign>;
  private readonly badges: IdleList<DotLv>;
  private readonly names: IdleList<DotName>;
  private readonly governors: IdleList<DotTaiShouName>;
  private readonly bars: IdleList<DotHp>;
  /** Shields, fires and swords alike: a player that was released keeps nothing of its effect. */
  private readonly effects: IdleList<SkeletonEx>;
  private readonly burnings: IdleList<MovieClipEx>;

  constructor(private readonly groups: MapGroups) {
    const { lamps, dotUp, protect } = groups;
    this.lights = new IdleList(lamps, () => new Image(), { glowing: true });
    this.signs = new IdleList(dotUp, () => new DotSign(), centred);
    this.badges = new IdleList(dotUp, () => new DotLv(), centred);
    this.names = new IdleList(dotUp, () => new DotName(), centred);
    this.governors = new IdleList(dotUp, () => new DotTaiShouName(), centred);
    this.bars = new IdleList(protect, () => new DotHp());
    this.effects = new IdleList<SkeletonEx>(protect, () => new MapEffect(), { interval });
    this.burnings = new IdleList(protect, () => new MovieClipEx(), { anchorX: 115, anchorY: 126, interval });
  }

  popImg = (group: WorldGpId): Image => this.groups.getGrp(group).add(UIUtils.popImage());
  pushImg = (image: Image): void => UIUtils.pushImage(image);
  popLight = (): Image => this.lights.pop();
  pushLight = (image: Image): void => this.lights.push(image);
  popDotSign = (): DotSign => this.signs.pop();
  pushDotSign = (plate: DotSign): void => this.signs.push(plate);
  popDotLv = (): DotLv => this.badges.pop();
  pushDotLv = (badge: DotLv): void => this.badges.push(badge);
  popDotName = (): DotName => this.names.pop();
  pushDotName = (plate: DotName): void => this.names.push(plate);
  popDotTaiShouName = (): DotTaiShouName => this.governors.pop();
  pushDotTaiShouName = (plate: DotTaiShouName): void => this.governors.push(plate);
  popDotHp = (): DotHp => this.bars.pop();
  pushDotHp = (bar: DotHp): void => this.bars.push(bar);

  popProtectAnim = (): SkeletonEx => this.effects.pop();
  pushProtectAnim = (effect: SkeletonEx): void => {
    effect.release();
    this.effects.push(effect);
  };
  popFireAnim = this.popProtectAnim;
  pushFireAnim = this.pushProtectAnim;
  popSwordAnim = this.popProtectAnim;
  pushSwordAnim = this.pushProtectAnim;

  popMcFireAnim(): MovieClipEx {
    const clip = this.burnings.pop();
    clip.initMc('sj_mc_ccrs_1', () => clip.gotoAction('act'));
    return clip;
  }

  pushMcFireAnim(clip: MovieClipEx): void {
    clip.release();
    this.burnings.push(clip);
  }

  clear(): void {
    const { lights, signs, badges, names, governors, bars, effects, burnings } = this;
    for (const list of [lights, signs, badges, names, governors, bars, effects, burnings]) list.clear();
  }
}

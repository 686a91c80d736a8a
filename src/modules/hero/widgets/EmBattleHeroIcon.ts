import { leaf } from '#engine/layout/node.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';
import { HeroUtils } from '../hero/HeroUtils.ts';
import { NpcConfig } from '../monsters/NpcConfig.ts';
import type { HeroHead } from './HeroIconBase.ts';
import { HeroIconBase } from './HeroIconBase.ts';

/** What a head is made from. Each later key holds over the earlier ones. */
interface HeadSource {
  readonly heroData?: HeroHead | undefined;
  readonly monsterId?: number;
  readonly heroId?: number;
  readonly icon?: string;
  readonly kind?: number;
  readonly star?: number;
  readonly nature?: number;
  readonly level?: number;
  /** Open meridians, which colour the stars. */
  readonly mer?: number;
  readonly isSelect?: boolean;
}

/** The head of a hero or monster in formations, reports and offices. A tap on it is its holder's affair. */
export class EmBattleHeroIcon extends HeroIconBase {
  initData({ heroData, monsterId, heroId, isSelect, mer, ...given }: HeadSource): void {
    const rows = [monsterId && NpcConfig.getMonster(monsterId), heroId && HeroConfig.getInfo(heroId)];
    const sources: readonly Partial<HeroHead>[] = [heroData ?? {}, ...rows.map((row) => row || {}), given];
    const last = <Key extends keyof HeroHead>(key: Key) => sources.findLast((source) => source[key])?.[key];
    const id = monsterId ?? last('id') ?? 0;
    const looks = { icon: last('icon'), kind: last('kind'), nature: last('nature'), star: last('star') };
    this.update(
      { id, ...looks, level: given.level || heroData?.level, meridiansNum: mer ?? heroData?.meridiansNum },
      true,
    );
    this.selected(isSelect);
  }

  /** The leader of a group of monsters. */
  initNpcGroupData({ icon, quality, level }: { icon: string; quality?: number; level?: number }): void {
    this.update({ id: 0, icon, level }, true);
    this.frame = quality ? HeroUtils.getHeroIconFrameByQuality(quality) : 'v1_img_touxiangkuangbai_png';
    this.selected(false);
  }

  showBattleHeroData(hero: HeroHead): void {
    this.update(hero, true);
    this.selected(false);
  }

  updateHeroLevel(level: number): void {
    this.write('level', level);
  }

  protected override tapped(): void {}
}

export const embattleHeroIcon = leaf(EmBattleHeroIcon);

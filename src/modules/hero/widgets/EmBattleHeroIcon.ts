import { assign } from '#engine/assign.ts';
import { Image } from '#engine/display/Image.ts';
import { leaf } from '#engine/layout/node.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { OfficialConst } from '#modules/city/offices/OfficialConst.ts';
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
  private minusBtn: Image | undefined;
  private office = 0;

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

  /** With an office he has a sign that dismisses him from it. */
  showBattleHeroData(hero: HeroHead, office?: number): void {
    this.update(hero, true);
    this.selected(false);
    this.office = office ?? 0;
    if (office) this.minusBtn ??= this.addMinus();
    if (this.minusBtn) this.minusBtn.visible = !!office;
  }

  updateHeroLevel(level: number): void {
    this.write('level', level);
  }

  protected override tapped(): void {}

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.minusBtn?.arrange(-10, -10, 42, 42);
  }

  private addMinus(): Image {
    this.touchChildren = true;
    const sign = this.add(assign(new Image('ui/sign-minus'), { touchEnabled: true }));
    return sign.on('tap', (event) => {
      event.stop();
      App.ControllerManager.applyFunc(ControllerConst.Official, OfficialConst.BUILD_OFFICER_REMOVE_REQ, this.office);
    });
  }
}

export const embattleHeroIcon = leaf(EmBattleHeroIcon);

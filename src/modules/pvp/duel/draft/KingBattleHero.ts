import { setGrayFilter } from '#common/look/filters.ts';
import { assign } from '#engine/assign.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { embattleHeroIcon } from '#modules/hero/widgets/EmBattleHeroIcon.ts';
import { KingBattleHeroState } from '../KingBattleConst.ts';
import { KingBattleUtils } from '../KingBattleUtils.ts';

const { UNSEL, MYSEL, ENEMYSEL } = KingBattleHeroState;
const taken = { [UNSEL]: '', [MYSEL]: 'v1_img_wofangyixuan_png', [ENEMYSEL]: 'v1_img_duifangyixuan_png' } as const;
const dimmed = 0x828282;

const KingBattleHeroSkin = skin(
  { width: 86, height: 86 },
  group(
    'cont',
    { ...whole, touchChildren: false },
    image('emptyImg', { source: 'wzdj_wx_touxiangkuang_png', ...whole }),
    embattleHeroIcon('heroIcon', whole),
  ),
  label('tipLb', { left: 0, right: 0, bottom: -1, height: 24, look: 'c lit x', text: tr(10729), touchEnabled: false }),
  image('imgRm', { ...whole, touchEnabled: false }),
);

abstract class DuelHero<Item> extends rowOf(KingBattleHeroSkin)<Item> {
  override touchEnabled = true;

  /** Shows a hero as he fights in the duel; without a hero the place is empty. */
  protected showHero(id: number, isDim: boolean): void {
    const hero = KingBattleUtils.getBattleHero(id);
    this.heroIcon.visible = !!hero;
    this.emptyImg.visible = this.tipLb.visible = !hero;
    if (hero) this.heroIcon.initData({ heroData: hero });
    setGrayFilter(this.cont, isDim || !hero, dimmed);
  }
}

/** A hero whom one of the lords has picked, or 0. */
export class KingBattleHero extends DuelHero<number> {
  protected override dataChanged(): void {
    this.showHero(this.data, false);
  }
}

export interface PoolHero {
  readonly hid: number;
  readonly state: KingBattleHeroState;
  readonly canSelect: boolean;
  /** His place in the whole list. */
  readonly idx: number;
}

/** Larger than those that are picked. */
export const poolSide = 102;

/** A hero of the pools. */
export class KingBattleHeroSelect extends DuelHero<PoolHero> {
  protected override childrenCreated(): void {
    assign<KingBattleHeroSelect>(this, { width: poolSide, height: poolSide });
  }

  protected override dataChanged(): void {
    const { hid, state, canSelect } = this.data;
    this.showHero(hid, !canSelect);
    this.imgRm.source = taken[state];
  }
}

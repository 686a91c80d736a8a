import { fingerAt } from '#common/guide.ts';
import { UIUtils } from '#common/look/UIUtils.ts';
import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { FightKind } from '../BloodWarConst.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';
import { openFormation, sidesOf } from './formation.ts';

interface FightCard {
  /** 1 to 3, the hardest first. */
  readonly id: 1 | 2 | 3;
  readonly bloodWar: BloodWarVo;
  /** The fight slides in. */
  readonly isAction: boolean;
}

/** Widths of the button. */
const [besideChest, wholeColumn] = [124, 212];

const BloodWarSmallItemSkin = skin(
  { width: 564, height: 212 },
  group(
    'cardGp',
    { x: 0, y: 0, width: 564, height: 212 },
    rowPanel({}),
    image('bgImg', { at: [14, 12, 138, 188] }),
    group(
      'foeGp',
      { at: [166, 12, 388, 188] },
      group(
        { at: [0, 0, 160, 188], clip: true, clipCorner: 8 },
        backdrop({ source: 'stage/war', ...whole }),
        image('imgHero', { at: [-8, 0, 176] }),
      ),
      image('ornamentImg', { at: [168, 4, 214] }),
      label('lbName', { at: [168, 46, 216, 28], look: 'c b', leastScale: 0.75 }),
      line(
        { at: [168, 76, 216, 40], gap: 14 },
        label('vLb', { height: 40, look: 'h b' }),
        label('lbGet', { height: 40, look: 'muted b' }),
      ),
    ),
    group('touchGp', { ...whole, touchEnabled: true }),
    button('goBtn', { colour: 'blue', label: tr(3247), at: [338, 138, wholeColumn, 56] }),
    group(
      'boxGp',
      { at: [464, 122, 92, 72] },
      image('imgBbg', { at: [0, 14, 92] }),
      image('imgBox', { source: 'icon/chestSilver', at: [18, 4, 56] }),
    ),
  ),
);

const looks = {
  1: { kind: FightKind.hard, rate: 'hardStarRate', art: '1v1', mark: '', pad: 1 },
  2: { kind: FightKind.medium, rate: 'mediumStarRate', art: '2v2', mark: '1', pad: 2 },
  3: { kind: FightKind.easy, rate: 'easyStarRate', art: '3v3', mark: '2', pad: 3 },
} as const;

/** One of the fights that a stage offers. */
export class BloodWarSmallItemView extends rowOf(BloodWarSmallItemSkin)<FightCard> {
  protected override childrenCreated(): void {
    for (const part of [this.touchGp, this.goBtn]) part.on('tap', this.fight, this);
  }

  private fight(): void {
    const { id, bloodWar } = this.data;
    openFormation(bloodWar, looks[id].kind);
  }

  protected override dataChanged(): void {
    const { id, bloodWar, isAction } = this.data;
    const { kind, rate, art, mark, pad } = looks[id];
    const lineup = bloodWar.cinfo?.osList[kind];
    const monster = lineup && NpcConfig.getMonster(lineup.id);
    this.bgImg.source = `v1_img_${art}xuanze_png`;
    this.ornamentImg.source = `xz_huawen${mark}_png`;
    this.imgBbg.source = `xz_baoxiangdi${pad}_png`;
    this.boxGp.visible = bloodWar.cinfo?.treasure === kind;
    this.foeGp.visible = this.goBtn.visible = !!lineup;
    this.goBtn.width = this.boxGp.visible ? besideChest : wholeColumn;
    this.lbGet.text = App.tr(7820, ChallengeConfig.getNumber(rate));
    this.vLb.text = lineup ? sidesOf(lineup) : '';
    this.lbName.text = App.tr(7823, monster?.name ?? '');
    this.imgHero.source = monster?.icon ?? '';
    fingerAt(this.touchGp, id === 1 && 'blood_first_btn');
    if (isAction) UIUtils.doAddToStageAction(this.cardGp, this.index);
  }
}

import { button } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { KingBattleUtils } from '../KingBattleUtils.ts';

/** From the middle of one hero to that of the next. */
const step = 114;

const KingBattleHeroTipSkin = skin(
  { width: 560, height: 164 },
  group({ left: 0, right: 0, top: 12, bottom: 8 }, frame('ui/panel-chosen')),
  image('arrowImg', {
    source: 'v1_img_jiantou2_png',
    top: -12,
    width: 16,
    rotation: -90,
    anchorX: '50%',
    anchorY: '50%',
  }),
  label('nameLb', { at: [20, 24, 350, 32], look: 'h b' }),
  label('descLb', { at: [20, 58, 380, 90], look: 's lines', leastScale: 0.75 }),
  button('sureBtn', { colour: 'jade', label: tr(10721), at: [416, 58, 124, 56] }),
);

/** Tells of a hero of the pools, below his row, and picks him. */
export class KingBattleHeroTip extends withSkin(Component, KingBattleHeroTipSkin) {
  constructor(private readonly confirm: () => void) {
    super();
  }

  protected override childrenCreated(): void {
    this.sureBtn.on('tap', () => this.confirm());
  }

  showHero(id: number, column = 0): void {
    this.make();
    const hero = KingBattleUtils.getBattleHero(id);
    this.nameLb.text = hero?.name ?? '';
    this.descLb.text = hero?.desc ?? '';
    this.arrowImg.centerX = step * (column - 2);
  }
}

import { skin } from '#engine/layout/node.ts';
import { image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { heroIcon } from './HeroIconBase.ts';

const HeroIconRenderSkin = skin(
  { width: 84, height: 92 },
  heroIcon('iconView', { at: [2, 6, 80, 80], touchEnabled: false }),
  image('upImg', { source: 'v1_img_tubiao14_png', at: [62, 60, 26, 26] }),
);

const canGrow = (hero: HeroData): boolean =>
  (hero.getAttrRedNum() ||
    hero.getExeRedNum() ||
    hero.getStarRedNum() ||
    hero.getFetterRedNum() ||
    hero.getSkillRedNum() ||
    hero.getArtfiactRedNum() ||
    hero.getEquipsCanUseRedNum() ||
    hero.getEquipsRedNum() ||
    hero.getArtfiactUpNum()) > 0;

/** A cell of a strip of heroes, with an arrow on those who can grow. The strip's `onSelect` handles the tap. */
export class HeroIconRender extends rowOf(HeroIconRenderSkin)<HeroData> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.on('tap', () => App.SoundManager?.playEffect(SoundConst.button_effect));
  }

  protected override dataChanged(): void {
    this.iconView.update(this.data, true);
    this.iconView.selected(this.data.isSelected);
    this.upImg.visible = this.data.isOwn && canGrow(this.data);
  }
}

/** The same with the glow of rare heroes and without the arrow. */
export class HeroIconView2 extends HeroIconRender {
  protected override dataChanged(): void {
    this.iconView.update(this.data);
    this.iconView.selected(this.data.isSelected);
    this.upImg.visible = false;
  }
}

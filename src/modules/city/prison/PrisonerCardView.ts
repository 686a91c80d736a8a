import { nameColour } from '#common/items/icons/nameColour.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { getQualityPlusStr } from '#modules/hero/hero/HeroLookRules.ts';
import { qualityOfHero } from '#modules/hero/widgets/heroName.ts';
import type { CaptureVo } from './messages.ts';

export const cardSize = { width: 180, height: 232 } as const;

const PrisonerCardSkin = skin(
  cardSize,
  image({ source: 'ui/panel-light', left: 0, right: 0, top: 0, bottom: 0 }),
  group(
    'cellGp',
    { at: [14, 12, 152, 180], clip: true, clipCorner: 8 },
    image({ source: 'prison/cell', at: [0, 0, 152, 180] }),
    image('heroImg', { at: [4, 10, 144, 180] }),
    image('barsImg', { source: 'prison/bars', at: [0, 0, 152, 180] }),
  ),
  label('nameLb', { at: [6, 194, 168, 32], look: 'c s b', leastScale: 0.7 }),
);

/** A hero behind bars. */
class PrisonerCardView extends withSkin(Component, PrisonerCardSkin) {
  override touchChildren = false;

  /** Shows a captured hero, or an empty cell. */
  updateCapture(capture: CaptureVo | undefined): void {
    this.make();
    this.heroImg.visible = this.barsImg.visible = capture !== undefined;
    if (!capture) return;
    const { hid, lv, qt } = capture;
    const hero = HeroConfig.getInfo(hid);
    const name = (hero?.name ?? '') + getQualityPlusStr(qt);
    this.heroImg.source = hero?.imgcard ?? '';
    const words = App.tr(11110, nameColour(undefined, qualityOfHero(hid), true), name, lv);
    this.nameLb.textFlow = StringUtils.formatTextFlow(words);
  }
}

export const prisonerCard = leaf(PrisonerCardView);

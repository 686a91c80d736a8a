import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import { footButton, tabFoot, tabSize } from '../widgets/furniture.ts';
import { attributePanel } from './AttributePanel.ts';
import { experienceParts, showExperience } from './experience.ts';

const HeroAttrSkin = skin(
  tabSize,
  attributePanel('attributes'),
  button('detailBtn', { colour: 'blue', label: tr(10113), at: [0, 226, 250, 56] }),
  tabFoot(
    'footGp',
    ...experienceParts(346),
    footButton('lvUpBtn', { label: tr(10167) }),
    // The finger stands beside its middle, on the button.
    group('fingerGp', { at: [128, 0, 436, 80], touchEnabled: false, touchChildren: false }),
  ),
);

/** The first tab of a hero's page: his attributes and his level. */
export class HeroAttrView extends viewOf(HeroAttrSkin)<HeroController> {
  protected override childrenCreated(): void {
    this.footGp.touchEnabled = true;
    this.footGp.on('tap', () => {
      fingerTapped('heroAttr_add_btn');
      App.ViewManager.open(ViewConst.HeroLvUpView);
    });
    this.detailBtn.on('tap', () => {
      const hero = this.controller.model.getCurHero();
      if (hero) App.ViewManager.open(ViewConst.AttributeDetailView, hero);
    });
    fingerWaitsAt(this.fingerGp, 'heroAttr_add_btn');
  }

  override *drawAhead(): Generator<void> {
    this.updateByModel();
    yield;
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const hero = this.controller.model.getCurHero();
    if (!hero) return;
    this.attributes.show(hero);
    showExperience(this, hero);
    this.lvUpBtn.dot = hero.isCanLvUp();
  }
}

import { ScrollerArrow } from '#common/lists/ScrollerArrow.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { attributePanel } from '../attributes/AttributePanel.ts';
import { experienceParts, showExperience } from '../attributes/experience.ts';
import { bondCells, bondList } from '../bonds/ItemFetterView.ts';
import type { HeroData } from '../hero/records/HeroData.ts';
import { skillCells, skillList } from '../skills/ItemSkillView.ts';
import { heroStage } from '../widgets/HeroStage.ts';

const HeroShareSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    { title: tr(10170) },
    scroller(
      'page',
      { ...between(112), flow: 'column', gap: 10 },
      heroStage('portrait', { height: 480 }),
      group({ width: 564, height: 80 }, frame('ui/panel-dark'), ...experienceParts(528)),
      attributePanel('attributes'),
      heading({}, tr(10171)),
      skillList,
      heading({}, tr(10172)),
      bondList,
    ),
    footer(
      84,
      footButtons(
        12,
        button({ colour: 'blue', label: tr(10114) }),
        button('detailBtn', { colour: 'blue', label: tr(10113) }),
      ),
    ),
  ),
);

/** A hero as he was shared in the chat, or as a reward shows him. Nothing can be done with him here. */
export class HeroShareView extends viewOf(HeroShareSkin) {
  private hero: HeroData | undefined;

  protected override childrenCreated(): void {
    new ScrollerArrow(this.page).open();
    this.detailBtn.on('tap', () => this.hero && App.ViewManager.open(ViewConst.AttributeDetailView, this.hero));
  }

  override open(hero: HeroData | undefined): void {
    super.open();
    this.hero = hero;
    if (!hero) return;
    this.portrait.show(hero);
    showExperience(this, hero);
    this.attributes.show(hero);
    this.skillList.data = skillCells(hero, 'shared');
    this.bondList.data = bondCells(hero, true);
  }
}

import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { ArmorFosterMaterialView } from './ArmorFosterMaterialView.ts';
import { ArmorFosterStrengthView } from './ArmorFosterStrengthView.ts';

const { ArmorFosterMain: page, ArmorFosterStrength: cards, ArmorFosterMaterial: materials } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ArmorFosterStrength]: ArmorFosterStrengthView;
    [ViewConst.ArmorFosterMaterial]: ArmorFosterMaterialView;
  }
}

const model = () => modelOf(ControllerConst.ArmorFoster);

export class ArmorFosterMainView extends eventTabsPage([tr(1920), tr(1921)], [cards, materials], model, {
  hasPurses: true,
}) {
  protected override _resGroup = 'release_10074';
  override games = [cards, materials];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, cards, { ArmorFosterStrengthView }, this.pageGp);
    App.ViewManager.registerSub(page, materials, { ArmorFosterMaterialView }, this.pageGp);
  }
}

import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { eventTabsPage } from '../activity/hub/eventTabsPage.ts';
import { FeatherFosterMaterialView } from './FeatherFosterMaterialView.ts';
import { FeatherFosterStrengthView } from './FeatherFosterStrengthView.ts';

const { FeatherFosterMain: page, FeatherFosterStrength: cards, FeatherFosterMaterial: materials } = ViewConst;

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.FeatherFosterStrength]: FeatherFosterStrengthView;
    [ViewConst.FeatherFosterMaterial]: FeatherFosterMaterialView;
  }
}

const model = () => modelOf(ControllerConst.FeatherFoster);

export class FeatherFosterMainView extends eventTabsPage([tr(20274), tr(20275)], [cards, materials], model, {
  hasPurses: true,
}) {
  protected override _resGroup = 'release_10079';
  override games = [cards, materials];

  protected override childrenCreated(): void {
    App.ViewManager.registerSub(page, cards, { FeatherFosterStrengthView }, this.pageGp);
    App.ViewManager.registerSub(page, materials, { FeatherFosterMaterialView }, this.pageGp);
  }
}

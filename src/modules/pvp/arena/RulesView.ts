import { HelpDetailView } from '#common/help/HelpDetailView.ts';
import { App } from '#framework/App.ts';

/** Rules of a mode, one line below the other. */
export class RulesView extends HelpDetailView {
  override open(rules = ''): void {
    super.open(App.tr(10480), rules);
  }
}

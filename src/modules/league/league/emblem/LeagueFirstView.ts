import { fingerAt } from '#common/guide.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { LeagueController } from '../LeagueController.ts';

const LeagueFirstSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(5000), dlgHeight: 510 },
    group(
      { at: [34, 62, 524, 160], clip: true },
      frame('ui/panel-dark'),
      image({ source: 'icon/reinforce', at: [40, 26, 108] }),
      image({ source: 'icon/embassy', at: [208, 26, 108] }),
      image({ source: 'icon/castle', at: [376, 26, 108] }),
    ),
    label('descLb1', { at: [44, 236, 504, 84], look: 'lines b' }),
    label('descLb2', { at: [44, 324, 504, 60], look: 'lines muted' }),
    windowButtons(button('knowBtn', { colour: 'gold', label: tr(5010) })),
  ),
);

/** Tells a newcomer what alliances are good for. */
export class LeagueFirstView extends viewOf(LeagueFirstSkin)<LeagueController> {
  protected override childrenCreated(): void {
    this.setResGp('release_leaguefirst');
    fingerAt(this.knowBtn, 'league_know_btn');
    this.knowBtn.on('tap', () => App.ViewManager.closeView(this));
    this.descLb1.text = TipsConfig.getHelpContent(56) ?? '';
    this.descLb2.text = TipsConfig.getHelpContent(57) ?? '';
  }
}

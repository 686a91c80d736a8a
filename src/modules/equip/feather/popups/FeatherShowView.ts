import { toPairList } from '#common/cells/pairs.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { formatRange } from '#common/text/numbers.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { featherIcon } from '../icons/FeatherIconBase.ts';
import type { FeatherVo } from '../records/FeatherVo.ts';

const FeatherShowSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(20756), dlgHeight: 510 },
    featherIcon('icon', { at: [50, 72, 170, 140], touchEnabled: false }),
    image('wingImg', { at: [290, 46, 220, 220] }),
    label('starLb', { at: [50, 216, 170, 32], look: 'c b' }),
    heading({ left: 34, top: 272, width: 524 }, tr(20726)),
    label({ at: [42, 316, 516, 60], look: 's lines', text: tr(20761) }),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(10516) })),
  ),
);

/** Wings that nobody owns yet: stars and skill will come by chance. */
export class FeatherShowView extends viewOf(FeatherShowSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(wing: FeatherVo): void {
    super.open();
    const stars = toPairList(wing.starConf, true).map(({ k }) => k);
    this.icon.update(wing);
    this.icon.showName();
    this.wingImg.source = wing.show;
    this.starLb.text = App.tr(20760, formatRange(stars[0] ?? 0, stars.at(-1)));
  }
}

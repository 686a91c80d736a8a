/*
 * Shows the icon, name, description and source of one item, looked up by the id given to open().
 * The window only informs: its one button closes it. ArtifactSquare opens it when an icon is
 * tapped whose id has no artifact row.
 */
import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { readable } from '#common/text/templates.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArtifactIconBase } from '../icons/ArtifactIconBase.ts';

/**
 * The icon takes no touches, since a tap on the icon of such an item would open this same window
 * again.
 */
const ArtifactTipViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7253) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        leaf(ArtifactIconBase)('artifactIcon', { at: [0, 0, 96, 96], touchEnabled: false }),
        label('nameLb', { at: [112, 0, 412, 96], look: 'h' }),
      ),
      label('descLb', { look: 'lines', width: 524 }),
      label('getLb', { look: 's muted lines', width: 524 }),
    ),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(4011) })),
  ),
);

/** Tells about an item by which artifacts grow. */
export class ArtifactTipView extends viewOf(ArtifactTipViewSkin) {
  protected override childrenCreated(): void {
    this.closeBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open(item: number): void {
    super.open();
    const row = ItemConfig.getItemData(item);
    // For an id without a row the window is open already, but its icon and texts are left
    // untouched.
    if (!row) return;
    this.artifactIcon.setDataById(item);
    this.nameLb.text = row.name;
    this.descLb.textFlow = readable(row.desc ?? '');
    this.getLb.textFlow = readable(App.tr(10619, row.get ?? ''));
    // Only after the texts are set, as their length decides the height.
    fitWindow(this.dlg, this.midGrp);
  }
}

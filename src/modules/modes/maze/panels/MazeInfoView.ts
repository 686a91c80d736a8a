import { button, popupDlg } from '#common/nodes.ts';
import { slot } from '#engine/controls/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { MazeController } from '../MazeController.ts';
import type { MazeSkillVo } from '../records/MazeSkillVo.ts';

const MazeInfoSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(6036), dlgHeight: 300 },
    slot('icon', { at: [32, 90, 96], rank: 3 }),
    label('nameLabel', { at: [146, 88, 342, 32], look: 'night b' }),
    label('desLabel', { at: [146, 122, 342, 76], look: 'night s lines' }),
    popupButtons(button('sureBtn', { colour: 'blue', label: tr(6037) })),
  ),
);

/** What a skill does. */
export class MazeInfoView extends viewOf(MazeInfoSkin)<MazeController> {
  protected override childrenCreated(): void {
    this.sureBtn.on('tap', () => App.ViewManager.closeView(this));
  }

  override open({ icon, name, desc }: Pick<MazeSkillVo, 'icon' | 'name' | 'desc'>): void {
    super.open();
    this.icon.icon = icon;
    this.nameLabel.text = name;
    this.desLabel.text = desc;
  }
}

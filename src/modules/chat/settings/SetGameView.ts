import { FireEventType } from '#boot/platform/FireEventType.ts';
import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { SetOpt } from '#framework/ids/SetOpt.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { SetController } from './SetController.ts';
import { SetGameItemRender } from './SetGameItemRender.ts';

const SetGameSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7514), dlgHeight: 580 },
    heading({ at: [34, 62, 524, 36] }, tr(7515)),
    commonList('list', { row: SetGameItemRender, gap: 8, at: [34, 108, 524, 416] }),
  ),
);

/** The options of the game. */
export class SetGameView extends viewOf(SetGameSkin)<SetController> {
  override open(): void {
    super.open();
    this.list.refreshList(Object.values(SetOpt));
  }

  override updateByModel(model: BaseModel): void {
    if (model === this.controller.model) this.list.refreshDataSource();
  }

  override close(): void {
    super.close();
    if (App.ViewManager.isOpen(ViewConst.SetView)) void platform.fireEvent(FireEventType.DOUYINGKEFU);
  }
}

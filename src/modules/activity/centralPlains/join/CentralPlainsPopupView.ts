import { commonDlg } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CentralPlainsState } from '../CentralPlainsConst.ts';
import type { CentralPlainsController } from '../CentralPlainsController.ts';

/** What the popup lists, and up to three lines of markup above it. */
interface PlainsPopup<Entry = unknown> {
  readonly titleLab: string;
  readonly render: RowClass<Entry>;
  readonly dataList?: readonly Entry[];
  readonly textList?: readonly string[];
}

const line = <const Name extends string>(name: Name) => label(name, { width: 492, height: 26, look: 's b' });

const CentralPlainsPopupSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    {},
    windowMiddle(
      'midGrp',
      {},
      group(
        'textGroup',
        { width: 524 },
        frame('ui/field'),
        group(
          { width: 524, flow: 'column', padding: [10, 0, 10, 16] },
          line('textLb1'),
          line('textLb2'),
          line('textLb3'),
        ),
      ),
      group('listGroup', { width: 524 }),
      label('emptyLb', { width: 524, height: 120, look: 'c muted', text: tr(20813) }),
    ),
  ),
);

/** Title and foot of a window without buttons. */
const around = 124;

/** Armies, or places where they can go. */
export class CentralPlainsPopupView extends viewOf(CentralPlainsPopupSkin)<CentralPlainsController> {
  private popup: PlainsPopup | undefined;
  private rows: RowGroup<unknown> | undefined;

  override open(popup: PlainsPopup): void {
    super.open();
    const { titleLab, render, textList = [] } = popup;
    this.popup = popup;
    this.dlg.title = titleLab;
    this.rows?.destroy();
    this.rows = this.listGroup.add(
      assign(new RowGroup<unknown>(), { name: 'rows', row: render, flow: 'column', gap: 10, width: 524 } as const),
    );
    for (const [at, text] of [this.textLb1, this.textLb2, this.textLb3].entries()) {
      text.visible = at < textList.length;
      text.markup = textList[at] ?? '';
    }
    this.textGroup.visible = textList.length > 0;
    this.refresh();
    this.dlg.dlgHeight = this.midGrp.height + around;
  }

  private refresh(): void {
    const { dataList = [] } = this.popup ?? {};
    this.emptyLb.visible = dataList.length === 0;
    this.listGroup.visible = dataList.length > 0;
    if (this.rows) this.rows.data = [...dataList];
  }

  /** Sign-up ends with the battle, and the battle with its end. */
  override updateByModel(_model: BaseModel, notice?: Notice): void {
    const { s } = this.controller.model;
    const isSignUp = this.popup?.titleLab === App.tr(5415);
    const isOver = s === CentralPlainsState.BattleEnd || (s === CentralPlainsState.BattleIn && isSignUp);
    if (notice === ProtoType.PLAINS_UPDATE_PUSH && isOver) App.ViewManager.closeView(this);
    else this.refresh();
  }

  override close(): void {
    this.popup = undefined;
    super.close();
  }
}

import { askFirst } from '#common/alerts/askFirst.ts';
import { cabinet } from '#common/lists/shelves.ts';
import { button, buttonList, leadButton } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { readable } from '#common/text/templates.ts';
import { emptyNote, plateLine } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ProResolveCategroy } from '#framework/ids/ProResolveCategroy.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BookCategory } from '#modules/equip/book/BookConst.ts';
import { leaveForWorkshop } from '#modules/equip/widgets/leaveForWorkshop.ts';
import { reached } from '#modules/equip/widgets/reached.ts';
import { DevicesConfig } from '../DevicesConfig.ts';
import { DevicesConst } from '../DevicesConst.ts';
import type { DevicesController } from '../DevicesController.ts';
import { DevicesVo } from '../DevicesVo.ts';
import { DevicesCell } from '../icons/DevicesCell.ts';

const { BookStop, BookPiece } = BookCategory;

/** In the row that tells that there is nothing. */
const drawPlace = { at: [376, 24, 172, 56] } as const;

const DevicesPackSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('storeTabs', {
    tabType: TabType.SECTAB,
    names: [tr(21160), tr(7204)],
    views: [BookStop, BookPiece],
    at: [38, 174, 564, 54],
  }),
  cabinet('list', { row: DevicesCell, ...between(238) }, plateLine('tipLb', { at: [102, 4, 360] })),
  emptyNote(
    'noDevices',
    { icon: 'icon/siege', top: 330, title: tr(21178), line: tr(21155) },
    leadButton('drawBtn', { ...drawPlace, label: tr(21183), to: ViewMapingIndex.devicesRec }),
  ),
  emptyNote(
    'noPieces',
    { icon: 'icon/shard', top: 330, title: tr(21179), line: tr(21155) },
    leadButton('drawPiecesBtn', { ...drawPlace, label: tr(21183), to: ViewMapingIndex.devicesRec }),
  ),
  footer(
    84,
    label('roomLb', { at: [24, 12, 320, 60], look: 'night b' }),
    footButtons(12, button('actionBtn', { colour: 'jade' })),
  ),
);

/** The devices that stand in no slot, and the pieces of others. */
export class DevicesPackView extends viewOf(DevicesPackSkin)<DevicesController> {
  private get showsDevices(): boolean {
    return this.storeTabs.getCurView() === BookStop;
  }

  protected override childrenCreated(): void {
    this.storeTabs.on('change', () => {
      this.updateByModel();
      this.list.scrollToTop();
    });
    this.list.onSelect = (entry) => {
      if (entry instanceof DevicesVo) App.ViewManager.open(ViewConst.DevicesDetailView, { vo: entry, showBtn: true });
      else App.ViewManager.open(ViewConst.DevicesComposeView, entry.id);
    };
    this.actionBtn.on('tap', () => {
      const handler = () => this.applyFunc(DevicesConst.DEVICES_ALLCOMPOSE_REQ);
      if (this.showsDevices) leaveForWorkshop(ViewConst.DevicesMainView, ProResolveCategroy.devices);
      else askFirst(App.tr(21170), handler);
    });
  }

  override open(): void {
    super.open();
    this.storeTabs.openSeclect(BookStop);
    this.updateByModel();
  }

  override updateByModel(): void {
    const { showsDevices } = this;
    const { model } = this.controller;
    const entries = model.getListByKind(showsDevices ? BookStop : BookPiece);
    const room = Number(DevicesConfig.getInitValue('warhouseNum'));
    const roomText = App.tr(21161, reached(entries.length < room), entries.length, room);
    this.list.refreshList(entries);
    this.noDevices.visible = showsDevices && entries.length === 0;
    this.noPieces.visible = !showsDevices && entries.length === 0;
    this.tipLb.text = App.tr(showsDevices ? 21162 : 21163);
    this.actionBtn.label = App.tr(showsDevices ? 7216 : 7217);
    this.roomLb.textFlow = readable(showsDevices ? roomText : '');
  }
}

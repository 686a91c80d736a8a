import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { formatStock } from '#common/text/numbers.ts';
import { hall } from '#engine/layout/furniture/halls.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { shareMenu } from '#modules/world/world/popups/ShareMenu.ts';
import { StorageConst } from './StorageConst.ts';
import type { StorageController } from './StorageController.ts';
import { StorageResItemRender } from './StorageResItemRender.ts';
import type { StorageVo } from './StorageVo.ts';
import type { Stock } from './stocks.ts';

const { WOOD, STONE, IRON, FOOD, SILVER } = ResourceConst;

/** Each resource with its output and its limit in the warehouse's record, and its safe and its open stock in the player's. */
const resources = [
  [WOOD, 'oputWood', 'stoWood', 'pw', 'w'],
  [STONE, 'oputStone', 'stoStone', 'pst', 'st'],
  [IRON, 'oputIron', 'stoIron', 'pi', 'i'],
  [FOOD, 'oputFood', 'stoFood', 'pf', 'f'],
  [SILVER, 'oputSilver', 'stoSilver', 'psil', 'sil'],
] as const;

/** The row of `chat_share` that tells others what the city yields. */
const outputShare = 80;

const notices: readonly unknown[] = [
  BuildConst.BUILD_INFO_REFRESH,
  ProtoType.BUILD_STORAGE_RES,
  ProtoType.BUILD_STORAGE_PUSH,
  ProtoType.ITEM_UPDATE_PUSH,
];

/** A figure of the warehouse, over the rows. */
const figure = <const Name extends string>(left: number, icon: string, words: number, name: Name) =>
  group(
    { left, bottom: 626, width: 266, height: 100 },
    frame('ui/popup'),
    image({ source: icon, at: [16, 22, 56] }),
    label({ at: [84, 16, 170, 28], look: 'night s muted', text: tr(words) }),
    label(name, { at: [84, 44, 170, 40], look: 'night b', size: 30 }),
  );

const StorageSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: '', title: tr(12077), help: ViewMapingIndex.Storage, leastHeight: 1050 },
    hall(
      'warehouse',
      { ...between(112, 0), rows: 612 },
      group(
        { at: [62, 12, 414, 136] },
        frame('ui/plate'),
        label('levelLb', { at: [0, 6, 414, 34], look: 'c night b', size: 24 }),
        label('hintLb', { at: [8, 37, 398, 92], look: 'c night x muted' }),
      ),
      button('shareBtn', { face: 'ui/medal-lake', icon: 'icon/share', at: [488, 16, 64, 64] }),
      figure(10, 'icon/warehouse', 12062, 'volumeLb'),
      figure(288, 'icon/shieldPeace', 12063, 'protectLb'),
      commonList('list', { row: StorageResItemRender, gap: 8, left: 10, width: 544, bottom: 10, height: 602 }),
    ),
  ),
  shareMenu('shareMenu', {}),
);

/** What the city yields and holds, and what an enemy could take. */
export class StorageView extends viewOf(StorageSkin)<StorageController> {
  protected override childrenCreated(): void {
    this.setResGp('release_storage');
    this.shareBtn.on('tap', () => this.shareMenu.ask(this.shareBtn, (channel) => this.share(channel)));
  }

  override open(): void {
    super.open();
    this.shareMenu.hide();
    this.dataReloaded();
  }

  override dataReloaded(): void {
    this.show();
    this.applyFunc(StorageConst.BUILD_STORAGE_REQ);
  }

  override updateByModel(_model: BaseModel, notice?: Notice): void {
    if (notices.includes(notice)) this.show();
  }

  override close(): void {
    super.close();
    this.list.refreshList([]);
  }

  private get record(): StorageVo | undefined {
    return modelOfCity().getBuildDataById(BuildId.WAREHOUSE);
  }

  private show(): void {
    const { record } = this;
    const player = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (!record || !player) return;
    const { level, volume, protect } = record;
    this.levelLb.text = App.tr(12061, level);
    this.volumeLb.text = formatStock(volume);
    this.protectLb.text = formatStock(protect);
    this.hintLb.text = `${App.tr(12064)}\n${App.tr(4233)}`;
    const stocks = resources.map(([id, output, limit, safe, open]): Stock => {
      return { id, protect, output: record[output], limit: record[limit], safe: player[safe], open: player[open] };
    });
    this.list.refreshList(stocks);
  }

  private share(channel: number): void {
    const outputs = resources.map(([, output]) => formatStock(this.record?.[output] ?? 0));
    this.applyControllerFunc(ControllerConst.Chat, ChatConst.CHAT_TEXT_SHARE_REQ, channel, outputShare, outputs);
  }
}

/*
 * Lists the arguments with which the gallery opens each equipment view, with variants after a dot.
 * Most entries are functions, so the pieces are looked up in the model when a view is opened and
 * not when the module loads.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { holdThousands } from '../strengthen/samples.ts';
import { EquipConfig } from './EquipConfig.ts';
import { EquipKind } from './EquipConst.ts';
import { EquipUtils } from './EquipUtils.ts';
import type { EquipVo } from './EquipVo.ts';

const guanYu = 20005;
const pieces = () => modelOf(ControllerConst.Equip)?.getBagEquips() ?? [];
/**
 * The cast promises a piece: with an empty bag, reading u or w of the result throws. The same
 * holds for free when every piece is worn.
 */
const worn = () => pieces()[0] as EquipVo;
const free = () => pieces().find(({ isFree }) => isFree) as EquipVo;
const kindOfPiece = (id: number) => EquipUtils.createEquipVo(id) as EquipVo;

export const openings: Openings = {
  EquipInfoView: () => [worn().u, worn().w],
  'EquipInfoView.free': () => [free().u, guanYu],
  'EquipInfoView.ofAnother': () => [worn().u, worn().w + 1],
  'EquipInfoView.bag': () => [free().u],
  EquipShareView: () => [worn()],
  EquipUnDetailView: () => [kindOfPiece(40033)],
  'EquipUnDetailView.plain': () => [kindOfPiece(40001)],
  'EquipUnDetailView.best': () => [kindOfPiece(40111)],
  EquipsListView: [{ kind: EquipKind.WEAPON, heroId: guanYu }],
  'EquipsListView.empty': [{ kind: 0, heroId: guanYu }],
  // Three of the variants below need more than arguments: one fills the slots after opening, one
  // changes the stock of items first, and one sets the level of a free piece to the maximum.
  EquipEnhancedView: () => [worn().u],
  'EquipEnhancedView.filled': {
    args: () => [worn().u],
    after: () => App.ViewManager.getOpenView(ViewConst.EquipEnhancedView)?.fillUp(),
  },
  'EquipEnhancedView.thousands'() {
    holdThousands(ItemConfig.getintensifyItemIds(worn().kind));
    return [worn().u];
  },
  'EquipEnhancedView.top': () => [assign(free(), { sl: EquipConfig.getEquipLvMax() }).u],
};

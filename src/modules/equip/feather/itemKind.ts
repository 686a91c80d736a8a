import { DataIdKind } from '#common/items/DataIdKind.ts';
import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import { addDetail } from '#common/items/showItemDetail.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { FeatherConfig } from './FeatherConfig.ts';
import type { FeatherIconBase } from './icons/FeatherIconBase.ts';
import type { WingRecord } from './messages.ts';
import type { FeatherVo } from './records/FeatherVo.ts';
import type { SoulVo } from './records/SoulVo.ts';

const firstSoul = 82001;

function wingOf({ item, uid, serverVo }: IconCell): FeatherVo | SoulVo | undefined {
  if (uid === undefined) return FeatherConfig.getFeatherOrSoulVo(item.id, serverVo as WingRecord | undefined);
  const model = modelOf(ControllerConst.Feather);
  return item.id >= firstSoul ? model?.getSoulVoByUid(String(uid)) : model?.getFeatherVoByUid(String(uid));
}

addKindIcon<FeatherIconBase>(DataIdKind.FEATHER, 'FeatherIconBase', (icon, cell) => {
  icon.update(wingOf(cell), cell.hideEff);
  icon.showName(cell.showName ?? false, cell.color);
});

addDetail(DataIdKind.FEATHER, (id) => {
  const record = FeatherConfig.getFeatherOrSoulVo(id);
  if (record) FeatherConfig.openDetailView(record);
});

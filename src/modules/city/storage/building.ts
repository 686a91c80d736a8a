import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { addBuilding } from '#modules/build/build/features.ts';
import { StorageVo } from './StorageVo.ts';

declare module '#modules/build/build/features.ts' {
  interface BuildingRecords {
    [BuildId.WAREHOUSE]: StorageVo;
  }
}

addBuilding(BuildId.WAREHOUSE, { record: StorageVo, enter: () => App.ViewManager.open(ViewConst.StorageView) });

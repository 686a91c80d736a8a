import { BaseProxy } from '#framework/BaseProxy.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import type { StorageController } from './StorageController.ts';

/** What the warehouse asks of the server, and what its answers do. */
export class StorageProxy extends BaseProxy<StorageController> {
  constructor(controller: StorageController) {
    super(controller);
    this.listen(['BUILD_STORAGE_RES', 'BUILD_STORAGE_PUSH'], (update, key) => {
      modelOfCity().getBuildDataById(BuildId.WAREHOUSE)?.updateData(update);
      this.model.notify(key);
    });
  }

  buildStorageReq = () => this.requestAlways('BUILD_STORAGE_REQ', {}).done();
}

import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import './building.ts';
import './fullStores.ts';
import { StorageConst } from './StorageConst.ts';
import { StorageModel } from './StorageModel.ts';
import { StorageProxy } from './StorageProxy.ts';
import { views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Storage]: StorageController;
  }
}

/** The warehouse. */
export class StorageController extends BaseController<StorageModel> {
  private readonly proxy = new StorageProxy(this);

  constructor() {
    super();
    this.model = new StorageModel(this);
    App.ViewManager.registerAll(views, this);
    // Without its promise: the start does not wait for the warehouse.
    this.registerFunc(StorageConst.BUILD_STORAGE_REQ, () => void this.proxy.buildStorageReq());
  }
}

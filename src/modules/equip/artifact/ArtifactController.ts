import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ArtifactConst } from './ArtifactConst.ts';
import { ArtifactModel } from './ArtifactModel.ts';
import { ArtifactProxy } from './ArtifactProxy.ts';
import { views } from './views.ts';
import './guideSwitches.ts';
import './itemKind.ts';
import './shares.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Artifact]: ArtifactController;
  }
}

/** Artifacts, which the player knows as relics: a hero wears one, and it gives him a skill. */
export class ArtifactController extends BaseController<ArtifactModel> {
  private readonly proxy = new ArtifactProxy(this);

  constructor() {
    super();
    const { proxy } = this;
    this.model = new ArtifactModel(this);
    App.ViewManager.registerAll(views, this);
    this.registerFunc(ArtifactConst.ARTIFACT_LOAD_REQ, proxy.artifactLoadReq);
    this.registerFunc(ArtifactConst.ARTIFACT_PUT_ON_REQ, proxy.artifactPutOnReq);
    this.registerFunc(ArtifactConst.ARTIFACT_TAKE_OFF_REQ, proxy.artifactTakeOffReq);
    this.registerFunc(ArtifactConst.ARTIFACT_INTENSIFY_REQ, proxy.artifactIntensifyReq);
    this.registerFunc(ArtifactConst.ARTIFACT_LOCK_REQ, proxy.artifactLockReq);
    this.registerFunc(ArtifactConst.ARTIFACT_SHARE_REQ, proxy.artifactShareReq);
  }
}

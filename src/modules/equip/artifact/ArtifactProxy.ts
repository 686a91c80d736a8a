import { say } from '#common/tips/say.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import type { WireNotice } from '#framework/Notice.ts';
import type { LockType } from '../equip/messages.ts';
import type { ArtifactController } from './ArtifactController.ts';
import type { Artifacts } from './messages.ts';

/** What artifacts ask of the server, and what its answers do. */
export class ArtifactProxy extends BaseProxy<ArtifactController> {
  artifactLoadReq = () =>
    this.requestAlways('ARTIFACT_LOAD_REQ', {}, (body, key) => {
      this.model.artifactLoadRes(body);
      this.model.notify(key);
    }).done();

  artifactPutOnReq = (uid: string, hid: number) =>
    this.request('ARTIFACT_PUT_ON_REQ', { uid, hid }, (body, key) => {
      this.merge(body, key);
      say(4023);
    });

  artifactTakeOffReq = (uid: string) =>
    this.request('ARTIFACT_TAKE_OFF_REQ', { uid }, (body, key) => {
      this.merge(body, key);
      say(4013);
    });

  artifactIntensifyReq = (uid: string, iparam: string, aparam: string) =>
    this.request('ARTIFACT_INTENSIFY_REQ', { uid, iparam, aparam }, (body, key) => this.merge(body, key, body.str));

  artifactLockReq = (uid: string, type: LockType) =>
    this.request('ARTIFACT_LOCK_REQ', { uid, type }, (body, key) => this.merge(body, key));

  artifactShareReq = (uid: string, channel: number) =>
    this.request('ARTIFACT_SHARE_REQ', { uid, channel }, () => say(10173));

  private merge(body: Artifacts, key: WireNotice, critical?: number): void {
    this.model.updateArtifactVos(body);
    this.model.notify(key, critical);
  }
}

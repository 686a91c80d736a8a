/*
 * Importing this module is enough to connect artifacts with sharing: one registration opens an
 * artifact that was shared, the other passes a share request on to the artifact controller.
 */
import { addSender, addShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { ArtifactConst, ArtifactMode } from './ArtifactConst.ts';
import { ArtifactVo } from './ArtifactVo.ts';
import type { ArtifactRecord } from './messages.ts';

declare module '#modules/chat/chat/messages.ts' {
  interface SharedThing {
    avo?: ArtifactRecord;
  }
}

// A message without `avo` opens nothing. Otherwise the raw record is wrapped in a new
// `ArtifactVo`, and the mode tells the detail view that it was shared.
addShared(
  SharedKind.artifact,
  ({ avo }) => avo && App.ViewManager.open(ViewConst.ArtifactDetail, new ArtifactVo(avo), ArtifactMode.SHARED),
);

addSender(ShareType.ARTIFACT, ({ uid = '' }, channel) =>
  App.ControllerManager.applyFunc(ControllerConst.Artifact, ArtifactConst.ARTIFACT_SHARE_REQ, uid, channel),
);

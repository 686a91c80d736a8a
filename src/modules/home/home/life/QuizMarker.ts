import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { Follower } from './Follower.ts';
import type { Soldier } from './Soldier.ts';

/** Over the first squad while somebody has a question for the lord. */
export class QuizMarker {
  private marker: Image | undefined;
  private follower: Follower | undefined;

  constructor(
    private readonly layer: Group,
    private readonly squad: Soldier,
  ) {}

  get isUp(): boolean {
    return this.marker?.visible ?? false;
  }

  update(): void {
    if (!modelOf(ControllerConst.Answer)?.open) {
      this.close();
      if (this.marker) this.marker.visible = false;
      return;
    }
    this.marker ??= this.make();
    this.follower ??= new Follower(this.marker);
    this.follower.follow(this.squad);
  }

  private make(): Image {
    const marker = new Image('city/sign-quiz');
    assign(marker, { inLayout: false, anchorX: 36, anchorY: 88, name: 'XLBAnswer' });
    marker.on('tap', () => void App.ViewManager.open(ViewConst.AvatarAnswerView));
    return this.layer.add(marker);
  }

  close(): void {
    this.follower?.stop();
  }
}

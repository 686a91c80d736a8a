import type { Group } from '#engine/display/Group.ts';
import type { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { Component } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { BaseUiView } from '#framework/view/BaseUiView.ts';

type Handler = () => unknown;

/**
 * What the frames of screens have in common. A frame is a part of its screen's layout; what the layout puts into it stands
 * in its `grpContent`.
 */
export abstract class DlgFrame extends Component {
  /** The close button of a frame without a close handler closes the screen. Frames in layouts do, unless told otherwise. */
  closes = false;
  /** What holds the frame while it is on the stage: the screen. */
  protected view: Group | undefined;
  private isReady = false;
  private closeHandler: Handler | undefined;
  protected backHandler: Handler | undefined;
  // Named parts of the layouts.
  protected abstract readonly titleLb: Label;
  protected abstract readonly grpContent: Group;

  constructor() {
    super();
    // What lies below never gets its touches.
    this.touchEnabled = true;
    this.on('added', this.initUI, this);
    this.on('removed', this.closeDlg, this);
  }

  /** Tells the view manager that the screen is showing. */
  protected initUI(): void {
    this.view = this.parent;
  }

  protected closeDlg(): void {
    this.view = undefined;
  }

  setCloseHandler(handler: Handler | null, owner?: unknown): void {
    this.closeHandler = handler?.bind(owner);
  }

  setBackHandler(handler: Handler | null, owner?: unknown): void {
    this.backHandler = handler?.bind(owner);
  }

  onClickClose(): void {
    if (this.closeHandler) this.closeHandler();
    else if (this.closes) this.closeView();
  }

  private closeView(): void {
    let holder = this.parent;
    while (holder && !(holder instanceof BaseUiView)) holder = holder.parent;
    if (holder) App.ViewManager.closeView(holder);
  }

  get title(): string {
    this.make();
    return this.titleLb.text;
  }
  set title(text: string) {
    this.make();
    this.titleLb.text = text;
  }

  protected override childrenCreated(): void {
    this.isReady = true;
  }

  override add<Child extends Part>(child: Child, index?: number): Child {
    this.make();
    return this.isReady ? this.grpContent.add(child, index) : super.add(child, index);
  }
}

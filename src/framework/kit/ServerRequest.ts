/** A request on its way. */
export class ServerRequest {
  /**
   * Whether the reply is still due. It is not once the reply has come, nor after it can no longer come. Whatever must
   * be asked only once at a time looks here.
   */
  waiting = true;

  /** Called after the listeners of the reply. */
  answered!: () => void;

  private readonly handled = new Promise<void>((resolve) => {
    this.answered = resolve;
  });

  /** Resolves to the text once the reply has been handled, whatever it said. It never rejects. */
  async done(text = ''): Promise<string> {
    await this.handled;
    return text;
  }
}

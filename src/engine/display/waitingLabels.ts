import type { Label } from './Label.ts';

/** Labels that nobody sees: what a hidden screen holds costs no frame anything. */
const aside = new Set<Label>();

/** Labels on the stage whose text changed since it was painted. */
class WaitingLabels extends Set<Label> {
  override delete(label: Label): boolean {
    // A label that was put aside and has changed since is in both sets.
    const wasAside = aside.delete(label);
    return super.delete(label) || wasAside;
  }

  /** Puts aside a label that is hidden by something which holds it. */
  putAside(label: Label): void {
    super.delete(label);
    aside.add(label);
  }

  /** Something that was hidden shows now, perhaps with labels in it: those put aside are looked at again. */
  lookAgain(): void {
    for (const label of aside) this.add(label);
    aside.clear();
  }
}

export const waitingLabels = new WaitingLabels();

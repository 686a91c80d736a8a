import type { Label } from './Label.ts';

/** Where nobody sees them: what a hidden screen holds costs no frame anything. */
const aside = new Set<Label>();

/** Labels on the stage whose text changed since it was painted. */
class WaitingLabels extends Set<Label> {
  override delete(label: Label): boolean {
    // One that was put aside and has changed since is in both.
    const wasAside = aside.delete(label);
    return super.delete(label) || wasAside;
  }

  /** Something that holds the label is hidden. */
  putAside(label: Label): void {
    super.delete(label);
    aside.add(label);
  }

  /** Something that was hidden shows now, and perhaps labels within. */
  lookAgain(): void {
    for (const label of aside) this.add(label);
    aside.clear();
  }
}

export const waitingLabels = new WaitingLabels();

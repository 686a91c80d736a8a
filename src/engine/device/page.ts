/** Puts a text on the clipboard. Browsers allow it only while they handle a touch or a key. */
export function copyText(text: string): boolean {
  if (typeof document === 'undefined') return false;
  const field = document.createElement('input');
  field.value = text;
  // Or a phone shows its keyboard and scrolls the page to the field.
  field.readOnly = true;
  field.style.position = 'fixed';
  // Or iPhones enlarge the page for it, and leave it so.
  field.style.fontSize = '16px';
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, text.length);
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}

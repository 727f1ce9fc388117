/**
 * Runs in the page: what of the dialog, sheet or screen in front sticks out, is torn apart, lies under the phone's own
 * bars, is too small for a thumb or means nothing to anybody.
 */
export function misfits(): string[] {
  const found: string[] = [];
  const tell = (what: string, element: Element, text = element.textContent) =>
    found.push(`${what}: ${element.tagName.toLowerCase()}.${element.className} "${text?.trim().slice(0, 50)}"`);

  // What lies out of view has a guessed height until it is scrolled to.
  const laidOut = document.createElement('style');
  laidOut.textContent = '* { content-visibility: visible !important }';
  document.head.append(laidOut);

  // They go by themselves.
  for (const toast of document.querySelectorAll('ion-toast')) toast.remove();

  const sheet = Array.from(document.querySelectorAll('ion-modal.show-modal')).at(-1);
  const front = sheet ?? document.querySelector('[data-shown]');
  if (!front || document.querySelector('ion-alert')) return [];
  if (!sheet && !front.querySelector('h1')) found.push('has no h1 for screen readers');

  for (const content of front.querySelectorAll('ion-content')) {
    const all = content.shadowRoot?.querySelector('.inner-scroll');
    all?.scrollTo(0, 0);
    if (all && all.scrollWidth > all.clientWidth + 1) tell('is wider than the screen', content);
  }

  const visible = (element: Element) =>
    element.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true }) &&
    !element.closest('.unseen, .leaflet-container, [aria-hidden="true"]');
  const bars = getComputedStyle(document.documentElement);
  const top = Number.parseFloat(bars.getPropertyValue('--ion-safe-area-top'));
  const bottom = window.innerHeight - Number.parseFloat(bars.getPropertyValue('--ion-safe-area-bottom'));

  /** The nearest thing around a text with an edge that one sees; nothing where a text may well be longer. */
  const boxAround = (element: Element): Element | undefined => {
    const style = getComputedStyle(element);
    if (/auto|scroll/.test(style.overflowX) || style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none')
      return undefined;
    if (element === front || style.backgroundColor !== 'rgba(0, 0, 0, 0)' || style.borderRightStyle !== 'none')
      return element;
    return element.parentElement ? boxAround(element.parentElement) : undefined;
  };

  const texts = document.createTreeWalker(front, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode(); text; text = texts.nextNode()) {
    const { parentElement: parent, textContent } = text;
    if (!parent || !textContent?.trim() || !visible(parent)) continue;
    if (/\b(NaN|undefined|null)\b|\[object /.test(textContent))
      tell('tells what only machines say', parent, textContent);
    const range = document.createRange();
    range.selectNodeContents(text);
    const place = range.getBoundingClientRect();
    const around = boxAround(parent);
    const box = around?.getBoundingClientRect();
    if (
      box &&
      (place.right > box.right + 1 || place.left < box.left - 1 || (around !== front && place.bottom > box.bottom + 2))
    )
      tell('leaves its box', parent, textContent);
    if (place.bottom > 0 && place.top < top - 2 && !sheet) tell('lies under the upper edge', parent, textContent);
    if (place.bottom > bottom + 2 && parent.closest('ion-footer, ion-modal .actions'))
      tell('lies under the lower edge', parent, textContent);
    if (range.getClientRects().length < 2) continue;
    const pieces = /^\W*(\d[\d.]* ?đ|[\d ]+|\d\d[A-Z]\d?-[\d.]+)$/.test(textContent.trim()) ? /\S.*\S/g : /[^\s/,.-]+/g;
    for (const { index, 0: piece } of textContent.matchAll(pieces)) {
      range.setStart(text, index);
      range.setEnd(text, index + piece.length);
      const lines = Array.from(range.getClientRects()).filter(({ width }) => width > 0);
      if (piece.length < 16 && new Set(lines.map(({ top }) => top)).size > 1) tell('is torn', parent, piece);
    }
  }

  const controls =
    'a[href], button, input, select, textarea, summary, ion-button, ion-checkbox, ion-radio, [role="button"]';
  for (const control of front.querySelectorAll(controls)) {
    // A link amid a sentence can't be higher than its line.
    if (!visible(control) || control.matches('[disabled], a:not([class])')) continue;
    const target = control.closest('label, .field, .search') ?? control;
    target.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
    const { x, y, width, height } = target.getBoundingClientRect();
    // A finger brings back the pictures before the one in front; scrolling doesn't.
    if (x + width < 1 && target.closest('.gallery')) continue;
    const hits = ([right = 0, down = 0]: number[]) =>
      target.contains(document.elementFromPoint(x + width / 2 + right, y + height / 2 + down));
    const corners = [
      [0, -21],
      [0, 21],
      [-21, 0],
      [21, 0],
    ];
    if (!corners.every(hits)) {
      tell(
        `is no 44 px large (${Math.round(width)} × ${Math.round(height)})`,
        control,
        control.getAttribute('aria-label') ?? control.textContent,
      );
    }
  }
  return found;
}

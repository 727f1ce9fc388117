import DOMPurify from 'dompurify';
import { isIos } from '../device/phone';
import { addressOf } from './address';
import { isFormatted } from './formatted';

const tags = `h1 h2 h3 h4 h5 h6 p div span br hr ul ol li table thead tbody tfoot tr td th caption colgroup col
  blockquote pre code b strong i em u ins s strike del sub sup a img figure figcaption iframe`.split(/\s+/);
const attributes = 'href src alt title style width height colspan rowspan align'.split(' ');

/** Where sellers' descriptions and content pages may take a video from. */
const video = /^https:\/\/(?:www\.)?(?:youtube(?:-nocookie)?\.com\/embed|player\.vimeo\.com\/video)\//;

/** Where an element leads as the browser reads it, with the steps back taken. What can't be read leads nowhere. */
function target(element: Element, attribute: string): URL {
  const here = window.location.href;
  return addressOf(element.getAttribute(attribute) ?? '', here) ?? new URL(here);
}

/** Whether a link leads out. One to the app itself would open a screen of whoever is signed in. */
function leadsOut({ protocol, host }: URL): boolean {
  return /^https?:$/.test(protocol) ? host !== window.location.host : /^(tel|mailto):$/.test(protocol);
}

const purifier = DOMPurify(window);
purifier.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName === 'iframe' && node instanceof Element && !video.test(target(node, 'src').href)) node.remove();
});
purifier.addHook('afterSanitizeAttributes', (node) => {
  if (node.tagName === 'IFRAME') node.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-presentation');
  // A link inside the app's own window would replace the app.
  if (node.tagName === 'A') {
    if (!leadsOut(target(node, 'href'))) node.removeAttribute('href');
    node.setAttribute('target', '_blank');
    node.setAttribute('rel', 'noopener noreferrer');
  }
});

/** The lines of a text without formatting are paragraphs. */
const inParagraphs = (text: string): string =>
  isFormatted(text) || !/\n/.test(text) ? text : text.replace(/.+/g, '<p>$&</p>');

/** Stored HTML with its formatting, pictures, links and videos, and nothing that acts. */
export const cleanHtml = (html: string | undefined): string =>
  purifier.sanitize(inParagraphs(html ?? ''), { ALLOWED_TAGS: tags, ALLOWED_ATTR: attributes });

/**
 * Puts links in the place of YouTube's videos. They play only in pages with a web address, and on iPhones the app's pages
 * have none.
 */
function linkVideos(html: string): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const frame of body.querySelectorAll('iframe')) {
    const [, id] = /^https:\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/embed\/([\w-]*)/.exec(frame.src) ?? [];
    if (id === undefined) continue;
    const list = new URL(frame.src).searchParams.get('list');
    const page = list ? `playlist?list=${encodeURIComponent(list)}` : `watch?v=${id}`;
    const link = document.createElement('a');
    link.href = `https://www.youtube.com/${page}`;
    link.textContent = 'Xem video trên YouTube';
    link.style.cssText = 'display: block; padding: 12px 0';
    frame.replaceWith(link);
  }
  return body.innerHTML;
}

/** Stored HTML as a view shows it. Whoever stores it again takes `cleanHtml`, which keeps the videos. */
export const ConvertHTML = (html: string | undefined): { __html: string } => ({
  __html: cleanHtml(html && isIos() ? linkVideos(html) : html),
});

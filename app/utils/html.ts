import { toOpenableAddress } from './open-address';

const PICTURE_ADDRESS = /^(?:https?:|data:image\/(?:png|jpe?g|gif|webp);)/i;

const ACTIVE_ELEMENTS = /<(script|style|iframe|object|embed|form)\b[^>]*>[\s\S]*?<\/\1\s*>/gi;
const ACTIVE_TAGS = /<\/?(?:script|style|iframe|object|embed|form|link|meta|base)\b[^>]*>/gi;
const ATTRIBUTE = /\s+([^\s"'>/=]+)(?:\s*=\s*("[^"]*"|'[^']*'|[^\s>]+))?/g;

const cleanAttribute = (attribute: string, name: string, value = ''): string => {
  const lower = name.toLowerCase();
  const address = value.replace(/^["']|["']$/g, '');
  if (lower.startsWith('on') || lower === 'srcdoc') return '';
  if (lower === 'href') {
    const openable = toOpenableAddress(address)?.replaceAll('"', '%22');
    return openable ? ` href="${openable}"` : '';
  }
  if (lower === 'action' || lower === 'xlink:href') return '';
  if (lower === 'src') return PICTURE_ADDRESS.test(address.trim()) ? attribute : '';
  return attribute;
};

/** Takes out of a service's HTML whatever could run: scripts, event attributes and addresses that are code. */
export const removeActiveContent = (html: string): string =>
  html
    .replace(ACTIVE_ELEMENTS, '')
    .replace(ACTIVE_TAGS, '')
    .replace(/<[a-z][^>]*>/gi, (tag) => tag.replace(ATTRIBUTE, cleanAttribute));

/** Keeps the markup and makes line breaks visible. */
export const extractLineBreak = (text: string | null | undefined): string =>
  (text ?? '').replace(/\r\n|\r|\n|\\n/g, '<br/>');

const KEPT_TAGS = /^<\/?(?:b|strong|i|em|u|sub|sup|br|ul|ol|li|a|h[1-6])\b/i;

/** The readable text of a requirement's name: emphasis, lists, links and headings stay, the layout around them goes. */
export const extractTextFromName = (text: string | null | undefined): string =>
  extractLineBreak((text ?? '').trim())
    .replace(/<\/(?:p|div)>\s*(?:<br\/?>\s*)*(?=<(?:p|div)\b)/gi, '<br/>')
    .replace(/<\/?[a-z][^>]*>/gi, (tag) => (KEPT_TAGS.test(tag) ? tag : ''));

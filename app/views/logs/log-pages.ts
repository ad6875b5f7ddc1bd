/*
 * Creates complete HTML pages with the progress ring around the picture of a log: one that
 * animates on screen, and one that turns the drawing into a PNG. Both use the same geometry, a
 * plane of 376 by 345 with the ring centred at (188, 143.8), so a change to one constant affects
 * both. The second page loads its own SVG as an image, paints it on a canvas and posts the data
 * URL to the app, or to the parent window outside a native web view.
 */
import { levelColorOf } from 'app/components/library/program-colors';
import type { LevelDefinition } from 'app/state/scout-logs/log-levels';
import type { ActivityLog } from 'app/state/scout-logs/types';
import { getAppTheme } from 'app/utils/theme/get-app-theme';
import { getBadgeViewbox, getLogBadge } from './log-badges';

const ENTITIES: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
/**
 * All characters are replaced in one pass, so the ampersand of a new entity isn't escaped again:
 * 'A & <B>' becomes 'A &amp; &lt;B&gt;'.
 */
const escape = (text: string): string => text.replace(/[&<>"']/g, (character) => ENTITIES[character] ?? '');

/** The length of the ring, used for its dash and gap. One per cent of progress is a hundredth of it. */
const RING = 615.44;
/** The ring is full for all scouts who have done more than the goal. */
const ringOffset = (progress: number): string => (RING - 6.1544 * Math.min(100, progress)).toFixed(2);
/**
 * Degrees for the marker, with the same upper limit as the ring, so that it stays at the end of
 * the stroke. At 25 per cent it turns by 90 degrees, and the offset of the ring is 461.58.
 */
const turn = (progress: number): number => 3.6 * Math.min(100, progress);
const CENTRE = 'cx="188" cy="143.8"';
/**
 * The top of the ring: its centre at 143.8 less its radius of 98. The star is drawn around the
 * origin and needs this shift, while the chevron already has its final coordinates.
 */
const TOP = 'translate(188 45.8)';
const CHEVRON = 'M186.7 50.8l-.8-.7 3.6-3.8-3.5-4.9.8-.6 4 5.5z';
const STAR = 'M0 -5L1.5 -1.6L5 -1.2L2.4 1.1L3.1 4.6L0 2.8L-3.1 4.6L-2.4 1.1L-5 -1.2L-1.5 -1.6Z';

/**
 * Only the id is escaped here. Style and body go in as they are, so free text has to pass through
 * escape before, as the labels do.
 */
const page = (style: string, id: string, body: string): string => `<!DOCTYPE html>
<html lang="en"><head><meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
<style>*{margin:0;padding:0;pointer-events:none}html,body{background:transparent}svg{display:block;width:100%}${style}</style></head>
<body id="${escape(id)}">${body}</body></html>`;

/**
 * An inner svg that covers the whole plane. Its square viewBox is scaled to the height and
 * centred, so the tent's 270 units become 345, with 15.5 left at each side. The point (62, 33) of
 * the tent lands at about (190.6, 144.4), close to the centre of the ring.
 */
const badge = (programCode: string, logType: ActivityLog): string => {
  const { x, y, w, h } = getBadgeViewbox(logType, 'details');
  return `<svg width="376" height="345" viewBox="${x} ${y} ${w} ${h}">${getLogBadge(programCode, logType)}</svg>`;
};

/**
 * Bars along the tip of the coloured field, to where both rows meet. Tablets have none, because the field is wider than the
 * page.
 */
const bars = (): string => {
  const row = (count: number, from: [number, number], to: [number, number]): string =>
    Array.from({ length: count }, (_, place) => {
      // Both ends get a bar, so a row needs at least two. The row of 10 from (1, 233) to (181,
      // 322) advances by 20 and about 9.9 each time, at an angle of 26.3 degrees.
      const share = place / (count - 1);
      const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
      const angle = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
      // The last bar of the row of 11 lies at the tip, where the rows meet, and is shorter. The
      // test relies on the count passed below, so change both together.
      const length = count === 11 && place === count - 1 ? 8 : 13;
      return `<rect x="${-length / 2}" y="-1.5" width="${length}" height="3" transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(1)})"/>`;
    }).join('');
  return `<g fill="#D3CDBD">${row(10, [1, 233], [181, 322])}${row(11, [375, 229], [187, 331])}</g>`;
};

/** The progress to the goal, as a ring that fills when the page opens. */
export const getLogsProgressHtml = (
  progress: number,
  logType: ActivityLog,
  programCode: string,
  level: LevelDefinition,
  shareTime?: number,
): string => {
  const theme = getAppTheme(true, programCode);
  const color = levelColorOf(theme, programCode, level.name);
  // The shift is on the path and not on the group around it, because the CSS transform of the
  // group would replace a transform attribute there.
  const marker =
    level.level >= 75
      ? `<path d="${STAR}" fill="#FFFFFF" transform="${TOP}"/>`
      : `<path d="${CHEVRON}" fill="${theme.PROGRAM_TEXT_NEGATIVE ?? '#FFFFFF'}"/>`;
  // The keyframes name only the start, so each animation ends at the element's own value. At 50
  // per cent, the offset runs from 615.44 to 307.72 and the marker from 0 to 180 degrees.
  return page(
    `@keyframes fill{from{stroke-dashoffset:${RING}}}
@keyframes turn{from{transform:rotate(0deg)}}
.ring{stroke-dashoffset:${ringOffset(progress)};animation:fill .5s linear}
.marker{transform-origin:188px 143.8px;transform:rotate(${turn(progress)}deg);animation:turn .5s linear}`,
    `render-id-${shareTime ?? ''}`,
    `<svg viewBox="0 0 376 345">${theme.isTablet ? '' : bars()}
<circle ${CENTRE} r="115" fill="${theme.BACKGROUND}"/>
<circle ${CENTRE} r="106.3" fill="${theme.PROGRESS_BAR_BACKGROUND}" opacity="0.263"/>
<circle ${CENTRE} r="90" fill="${theme.BACKGROUND}"/>
<circle class="ring" ${CENTRE} r="98" fill="none" stroke="${color}" stroke-width="16" stroke-linecap="round" stroke-dasharray="${RING}" transform="rotate(-90 188 143.8)"/>
<g class="marker">${marker}</g>${badge(programCode, logType)}</svg>`,
  );
};

/**
 * Baselines are at 285, 305 and 325. A fourth label would sit on the lower edge at 345. The text
 * is drawn twice at the same place: the thick white stroke below forms a rim around the black
 * letters.
 */
const label = (text: string, place: number): string => {
  const attributes = `x="187" y="${285 + 20 * place}" text-anchor="middle" font-family="Roboto, Arial, sans-serif" font-size="12" font-weight="bold"`;
  const words = escape(text.replace(/\s+/g, ' ').trim());
  return `<text ${attributes} fill="#FFFFFF" stroke="#FFFFFF" stroke-width="4">${words}</text><text ${attributes} fill="#000000">${words}</text>`;
};

/** Draws the ring with its labels and posts it as a PNG. The size doesn't depend on the screen. */
export const getShareImageHtml = (
  progress: number,
  logType: ActivityLog,
  labels: readonly string[],
  programCode: string,
  level: LevelDefinition,
  time?: number,
): string => {
  const color = levelColorOf(getAppTheme(true, programCode), programCode, level.name);
  // Only the markup of the svg element gets into the image, without the styles of the page. Offset
  // and rotation are therefore attributes here, and the hidden wrapper doesn't hide the result.
  // The canvas is 1050 high and the drawing 968, which leaves a white strip of 82 at the bottom.
  return page(
    '#share-image{display:none}',
    `render-id-${time ?? ''}`,
    `<div id="share-image"><svg id="share-svg" xmlns="http://www.w3.org/2000/svg" width="1024" height="968" viewBox="0 0 376 345">
<rect width="376" height="345" fill="#FFFFFF"/>
<circle ${CENTRE} r="115" fill="#EFEFEF"/>
<circle ${CENTRE} r="106.3" fill="#C4C4C4" opacity="0.263"/>
<circle ${CENTRE} r="90" fill="#FFFFFF"/>
<circle ${CENTRE} r="98" fill="none" stroke="${color}" stroke-width="16" stroke-linecap="round" stroke-dasharray="${RING}" stroke-dashoffset="${ringOffset(progress)}" transform="rotate(-90 188 143.8)"/>
<g transform="rotate(${turn(progress)} 188 143.8)"><path d="${CHEVRON}" fill="#FFFFFF"/></g>
${badge(programCode, logType)}${labels.map(label).join('')}</svg>
<canvas id="canvas" width="1024" height="1050"></canvas></div>
<script>
var canvas = document.getElementById('canvas');
var image = new Image();
image.onload = function () {
  var context = canvas.getContext('2d');
  // A chat with a dark ground would show through.
  context.fillStyle = '#FFFFFF';
  context.fillRect(0, 0, 1024, 1050);
  context.drawImage(image, 0, 0, 1024, 968);
  (window.ReactNativeWebView || { postMessage: function (text) { parent.postMessage(text, '*'); } }).postMessage(canvas.toDataURL('image/png'));
};
image.src = 'data:image/svg+xml;charset=utf-8,' + encodeURIComponent(document.getElementById('share-svg').outerHTML);
</script>`,
  );
};

/*
 * Answers the requests that belong to no single feature: fixed lookup lists, store versions,
 * pictures, uploaded files and a forum page. Uploads and downloads meet in state.files, where the
 * path below /files is the key for both.
 */
import { openRoute, openRouteBelow, page, route, Answer, type Call } from '../http/router';
import { refuse } from '../http/service-error';
import { pictureFor } from '../http/picture';
import { storeUpload } from '../state/files';

/**
 * The part of the address below the route's prefix: for /files/comments/12-14 it is
 * comments/12-14.
 */
const path = (call: Call<'rest'>): string => call.params.rest;

export const commonRoutes = [
  route('GET', '/core/api/lookups/address', () => [
    {
      'address-types': [
        { id: 1, name: 'Home' },
        { id: 2, name: 'Work' },
      ],
    },
    { 'council-zip-codes': [{ id: 10, zipCode: '90001' }] },
    { countries: [{ id: 1, name: 'United States' }] },
    {
      states: [
        { id: 5, name: 'California', short: 'CA' },
        { id: 55, name: 'Texas', short: 'TX' },
      ],
    },
  ]),

  route('GET', '/core/api/lookups/communications', () => [
    {
      'communication-types': [
        { id: 3, classificationId: 1, name: ' Mobile ', short: 'MOB' },
        { id: 1, classificationId: 1, name: ' Home ', short: 'HOM' },
      ],
    },
    { classifications: [{ id: 1, name: 'Phone' }] },
    { 'phone-country-codes': [{ id: 1, name: 'United States', code: '1' }] },
  ]),

  openRoute('GET', '/store/lookup', ({ state }) => ({ resultCount: state.storeVersions.length, results: state.storeVersions })),

  openRouteBelow('GET', '/pictures', (call) => {
    const { content, type } = pictureFor(path(call));
    // Browsers may keep a picture for 86400 seconds, which is one day.
    return new Answer(content, type, 200, { 'Cache-Control': 'public, max-age=86400' });
  }),

  openRouteBelow('PUT', '/files', (call) => {
    // Passes on what came with the upload and leaves the decision to storeUpload. A missing
    // signature or header arrives there as empty text.
    storeUpload(call.state, {
      path: path(call),
      signature: call.query.get('sig') ?? '',
      type: call.headers['content-type'] ?? '',
      tagging: String(call.headers['x-amz-tagging'] ?? ''),
      bytes: call.bytes,
    });
    return {};
  }),

  openRouteBelow('GET', '/files', ({ state, params }) => {
    const file = state.files[params.rest] ?? refuse(404, 'There is no such file');
    // Content is kept as base64 text and turned back into bytes here. The header makes browsers
    // keep to the stored type instead of guessing one from the content.
    return new Answer(Buffer.from(file.content, 'base64'), file.type, 200, { 'X-Content-Type-Options': 'nosniff' });
  }),

  openRouteBelow('GET', '/forum', (call) => page(`Forum ${path(call).split('/').pop() ?? ''}`)),
];

/*
 * Turns one block from the block editor into native views. `WpBlock` looks up a component by the
 * block's name and passes all its props on; other names, and markup without a name, go to
 * `WpDefault`, which renders the HTML. File and image blocks aren't rendered as HTML: a pattern
 * pulls the addresses out of the markup, and `findOnce` drops repeats before they are drawn. The
 * video block reads only the attributes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PUBLIC_SITE_URL, VIDEO_EMBED_HOST } from 'app/config/environments';
import { WebView } from 'app/platform/web-view';
import { AppText } from './app-text';
import { Icon } from './icon';
import { ImageLoad } from './image-load';
import { List } from './list';
import { onGround } from './on-ground';
import { useAppTheme } from './use-app-theme';
import { HtmlText } from './html-text';
import { Link } from './link';

export interface WpBlockProps {
  /** The name from the block editor. Markup between blocks has none. */
  blockName?: string | null;
  innerHTML: string;
  attrs?: Readonly<Record<string, unknown>>;
  skipCleanHtml?: boolean;
  nightMode?: boolean;
}

/**
 * Group 1 is the address and group 2 the link text: `<a href="x/a.pdf">Camp plan</a>` gives
 * `x/a.pdf` and `Camp plan`. The `g` flag must stay, because `matchAll` throws without it.
 */
export const fileRegexp = /<a[^h]+href="([^"]+)"[^>]*>([\w -]+)<\/a>/g;
/**
 * Has no second group, so `findOnce` returns an empty `name` for images.
 */
export const imageRegexp = /<img[^s]+src="([^"]+)"[^>]*\/>/g;

/** The title and the download button of a file have the same address. Only the first of them is kept. */
const findOnce = (html: string, pattern: RegExp): { address: string; name: string }[] => {
  // A `Map` keeps the order of insertion, so the results stay in the order of the markup. Links
  // `Plan` and `Download` to the same `a.pdf` become one entry named `Plan`.
  const found = new Map<string, string>();
  for (const [, address = '', name = ''] of html.matchAll(pattern)) if (!found.has(address)) found.set(address, name);
  return [...found].map(([address, name]) => ({ address, name }));
};

/**
 * Markup of nothing but whitespace renders no view, so blank text between blocks takes no space.
 */
export const WpDefault = ({ innerHTML, skipCleanHtml = false }: WpBlockProps) => {
  const { TEXT } = useAppTheme();
  return innerHTML.trim() === '' ? null : (
    <HtmlText skipCleanHtml={skipCleanHtml} text={innerHTML} textColor={TEXT} viewStyle={styles.text} />
  );
};

const FileLink = ({ address, name }: { address: string; name: string }) => {
  const theme = useAppTheme();
  const color = onGround(theme.BLUE, theme);
  return (
    <Link href={address} style={styles.file}>
      <Icon color={color} name="cloud-download" size={18} />
      <AppText style={[styles.fileName, { color }]}>{name}</AppText>
    </Link>
  );
};

/**
 * The address can serve as the key because `findOnce` returns it only once.
 */
export const WpFile = ({ innerHTML }: WpBlockProps) =>
  innerHTML.trim() === '' ? null : (
    <List
      data={findOnce(innerHTML, fileRegexp)}
      listProps={{ keyExtractor: ({ address }) => address }}
      renderItem={({ address, name }) => <FileLink address={address} name={name} />}
      scrollEnabled={false}
    />
  );

export const WpImage = ({ innerHTML }: WpBlockProps) => {
  // Stands before the early return, because hooks must run in the same order on every render.
  const { WHITE } = useAppTheme();
  if (innerHTML.trim() === '') return null;
  return (
    <View style={[styles.grid, { backgroundColor: WHITE }]}>
      {findOnce(innerHTML, imageRegexp).map(({ address }) => (
        <View key={address} style={styles.cell}>
          <ImageLoad resizeMode="contain" source={{ uri: address }} style={styles.picture} />
        </View>
      ))}
    </View>
  );
};

export const WpYoutube = ({ attrs = {} }: WpBlockProps) => {
  const url = typeof attrs.url === 'string' ? attrs.url : '';
  // `watch?v=abc12` splits into `watch?` and `abc12`. Without `v=` there is no second part, and
  // `id` is undefined.
  const [, id] = url.split('v=');
  // Must come before the check of `id`: an empty address has no `id` either and would become a
  // link without a target.
  if (url === '') return null;
  // Short addresses contain no id for embedding the video, but they can be opened.
  if (!id) return <FileLink address={url} name={url} />;
  return (
    <View style={styles.video}>
      <WebView allowsFullScreen referrer={PUBLIC_SITE_URL} title={url} uri={`${VIDEO_EMBED_HOST}/embed/${id}`} />
    </View>
  );
};

/**
 * A gallery can share the component of a single image, because `WpImage` draws each different
 * address it finds.
 */
const DRAWERS: Readonly<Record<string, typeof WpDefault>> = {
  'core/file': WpFile,
  'core/image': WpImage,
  'core/gallery': WpImage,
  'core-embed/youtube': WpYoutube,
};

/** One block of a text from the block editor. */
export const WpBlock = memo(function WpBlock(props: WpBlockProps) {
  const Drawer = DRAWERS[props.blockName ?? ''] ?? WpDefault;
  return <Drawer {...props} />;
});

/**
 * Three cells of 33.33% take 99.99% of a row, so the third still fits. The padding of 2.5 on the
 * grid and on each cell adds up to 5, both at the edges and between pictures.
 */
const styles = StyleSheet.create({
  text: { paddingHorizontal: 0 },
  file: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 32 },
  fileName: { marginHorizontal: 3, flexShrink: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 2.5 },
  cell: { width: '33.33%', aspectRatio: 1, padding: 2.5 },
  picture: { width: '100%', height: '100%' },
  video: { height: 200, width: '100%', marginVertical: 5 },
});

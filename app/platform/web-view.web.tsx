/*
 * Shows a page or an HTML document in an iframe, using the same props as the native version.
 * Messages from all frames arrive at the same window, so an effect passes on those of its own
 * frame only. A page's script is inserted when the frame has loaded, just before `onLoadEnd` is
 * called.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { WebViewProps } from './web-view.types';

const frameStyle = { border: 0, width: '100%', height: '100%' } as const;
/** Pages without a background colour expect a white background. */
const pageStyle = { ...frameStyle, backgroundColor: '#FFFFFF' } as const;
const stillStyle = { ...frameStyle, pointerEvents: 'none' } as const;

const run = (frame: HTMLIFrameElement, script: string): void => {
  // `contentDocument` is null when the page has another origin, so the script is silently skipped
  // there.
  const page = frame.contentDocument;
  if (!page) return;
  const element = page.createElement('script');
  element.textContent = script;
  page.body.append(element);
};

// Each frame has its content as key, because a frame that changes its content adds an entry to the browser's history.
export const WebView = (props: WebViewProps) => {
  const { title, onLoadEnd, onMessage, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  // A new `onMessage` function replaces the listener, so a caller that passes an inline function
  // subscribes again after each render.
  useEffect(() => {
    if (!onMessage) return undefined;
    const listen = ({ source, data, origin }: MessageEvent): void => {
      // `contentWindow` is read when the message arrives, because a new key replaces the iframe
      // while this listener stays. Data that isn't text is dropped. Messages from a sandboxed
      // drawing carry the origin "null" as text.
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data, origin);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  return (
    <View style={[{ flex: 1 }, style]}>
      {'html' in props ? (
        // The drawing may only post messages to the application, nothing else.
        <iframe
          key={props.html}
          aria-hidden={title === '' || undefined}
          onLoad={onLoadEnd}
          ref={frame}
          sandbox="allow-scripts"
          srcDoc={props.html}
          style={stillStyle}
          tabIndex={-1}
          title={title}
        />
      ) : (
        <iframe
          key={props.uri}
          allow={props.allowsFullScreen ? 'fullscreen' : undefined}
          onLoad={({ currentTarget }) => {
            if (props.script) run(currentTarget, props.script);
            onLoadEnd?.();
          }}
          ref={frame}
          referrerPolicy="strict-origin-when-cross-origin"
          src={/^(https?|blob|data):/i.test(props.uri) ? props.uri : undefined}
          style={pageStyle}
          title={title}
        />
      )}
    </View>
  );
};

/**
 * Builds a banner from plain DOM elements and puts it at the end of the page body, outside any
 * component tree. It holds two buttons, one that opens the message and one that only dismisses it.
 * At most one banner remains, because showing a new one first removes those found by their test
 * id. Each banner also removes itself after ten seconds.
 */
interface Banner {
  title?: string;
  body?: string;
  onPress: () => void;
}

const SHOWN_FOR = 10_000;
const CARD =
  'position:fixed;top:12px;left:50%;transform:translateX(-50%);z-index:2147483647;width:min(92vw,400px);display:flex;' +
  'align-items:flex-start;gap:8px;padding:12px 8px 12px 16px;border-radius:16px;background:#20262E;color:#FFF;' +
  'font:14px/20px system-ui,sans-serif;box-shadow:0 6px 24px rgba(0,0,0,.35)';
const PLAIN = 'all:unset;box-sizing:border-box;cursor:pointer;outline:revert;';

const button = (style: string, press: () => void): HTMLButtonElement => {
  const element = document.createElement('button');
  // The caller's style comes last, so it can override the reset.
  element.style.cssText = PLAIN + style;
  element.onclick = press;
  return element;
};

export const removeBanners = (): void => document.querySelectorAll('[data-testid="push-message"]').forEach((banner) => banner.remove());

/**
 * Shows a push message as a phone would: above every screen, even a locked one. Pressing it opens the message in the
 * application.
 */
export const showBanner = ({ title = '', body = '', onPress }: Banner): void => {
  const card = document.createElement('div');
  card.style.cssText = CARD;
  card.setAttribute('role', 'alert');
  card.dataset.testid = 'push-message';
  const close = () => card.remove();
  const message = button('flex:1', () => {
    // Closing first removes the banner even if the handler throws.
    close();
    onPress();
  });
  const heading = document.createElement('strong');
  heading.textContent = title;
  // `append` turns the body string into a text node, so markup in a message shows as plain
  // characters.
  message.append(heading, document.createElement('br'), body);
  const dismiss = button('padding:0 8px;font-size:20px', close);
  dismiss.textContent = '×';
  dismiss.setAttribute('aria-label', 'Dismiss');
  card.append(message, dismiss);
  removeBanners();
  document.body.append(card);
  // The timer isn't cancelled on dismissal, because removing a detached card again does nothing.
  setTimeout(close, SHOWN_FOR);
};

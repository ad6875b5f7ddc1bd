/*
 * Fetches the document, wraps it in a blob URL owned by the component, and shows it in a frame.
 * Nothing appears until that URL exists. A browser that reports having no PDF viewer gets a
 * download link instead.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { PdfViewProps } from './pdf-view.types';

const frameStyle = { border: 0, flex: 1, width: '100%' } as const;
const linkStyle = { alignSelf: 'center', marginTop: 48, padding: 16, fontFamily: 'sans-serif', fontSize: 18 } as const;

/** Browsers refuse to show a document from a data URL, but accept a blob URL. */
const useOwnAddress = (url: string, onError: () => void): string | undefined => {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let own: string | undefined;
    let isShown = true;
    const take = async (): Promise<void> => {
      const blob = await (await fetch(url)).blob();
      // The component may have gone, or the URL changed, during the download. Stopping here avoids
      // creating a blob URL that the cleanup, which has already run, would never revoke.
      if (!isShown) return;
      own = URL.createObjectURL(new Blob([blob], { type: 'application/pdf' }));
      setAddress(own);
    };
    take().catch(() => {
      if (isShown) onError();
    });
    return () => {
      isShown = false;
      // A blob URL keeps its data in memory until it is revoked.
      if (own) URL.revokeObjectURL(own);
    };
  }, [onError, url]);
  return address;
};

/** `onPressLink` isn't needed, because the browser's PDF viewer opens links itself. */
export const PdfView = ({ url, title, onError, openLabel, style }: PdfViewProps) => {
  const address = useOwnAddress(url, onError);
  return (
    <View style={style}>
      {address && navigator.pdfViewerEnabled !== false ? (
        <iframe src={`${address}#toolbar=0&view=FitH`} style={frameStyle} title={title} />
      ) : null}
      {address && navigator.pdfViewerEnabled === false ? (
        <a download={`${title}.pdf`} href={address} style={linkStyle}>
          {openLabel}
        </a>
      ) : null}
    </View>
  );
};

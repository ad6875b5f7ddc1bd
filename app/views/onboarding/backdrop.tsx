import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';

interface BackdropProps {
  source?: ImageSourcePropType;
  children: ReactNode;
}

/** A picture over the whole screen; its dark blue shows until the picture is there. */
export const Backdrop = ({ source, children }: BackdropProps) =>
  source ? (
    <ImageBackground resizeMode="cover" source={source} style={styles.fill}>
      {children}
    </ImageBackground>
  ) : (
    <View style={styles.fill}>{children}</View>
  );

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: '#0B2545', overflow: 'hidden' } });

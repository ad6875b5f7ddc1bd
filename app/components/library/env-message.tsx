/*
 * Shows a panel with a text and an object as indented JSON, but only in the environment it is
 * meant for. `EnvMessage` reads the current environment from the store and passes it to
 * `EnvironmentMessage`, which decides whether to draw. In production nothing is drawn, even if
 * `type` is `prod`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from 'app/state/hooks';

export interface EnvironmentMessageProps {
  /** The environment in which testers see the panel. */
  type?: 'dev' | 'qa' | 'prod';
  title?: string;
  text?: string;
  object?: object | null;
  currentEnv?: string;
}

const NO_OBJECT = {};

export const EnvironmentMessage = ({ type = 'qa', title = '', text = '', object = NO_OBJECT, currentEnv }: EnvironmentMessageProps) => {
  // An object without keys counts as empty, just like null. A title alone does not open the panel.
  const empty = !text && (!object || Object.keys(object).length === 0);
  // Never show raw service responses to members.
  if (currentEnv !== type || currentEnv === 'prod' || empty) return null;
  return (
    <View style={styles.panel}>
      <Text style={styles.type}>{`[ ${type} ]`}</Text>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      <Text style={styles.text}>{text}</Text>
      {object ? <Text style={[styles.text, styles.object]}>{JSON.stringify(object, null, 6)}</Text> : null}
    </View>
  );
};

/** Shows testers the raw response of a service. */
export const EnvMessage = (props: Omit<EnvironmentMessageProps, 'currentEnv'>) => {
  // As long as the store holds no environment, it counts as production, so the panel stays hidden.
  const currentEnv = useAppSelector((state) => state.settings?.user?.apiType) ?? 'prod';
  return <EnvironmentMessage {...props} currentEnv={currentEnv} />;
};

const styles = StyleSheet.create({
  panel: { backgroundColor: '#0a3bbb', padding: 8 },
  type: {
    position: 'absolute',
    top: 8,
    right: 8,
    textTransform: 'uppercase',
    fontStyle: 'italic',
    fontSize: 12,
    color: '#73A4e4',
  },
  title: { fontWeight: 'bold', fontSize: 12, color: '#ffffff' },
  text: { fontSize: 12, color: '#eaeaea' },
  object: { paddingHorizontal: 8 },
});

import { ScrollView, Text } from 'react-native';
import { sections } from './sections';

export const App = () => (
  <ScrollView>
    {sections.map(({ title, component: Content }) => (
      <Content key={title} />
    ))}
    <Text>Gallery</Text>
  </ScrollView>
);

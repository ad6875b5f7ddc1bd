/*
 * Shows the application's advancement components in the gallery, with fixed sample data.
 * `AppFrame` surrounds them because they need the settings and texts that it provides. Only the
 * favourites toggle reacts to a press; the other callbacks do nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AddToFavoriteModal } from 'app/components/advancement/add-to-favorite-modal';
import { PanelListItem } from 'app/components/advancement/panel-list-item';
import { SaveToFavorites } from 'app/components/advancement/save-to-favorites';
import { Card } from 'app/components/library/card';
import { DenNotFound, ZenithExtensionExpired } from 'app/views/advancement/empty-states';
import { AppFrame } from '../app-frame';
import { Sample } from '../parts';

/**
 * Keeps the hint on display when it is closed, and the rows in place when they are pressed.
 */
const noAction = () => undefined;

export const AppAdvancementSection = () => {
  // Held above `AppFrame`, which remounts its children when the brightness or the tablet layout
  // changes, so the toggle keeps its position.
  const [favorite, setFavorite] = useState(false);
  return (
    <AppFrame>
      <Sample title="Favourites toggle">
        <View style={{ alignItems: 'flex-end', padding: 16, backgroundColor: '#003F87' }}>
          <SaveToFavorites advancement="merit badges" favorite={favorite} name="Camping" onPress={() => setFavorite(!favorite)} />
        </View>
      </Sample>
      <Sample title="Its hint">
        <View style={{ height: 560 }}>
          <AddToFavoriteModal advancement="merit badges" name="Camping" onClose={noAction} />
        </View>
      </Sample>
      <Sample title="Rows of a leader's card">
        <Card>
          <PanelListItem description="In progress" onPress={noAction} title="4" />
          <PanelListItem isLast onPress={noAction} title="Without description" />
        </Card>
      </Sample>
      <Sample title="Records that can't be shown">
        <DenNotFound />
        <ZenithExtensionExpired />
      </Sample>
    </AppFrame>
  );
};

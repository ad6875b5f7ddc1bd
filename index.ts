/*
 * Registers the app's root component with Expo, then calls keepInstalled.
 */
import { registerRootComponent } from 'expo';
import { App } from 'app/app';
import { keepInstalled } from 'app/platform/installation';

registerRootComponent(App);
keepInstalled();

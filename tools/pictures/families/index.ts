import { avatars } from './avatars';
import type { Picture } from './family';
import { programs } from './programs';
import { ranks } from './ranks';

export const families = (): Picture[] => [...ranks(), ...programs(), ...avatars()];

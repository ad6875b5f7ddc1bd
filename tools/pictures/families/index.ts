import { adventures } from './adventures';
import { avatars } from './avatars';
import { awards } from './awards';
import type { Picture } from './family';
import { meritBadges } from './merit-badges';
import { programs } from './programs';
import { ranks } from './ranks';

export const families = (): Picture[] => [...ranks(), ...programs(), ...avatars(), ...meritBadges(), ...adventures(), ...awards()];

import { createFormatter } from 'app/i18n/formatter';
import { getGroupLabel } from './scout-profile-selector';

const { translate } = createFormatter('en');

test.each([
  [{ programCode: 'sprigTrevana', unitDen: 'heron', den: '3' }, 'Heron Den 3'],
  [{ programCode: 'sprigTrevana', unitDen: 'heron', den: '' }, 'Heron Den'],
  [{ programCode: 'sprigTrevana', unitDen: '', den: '3' }, 'Den 3'],
  [{ programCode: 'sprigTrevana', patrol: 'Foxes' }, ''],
  [{ programCode: 'mosselTrevana', patrol: 'Orca' }, 'Orca crew'],
  [{ programCode: 'scoutsTRV', patrol: 'Foxes' }, 'Foxes patrol'],
  [{ programCode: 'scoutsTRV', patrol: '' }, ''],
])('%j reads "%s"', (group, label) => {
  expect(getGroupLabel(group, translate)).toBe(label);
});

/*
 * Checks which adventures getRequirementAdventures returns for a requirement, its children and
 * their electives, and how it fills in an adventure that is known only by its id.
 */
import { advancementImageURLPrefix, getRequirementAdventures } from './requirement-adventures';
import type { RequirementNode } from './types';

// In the elective row, id 3 is dropped because it is in a second list, and the entry without an id
// is filtered out at the end.
test.each<[string, RequirementNode | undefined, unknown[]]>([
  ['no adventures without a requirement', undefined, []],
  ['its own linked adventure', { linkedAdventure: { id: 1, status: 'COMPLETED' } }, [{ id: 1, status: 'completed' }]],
  ["only its children's adventures, even if they have none", { linkedAdventure: { id: 1 }, requirements: [{ id: 2 }] }, []],
  [
    'only the first list of electives',
    {
      requirements: [
        { linkedElectiveAdventures: [{ id: 1 }, { id: 2 }, { name: 'without id' }] },
        { linkedElectiveAdventures: [{ id: 3 }] },
      ],
    },
    [
      { id: 1, status: '' },
      { id: 2, status: '' },
    ],
  ],
])('a requirement offers %s', (_, node, expected) => {
  expect(getRequirementAdventures(node)).toEqual(expected);
});

test("an adventure with only an id gets the requirement's name and the hosted pictures", () => {
  const [adventure] = getRequirementAdventures({ requirements: [{ linkedAdventureId: '1', name: 'First Flight' }] });
  expect(adventure).toMatchObject({ id: 1, name: 'First Flight', imageUrl100: `${advancementImageURLPrefix}adventures/1_100.png` });
  // A linked adventure without a status gets an empty text, but one built from its id has no such
  // field.
  expect(adventure).not.toHaveProperty('status');
});

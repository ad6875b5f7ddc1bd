import { advancementImageURLPrefix, getRequirementAdventures } from './requirement-adventures';
import type { RequirementNode } from './types';

test.each<[string, RequirementNode | undefined, unknown[]]>([
  ['nothing', undefined, []],
  ['its own record', { linkedAdventure: { id: 1, status: 'COMPLETED' } }, [{ id: 1, status: 'completed' }]],
  ['children, even if they link nothing', { linkedAdventure: { id: 1 }, requirements: [{ id: 2 }] }, []],
  [
    'the first list of electives only',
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
])('%s', (_, node, expected) => {
  expect(getRequirementAdventures(node)).toEqual(expected);
});

test('an adventure known by its id alone takes the requirement’s name and the hosted pictures', () => {
  const [adventure] = getRequirementAdventures({ requirements: [{ linkedAdventureId: '1', name: 'First Flight' }] });
  expect(adventure).toMatchObject({ id: 1, name: 'First Flight', imageUrl100: `${advancementImageURLPrefix}adventures/1_100.png` });
  expect(adventure).not.toHaveProperty('status');
});

/*
 * Keeps, for each member, the event categories they have switched off. Both functions work on the
 * calling member's own row; reading gives an empty list until something has been set.
 */
import { type Feature, forMembers, type Table } from '../feature';

interface CategoryPreference {
  member_id: string;
  excluded_categories: string[];
}

const preferences: Table<CategoryPreference> = {
  name: 'category_preferences',
  columns: {},
  key: ['member_id'],
};

export const categoryPreference: Feature = {
  tables: [preferences],
  functions: {
    my_category_preference: forMembers({}, (_given, call) =>
      call
        .rows(preferences)
        .filter(({ member_id }) => member_id === call.member.id)
        .map(({ excluded_categories }) => ({ excluded_categories })),
    ),

    set_category_preference: forMembers({ switched_off: 'texts' }, ({ switched_off }, call) => {
      const { id } = call.member;
      // Removing before adding keeps one row per member. The new list replaces the old one whole
      // and is not merged with it.
      call.remove(preferences, ({ member_id }) => member_id === id);
      call.rows(preferences).push({ member_id: id, excluded_categories: switched_off });
    }),
  },
};

export interface Person {
  email: string;
  name: string;
  /** As shown beside what they post, when they want that. */
  credit: string | null;
}

/** Can sign in through the page that stands in for Google’s. Marcus has no account yet. */
export const GOOGLE_PEOPLE = {
  della: {
    email: 'della.fontaine@gmail.example',
    name: 'Della Fontaine',
    credit: 'Della F.',
  },
  marcus: { email: 'marcus.oyelaran@gmail.example', name: 'Marcus Oyelaran', credit: null },
} satisfies Record<string, Person>;

/** Were here before: Della has saved events, says where she is going, and posts. */
export const MEMBERS = {
  della: GOOGLE_PEOPLE.della,
  rosalind: { email: 'rosalind.tran@saltmere.example', name: 'Rosalind Tran', credit: null },
} satisfies Record<string, Person>;

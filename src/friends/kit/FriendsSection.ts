/*
 * Hands on the design kit's section unchanged, under the name used here.
 */
import { Section } from '@/design/parts/Section';

export const FriendsSection = Section;

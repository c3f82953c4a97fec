import { StyleSheet } from 'react-native';

import { SaltmereType } from '@/design/tokens';

/** The lines of the When and Where rows. Callers add the colours. */
export const factStyles = StyleSheet.create({
  strong: { ...SaltmereType.body, fontSize: 16, fontWeight: '700' },
  line: SaltmereType.body,
  note: SaltmereType.meta,
});

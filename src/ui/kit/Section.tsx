/*
 * Stacks a title and its content with one even gap. The children are direct siblings of the title,
 * so the gap parts them from each other too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../theme';
import { SectionTitle } from './SectionTitle';

interface Props {
  title: string;
  children: ReactNode;
}

/** A part of a screen, under its title. */
export const Section = ({ title, children }: Props) => (
  <View style={styles.section}>
    <SectionTitle title={title} />
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: space.x3 } });

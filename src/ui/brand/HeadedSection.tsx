import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../theme';
import { SectionHeading } from './SectionHeading';

interface Props extends ComponentProps<typeof SectionHeading> {
  children: ReactNode;
}

/** A part of a screen: its heading stands closer to what it heads than to the part before. */
export const HeadedSection = ({ children, ...heading }: Props) => (
  <View style={styles.section}>
    <SectionHeading {...heading} />
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: space.x3 } });

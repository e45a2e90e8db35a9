import { View, type ViewProps } from 'react-native';
import { liveness } from '../liveness';

/**
 * A view with something of its own to say: news, or the name of a group that is not drawn. Android leaves out a view
 * that only lays out, together with whatever it would say; this one stays.
 */
export const SpokenView = (props: ViewProps) => (
  <View collapsable={false} {...props} aria-live={liveness(props)} />
);

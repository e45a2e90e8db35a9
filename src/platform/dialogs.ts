import { Alert } from 'react-native';

export interface Question {
  title: string;
  body?: string;
  confirm: string;
  cancel: string;
  danger?: boolean;
}
export interface Message {
  title: string;
  body?: string;
  ok?: string;
}

/** True when the user confirms; closing the dialog in any other way is a no. */
export function ask({ title, body, confirm, cancel, danger }: Question): Promise<boolean> {
  return new Promise((resolve) =>
    Alert.alert(
      title,
      body,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: confirm, style: danger ? 'destructive' : 'default', onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    ),
  );
}

/** The way that the user takes, the one nearest at hand last; null when they close the question without an answer. */
export function choose<Way extends string>(
  title: string,
  ways: Readonly<Record<Way, string>>,
): Promise<Way | null> {
  return new Promise((resolve) => {
    const buttons = (Object.keys(ways) as Way[]).map((way) => ({
      text: ways[way],
      onPress: () => resolve(way),
    }));
    Alert.alert(title, undefined, buttons, { cancelable: true, onDismiss: () => resolve(null) });
  });
}

/** Ends when the user has closed the message. */
export function tell({ title, body, ok = 'OK' }: Message): Promise<void> {
  return new Promise((resolve) =>
    Alert.alert(title, body, [{ text: ok, onPress: () => resolve() }], {
      cancelable: true,
      onDismiss: () => resolve(),
    }),
  );
}

import { Text } from '@/ui/Text';

/** A figure in a tile: its currency is small, and stands on the next line where there is no room for both. */
export function FigureText({ value }: { value: string | number }) {
  const [number, unit] = String(value).split(/(?=\sFCFA$)/);
  return (
    <Text type="cardTitle">
      {number}
      {unit && <Text type="caption">{unit}</Text>}
    </Text>
  );
}

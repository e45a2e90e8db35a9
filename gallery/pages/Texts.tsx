/*
 * Draws the theme's text styles, colours and icons straight from their tables. A new entry there
 * appears here without a change to this page.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { type IconName, iconPaths } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors, radius, space, type } from '@/ui/theme';
import { Sample, Samples } from '../Samples';

/**
 * Wrapping matters because both tables are drawn in one row each and would otherwise run off the
 * screen.
 */
const wrap = { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 } as const;

export function Texts() {
  const { t } = useTranslation();
  // Object.keys returns plain strings, hence the casts back to the names of the table; type is a
  // value from the theme here. One sentence serves all text styles, so only the style differs.
  // Swatches are keyed by name, since two names may share a colour.
  return (
    <Samples title="Texts, colours and icons">
      {(Object.keys(type) as (keyof typeof type)[]).map((name) => (
        <Sample key={name} name={name}>
          <Text type={name}>{t('homeTagline')}</Text>
        </Sample>
      ))}
      <Sample name="colours">
        <View style={wrap}>
          {Object.entries(colors).map(([name, color]) => (
            <View
              key={name}
              style={{
                width: 40,
                height: 40,
                borderRadius: radius.control,
                borderWidth: 1,
                backgroundColor: color,
              }}
            />
          ))}
        </View>
      </Sample>
      <Sample name="icons">
        <View style={wrap}>
          {(Object.keys(iconPaths) as IconName[]).map((name) => (
            <Icon key={name} name={name} />
          ))}
        </View>
      </Sample>
    </Samples>
  );
}

/*
 * Draws the brand's marks and patterns side by side, so that their sizes and variants can be
 * compared in one place. It holds no state and takes no input: each sample is a fixed set of
 * elements, and what differs between neighbours comes from their props alone.
 */
import { View } from 'react-native';
import { BrandMark } from '@/ui/art/BrandMark';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { HeritagePattern } from '@/ui/art/HeritagePattern';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { KenteBand } from '@/ui/art/KenteBand';
import { NdopSurface } from '@/ui/art/NdopSurface';
import { BrandLockup } from '@/ui/brand/BrandLockup';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { Sample, Samples } from '../Samples';

/**
 * The constant assertion keeps 'row' and 'wrap' as literal types; widened to string they would not
 * fit the style type of View.
 */
const line = { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: space.x4 } as const;
/**
 * Sets spacing and corners but no background, so the surface has to bring its own behind the
 * inverse marks and the white text.
 */
const dark = { padding: space.x6, borderRadius: radius.feature };

export function Marks() {
  // InstitutionMark appears with initials of two to four letters, with a logo address beside its
  // initials, and with no props at all, so neither prop may become required.
  return (
    <Samples title="Marks and patterns">
      <Sample name="lockups">
        <View style={line}>
          <BrandLockup />
          <BrandLockup size={32} compact />
          <BrandMark />
          <BrandMark compact size={28} />
        </View>
        <EntryLockup />
        <NdopSurface style={dark}>
          <EntryLockup inverse iconSize={84} />
          <BrandMark inverse />
        </NdopSurface>
      </Sample>
      <Sample name="institutions">
        <View style={line}>
          <InstitutionMark initials="ZENI" size={56} />
          <InstitutionMark initials="AX" />
          <InstitutionMark initials="AXE" size={32} />
          <InstitutionMark initials="NO" logoUrl="http://insurer.test/logo.png" />
          <InstitutionMark />
        </View>
      </Sample>
      <Sample name="kente">
        <KenteBand height={2} />
        <KenteBand />
        <KenteBand height={12} />
        <View style={{ height: 60 }}>
          <HeritagePattern opacity={0.4} />
        </View>
      </Sample>
      <Sample name="ndop">
        <NdopSurface style={dark} intensity={0.2}>
          <Text color={colors.white}>Ndop</Text>
        </NdopSurface>
      </Sample>
    </Samples>
  );
}

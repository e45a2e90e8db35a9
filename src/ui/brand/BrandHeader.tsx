/*
 * Draws the top of a screen: a row with the back button, the lockup and something at the right,
 * and below it an optional title block. The row's parts report their places through onLayout into
 * state, and headerArt works out from these where the decorative picture goes, so the art follows
 * the measured layout and not fixed numbers. The session decides where the bell leads and, with
 * `onRight`, whether it is there. A button from the BesideTheBell context joins the right side on
 * headers without a back button.
 */
import { router } from 'expo-router';
import { type ReactNode, useContext, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { inboxRoute } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { goBack } from '../goBack';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { BesideTheBell } from './BesideTheBell';
import { BrandLockup } from './BrandLockup';
import { HeaderIconButton } from './HeaderIconButton';
import { headerArt } from './headerArt';

interface Props {
  /**
   * Without a title the whole block below the row is left out, and `subtitle` and `titleRow` with
   * it.
   */
  title?: string;
  subtitle?: string;
  /**
   * Decides more than the button: with it the lockup is centred, compact and 32 high; without it
   * the lockup is 40 high at the left and the context's button may appear.
   */
  back?: boolean;
  /** The bell is there only for people who have notifications. */
  right?: ReactNode | 'bell' | 'help' | null;
  /** In place of where the bell or the question mark lead. */
  onRight?: () => void;
  /**
   * Reaches the bell only; the question mark and a node given as `right` ignore it.
   */
  badge?: number | boolean;
  titleRow?: ReactNode;
}

export function BrandHeader({
  title,
  subtitle,
  back = true,
  right = 'bell',
  onRight,
  badge,
  titleRow,
}: Props) {
  const { t } = useTranslation();
  const beside = useContext(BesideTheBell);
  const inbox = useSession(inboxRoute);
  // `onRight` wins over the inbox route, so a caller that passes it gets a bell even when the
  // session has no inbox. With neither, this is falsy, and an empty space of 44 stands in for the
  // bell.
  const openInbox = onRight ?? (inbox && (() => router.push(inbox)));
  // The measurements start at zero and are filled by onLayout after the first render. The right
  // side starts at 44, the width of one icon button, which is already correct in the common case.
  const [row, setRow] = useState(0);
  const [slot, setSlot] = useState(0);
  const [lockup, setLockup] = useState({ left: 0, width: 0 });
  const [side, setSide] = useState(44);
  // onLayout gives positions relative to the parent: the lockup's `left` counts from the slot, and
  // the slot's x from the row. Both are needed to place the art in the row.
  const art = headerArt({ row, slot, lockup, right: side });

  // Returns the old object when nothing moved, so that React can skip the render. A new object
  // with equal numbers would count as a change at each layout event.
  const measureLockup = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setLockup((now) =>
      now.left === layout.x && now.width === layout.width ? now : { left: layout.x, width: layout.width },
    );

  return (
    <View style={styles.header}>
      <View style={styles.row} onLayout={(event) => setRow(event.nativeEvent.layout.width)}>
        {art && <HeaderArt {...art} />}
        {back && <HeaderIconButton icon="arrow-left" label={t('back')} onPress={() => goBack()} />}
        <View
          style={[styles.slot, back && styles.centred]}
          onLayout={(event) => setSlot(event.nativeEvent.layout.x)}
        >
          <View style={styles.lockup} onLayout={measureLockup}>
            <BrandLockup size={back ? 32 : 40} compact={back} />
          </View>
        </View>
        <View style={styles.right} onLayout={(event) => setSide(event.nativeEvent.layout.width)}>
          {!back && beside}
          {right === 'bell' && openInbox && (
            <HeaderIconButton icon="bell" label={t('notifications')} badge={badge} onPress={openInbox} />
          )}
          {right === 'help' && (
            <HeaderIconButton
              icon="circle-question-mark"
              label={t('helpComplaints')}
              onPress={onRight ?? (() => router.push('/support/faq'))}
            />
          )}
          {(right === null || (right === 'bell' && !openInbox)) && <View style={styles.space} />}
          {right !== 'bell' && right !== 'help' && right}
        </View>
      </View>
      {Boolean(title) && (
        <View style={styles.titleBlock}>
          <View style={styles.titles}>
            <Text role="heading" aria-level={1} maxFontSizeMultiplier={1.6} style={styles.title}>
              {title}
            </Text>
            {Boolean(subtitle) && <Text color={colors.neutral600}>{subtitle}</Text>}
          </View>
          {titleRow}
        </View>
      )}
    </View>
  );
}

/**
 * Decoration behind the row: hidden from screen readers and deaf to touches. The network stays
 * square and stops growing at 56, while the wave takes the full width. A width of 200 gives a
 * network of 56 and a wave 64 high; a width of 40 gives 40 and 13.
 */
function HeaderArt({ left, width }: { left: number; width: number }) {
  const network = Math.min(width, 56);
  return (
    <View aria-hidden pointerEvents="none" style={[styles.art, { left, width }]}>
      <Picture
        source={require('../../../assets/brand/header_network.webp')}
        style={{ width: network, height: network, opacity: 0.5 }}
      />
      <Picture
        source={require('../../../assets/brand/header_wave.webp')}
        style={[styles.wave, { width, height: Math.round(width * 0.32) }]}
      />
    </View>
  );
}

/**
 * `space` is as large as a HeaderIconButton, so that a header with a back button and nothing at
 * the right still has its lockup in the middle. `art` is absolute and takes no room from the row.
 */
const styles = StyleSheet.create({
  header: { gap: space.x4, paddingTop: space.x2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 52 },
  slot: { flexShrink: 1 },
  centred: { flex: 1, alignItems: 'center' },
  lockup: { maxWidth: '100%' },
  right: { flexDirection: 'row', gap: space.x2, marginLeft: 'auto' },
  space: { width: 44, height: 44 },
  titleBlock: { flexDirection: 'row', alignItems: 'flex-start', gap: space.x3 },
  titles: { flex: 1, gap: space.x1 },
  title: { fontFamily: type.pageTitle.fontFamily, fontSize: 30, lineHeight: 36 },
  art: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  wave: { position: 'absolute', bottom: 0, left: 0, opacity: 0.6 },
});

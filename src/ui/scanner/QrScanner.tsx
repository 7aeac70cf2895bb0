import { memo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isDev, smallDevice } from '@/core/config/buildConfig';
import type { TextId } from '@/core/language/textIds';
import { CodeCamera } from '@/platform/codeCamera';
import type { CameraState, CodeType } from '@/platform/codeCamera.types';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { useSpokenChange } from '@/ui/text/useSpokenChange';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { takeCode } from './takeCode';
import { TestCodeBox } from './TestCodeBox';
import { useCamera } from './useCamera';
import { useRefusal } from './useRefusal';

type QrScannerProps = {
  titleId?: TextId;
  descriptionId?: TextId;
  /** The text below the frame. */
  qrMessage?: string;
  /** Called once for each code, and not again for the same code within a minute. */
  onQr: (code: string) => void;
  /**
   * For development: called without a code after a tap anywhere, or with a code that was typed. The
   * screen decides what a tap means.
   */
  onTestQr?: (typedCode?: string) => void;
  /** False when the last code was refused. */
  qrLegit?: boolean;
  skipMethod?: () => void;
  skipButtonText?: string;
  /** Shows a wide frame for barcodes. */
  isBarcode?: boolean;
  codeTypes?: readonly CodeType[];
  /** The phone is still asking the user for the camera. */
  isAsking?: boolean;
};

const problems = {
  notAllowed: 'camera_permissions',
  missing: 'start_camera_error',
} satisfies Partial<Record<CameraState, TextId>>;

const onlyQr = ['qr'] as const;

/**
 * The app's full-screen scanner. It finds codes; the screen that uses it decides what they mean.
 */
export const QrScanner = memo(function QrScanner({
  titleId,
  descriptionId,
  qrMessage,
  onQr,
  onTestQr,
  qrLegit = false,
  skipMethod,
  skipButtonText,
  isBarcode = false,
  codeTypes = onlyQr,
  isAsking = false,
}: QrScannerProps) {
  const { top, bottom } = useSafeAreaInsets();
  // The scanner for barcodes is in a sheet, which already begins below the clock.
  const above = isBarcode ? 0 : top;
  const camera = useCamera(isAsking);
  useStatusBar('light-content');
  const shake = useRefusal(!qrLegit);
  useSpokenChange(qrMessage);

  const take = (codes: string[], report: (code: string) => void) => {
    const code = takeCode(codes);
    if (code === undefined) return;
    camera.rest();
    report(code);
  };
  const problem = camera.state && camera.state !== 'ready' ? problems[camera.state] : undefined;
  return (
    <Layout>
      <SceneBackground theme="dark" />
      {camera.isRunning && (
        <CodeCamera
          codeTypes={codeTypes}
          onCodes={(codes) => take(codes, onQr)}
          onMissing={camera.reportMissing}
        />
      )}
      {!isBarcode && <View style={styles.mask} />}
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={styles.overlay}
        onPress={() => onTestQr?.()}
      >
        <Heading
          center
          size="xl"
          caps={false}
          adjustsFontSizeToFit
          numberOfLines={2}
          color={colors.identity.white}
          titleId={titleId}
          style={[styles.title, { top: above + (smallDevice ? 50 : 80) }]}
        />
        <Animated.View aria-hidden style={[styles.frame, { transform: [{ translateX: shake }] }]}>
          {isBarcode ? (
            <Img imageConfig={images.cameraFocusBarcode} width={DISPLAY_WIDTH * 0.8} />
          ) : (
            <Img imageConfig={images.cameraFocusNew} />
          )}
          <View style={styles.icon}>
            {problem ? (
              <TextPlain center ivory size="intermediate" textId={problem} />
            ) : (
              <Img
                imageConfig={qrLegit && isBarcode ? images.buttonSeeBarcode : images.warning}
                tintColor={colors.identity.white}
              />
            )}
          </View>
        </Animated.View>
        <View role="status" style={styles.message}>
          <TextPlain center ivory size="intermediate" text={qrMessage} />
          {descriptionId && (
            <ParsedTextHtml
              center
              textId={descriptionId}
              color={colors.identity.ivory}
              style={styles.description}
            />
          )}
        </View>
        {skipMethod && (
          <View style={[styles.skip, { bottom: bottom + 20 }]}>
            <ButtonShy
              caps
              size="xxl"
              fontFamily={HeroicCondensed.Bold}
              title={skipButtonText}
              onPress={skipMethod}
            />
          </View>
        )}
      </Pressable>
      {isDev() && onTestQr && <TestCodeBox onCode={(code) => take([code], onTestQr)} />}
    </Layout>
  );
});

/** The clear square in the middle and the dark border around it, in points. */
const CLEAR_SIZE = 210;
const DARK_BORDER = 395;
const SIDE_MARGIN = smallDevice ? 40 : 90;

const styles = StyleSheet.create({
  mask: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: CLEAR_SIZE + 2 * DARK_BORDER,
    height: CLEAR_SIZE + 2 * DARK_BORDER,
    marginTop: -CLEAR_SIZE / 2 - DARK_BORDER,
    marginLeft: -CLEAR_SIZE / 2 - DARK_BORDER,
    borderWidth: DARK_BORDER,
    borderRadius: DARK_BORDER + 15,
    borderColor: colors.context.veil,
    pointerEvents: 'none',
  },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  title: { position: 'absolute', left: 30, right: 30 },
  frame: { alignItems: 'center', justifyContent: 'center' },
  icon: { position: 'absolute', maxWidth: CLEAR_SIZE - 30 },
  message: {
    position: 'absolute',
    top: '50%',
    left: SIDE_MARGIN,
    right: SIDE_MARGIN,
    marginTop: smallDevice ? 135 : 170,
  },
  description: { marginTop: 30 },
  skip: { position: 'absolute', left: SIDE_MARGIN, right: SIDE_MARGIN },
});

/*
 * Collects log entries in component state while mounted and draws them newest first in a panel
 * over part of the screen. Two local flags choose the panel's position and the time display, and
 * closing goes through the store.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { hideConsole } from '@/core/start/mainSlice';
import { useAppDispatch } from '@/core/store/hooks';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { connectConsole, type LogEntry } from './consoleLog';

/** Shows the app's log on the screen, for phones that are not connected to a computer. */
export function Console() {
  const dispatch = useAppDispatch();
  const [logs, setLogs] = useState<LogEntry[]>([]);
  const [isAtTop, setIsAtTop] = useState(false);
  const [showsTime, setShowsTime] = useState(false);

  // The listener is registered once, so it needs the updater form; reading `logs` directly would
  // keep adding to the first, empty list. The returned disconnect function is the effect's
  // cleanup.
  useEffect(() => connectConsole((entry) => setLogs((before) => [...before, entry])), []);

  // The time is the gap in milliseconds since the entry before: entries at 1000 and 1250 show 0
  // and 250.
  const toLine = ({ log, time }: LogEntry, index: number) =>
    showsTime ? `${time - (logs[index - 1]?.time ?? time)} ${log}` : log;
  // Index keys work because entries are only appended. The finished elements are reversed, not the
  // log, so each key stays with its entry.
  const lines = logs.map((entry, index) => (
    <TextPlain
      key={index}
      size="tiny"
      text={toLine(entry, index)}
      color={entry.type === 'error' ? colors.identity.badRed : colors.identity.grey}
    />
  ));

  return (
    <View style={[styles.panel, isAtTop ? styles.atTop : styles.atBottom]}>
      <ScrollView style={styles.list}>{lines.reverse()}</ScrollView>
      <View style={styles.buttons}>
        <ButtonShy
          theme="grey"
          height={40}
          title={isAtTop ? 'Til bunden' : 'Til top'}
          onPress={() => setIsAtTop(!isAtTop)}
        />
        <ButtonShy theme="grey" height={40} title="Luk" onPress={() => dispatch(hideConsole())} />
        <ButtonShy
          theme="grey"
          height={40}
          title={showsTime ? 'Skjul tid' : 'Vis tid'}
          onPress={() => setShowsTime(!showsTime)}
        />
      </View>
    </View>
  );
}

/**
 * With a device height of 800 the panel is 320 high and its lower position starts at 480, so it
 * ends at the bottom edge.
 */
const styles = StyleSheet.create({
  panel: {
    backgroundColor: colors.identity.white,
    height: Math.floor(getDeviceHeight() * 0.4),
    left: 0,
    position: 'absolute',
    right: 0,
  },
  atTop: { top: 10 },
  atBottom: { top: Math.floor(getDeviceHeight() * 0.6) },
  list: { flex: 1, padding: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'space-around' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { StatusDot } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';

interface Values {
  title: string;
  rows: { key: string | number; value: string | number; color: string }[];
}

/** Shows the figures behind a part of a chart: `const [showValues, valuePopup] = useValuePopup()`. */
export function useValuePopup() {
  const [values, setValues] = useState<Values>({ title: '', rows: [] });
  const [isOpen, setOpen] = useState(false);
  const show = (wanted: Values) => {
    setValues(wanted);
    setOpen(true);
  };
  const popup = (
    <PopupFrame visible={isOpen} title={values.title} closesOutside onClose={() => setOpen(false)}>
      <View style={styles.rows}>
        {values.rows.map(({ key, value, color }) => (
          <View key={key} style={styles.row}>
            <StatusDot color={color} />
            <Text kind="value">{key}: </Text>
            <Text kind="name" style={styles.value}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </PopupFrame>
  );
  return [show, popup] as const;
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16, paddingBottom: 20, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { flex: 1 },
});

import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import AppConstants from '@/core/AppConstants';
import type { Loading } from '@/core/useList';

export interface Remark {
  /** As whom it was written. */
  title: string;
  text?: string | null;
  /** By whom and when. */
  by: string;
  /** When, where that stands at the other side. */
  at?: string;
}

interface OfferCommentsProps {
  remarks: Remark[];
  /** Where some of them come from: if that has failed, it says so. */
  from: Pick<Loading, 'isLoading' | 'failure' | 'reload'>;
}

/** What was said about an offer, the first words first. */
export const OfferComments = ({ remarks, from }: OfferCommentsProps) => (
  <View>
    {remarks.map(({ title, text, by, at }, i) => (
      <Fragment key={i}>
        {i > 0 && <DashedLine />}
        <View style={styles.remark}>
          <Text style={styles.title}>{title}</Text>
          {!!text && <Text style={styles.text}>{text}</Text>}
          <View style={styles.line}>
            <Text kind="caption" numberOfLines={at === undefined ? undefined : 1} style={styles.by}>
              {by}
            </Text>
            {!!at && <Text kind="caption">{at}</Text>}
          </View>
        </View>
      </Fragment>
    ))}
    {(from.failure || !remarks.length) && <EmptyList text="No Comments Yet" list={from} />}
  </View>
);

const styles = StyleSheet.create({
  remark: { paddingVertical: 10, gap: 4 },
  line: { flexDirection: 'row', gap: 12 },
  by: { flex: 1 },
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.infoSize },
  text: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[22] },
});

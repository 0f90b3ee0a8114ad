import { useState } from 'react';
import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { now } from '@/core/dates';
import { useStore } from '@/core/store';

interface EmployeePhotoProps {
  employeeId: number | string | null | undefined;
  /** Shown when there is no photo. */
  placeHolder?: ImageSourcePropType;
  style?: ImageProps['style'];
}

/** Android keeps a picture for as long as its address stays the same: nobody would ever see a new photo. */
const week = now().startOf('week').format('YYYY-MM-DD');

export function EmployeePhoto({ employeeId, placeHolder = require('@/images/user.png'), style }: EmployeePhotoProps) {
  const organization = useStore((state) => state.organization);
  const customerNumber = useStore((state) => state.customerNumber);
  const [missing, setMissing] = useState('');
  const address =
    organization && customerNumber && employeeId
      ? `${AppConstants.userImageURL(organization, customerNumber, employeeId)}#${week}`
      : '';
  return (
    <Image
      source={address && address !== missing ? { uri: address } : placeHolder}
      // Only this address failed: a row that is used again for somebody else has another one.
      onError={() => setMissing(address)}
      style={style}
    />
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

import { modeIcon } from '../modeIcon';
import { OfferDetails } from './OfferDetails';
import { carriersOf, idOf, type controlsOf, type Itinerary, type Offer } from './options';
import type { useItineraryActions } from './useItineraryActions';
import { useOptionPopups } from './useOptionPopups';

interface OfferListProps {
  itinerary: Itinerary;
  can: ReturnType<typeof controlsOf>;
  act: ReturnType<typeof useItineraryActions>;
}

/** The ways to travel, each to open, to mark and to delete; the approved one has what can still be done with it. */
export function OfferList({ itinerary, can, act }: OfferListProps) {
  const { request, schedule, offers } = itinerary;
  const [open, setOpen] = useState<(string | number)[]>([]);
  const [viewHistory, viewTicketInfo, popups] = useOptionPopups(itinerary, act.untold, (change) =>
    act.approveChange(change, () => setOpen([])),
  );

  const section = (offer: Offer) => {
    const id = idOf(offer);
    const isChosen = act.isMarked(offer);
    const isSettled = isChosen && can.isSettled;
    const title = carriersOf(offer);
    const line = offer.length > 1 ? 'Round Trip' : 'One Way';
    const change = {
      TravelRequestId: request.TravelRequestId,
      TravelScheduleId: schedule.TravelScheduleId!,
      TravelItineraryId: id,
      SubmittedFor: request.SubmittedFor,
    };
    return {
      key: id,
      title,
      line,
      isSelected: isChosen,
      mark: can.select ? (
        <IconButton
          icon={isChosen ? 'check-circle-fill' : 'circle'}
          label={`${isChosen ? 'Selected' : 'Select'} ${title} ${line}`}
          color={AppConstants.buttonColor}
          onPress={() => act.mark(offer)}
        />
      ) : (
        <View style={styles.settled}>
          <Icon
            name={isChosen ? 'check-circle-fill' : 'circle'}
            label={isChosen ? 'Selected' : 'Not selected'}
            color={AppConstants.lightGrayColor}
          />
        </View>
      ),
      left: modeIcon(schedule.TravelModeId),
      buttons: can.delete && (
        <IconButton
          icon="trash"
          label={`Delete ${title} ${line}`}
          color={look.delete}
          onPress={() => act.deleteItinerary(offer)}
        />
      ),
      render: () => (
        <OfferDetails
          offer={offer}
          isMarked={isChosen}
          buttons={[
            isSettled && ['History', () => viewHistory(id)],
            isSettled && ['Ticket Information', () => viewTicketInfo(id)],
            isSettled && can.cancel && ['Cancel', () => act.cancelItinerary(offer), 'delete'],
            isSettled &&
              can.change && [
                'Modify',
                () =>
                  RootNavigation.navigate(Routes.ModifyItineraryOption, {
                    ...change,
                    ReportingManagerId: request.ReportingMgr,
                  }),
              ],
            isSettled && can.change && ['Add Ticket', () => RootNavigation.navigate(Routes.AddTravelTicket, change)],
          ]}
        />
      ),
    };
  };

  return (
    <>
      <Sections sections={offers.map(section)} open={open} onChange={setOpen} />
      {popups}
    </>
  );
}

const styles = StyleSheet.create({
  settled: {
    width: AppConstants.ScaledWidth[44],
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/** Each is drawn 40 x 40; its tip, at the middle of the lower edge, is the place. */
export const pinPictures = {
  start: require('@/images/start.png'),
  stop: require('@/images/stop.png'),
  end: require('@/images/end.png'),
};

export const pinSize = 40;

/** Around the trips, once all of them are in sight: the cards over the map cover nothing of them. */
export const freeEdge = { left: 50, right: 50, top: 200, bottom: 100 };

/** When a changed map shows all trips, in milliseconds: it needs to be drawn first. */
export const fitDelay = 300;

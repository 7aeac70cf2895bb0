export type BuildEnvironment = 'development' | 'devtest' | 'staging' | 'production';

/** What `app.config.ts` hands to the running app; empty texts are values that nobody configured. */
export type BuildValues = {
  ENVIRONMENT: BuildEnvironment;
  /** The server environment that a staging build starts with. */
  RELEASE: string;
  /** The park's servers; without an address the app asks the place that it was loaded from. */
  SERVER: string;
  SERVER_TEST: string;
  SERVER_QA: string;
  SERVER_ADMIN: string;
  SERVER_PROD: string;
  /** Web pages of these hosts open inside the app. */
  IN_APP_BROWSER_HOSTS: string[];
  /** The park's sites ("https://www.velora.dk") whose addresses lead into the app. */
  LINK_ORIGINS: string[];
  /** Sites of short links; the resolver tells where such a link leads. */
  DYNAMIC_LINK_ORIGINS: string[];
  DYNAMIC_LINK_RESOLVER: string;
  /** The sites on which buyers pay, beside the park's own server; "https://" stands for every secure one. */
  PAYMENT_ORIGINS: string[];
  /** The card server's word for phones that ask for the tokens of their cards again. */
  CARD_TOKENS_GUARD: string;
  /** The whole programme on the park's web site, in Danish and for everybody else. */
  PROGRAMME_PAGE: string;
  PROGRAMME_PAGE_ENGLISH: string;
  APP_STORE_PAGE: string;
  PLAY_STORE_PAGE: string;
  /** Where the business club looks after its own season cards. */
  BUSINESS_CLUB_PAGE: string;
  /** The service that books tables; without an address the park's server answers in its place. */
  TABLE_BOOKING_SERVICE: string;
  /** The service that films in the haunted house; ends with a slash. */
  HAUNTED_HOUSE_SERVICE: string;
  /** Takes bookings for big parties. */
  TABLE_BOOKING_EMAIL: string;
  /** The park elsewhere. */
  FACEBOOK_PAGE: string;
  YOUTUBE_PAGE: string;
  INSTAGRAM_PAGE: string;
  /** The vendors' keys: without one, its SDK stays silent. */
  FIREBASE: boolean;
  GOOGLE_MAPS: boolean;
  FACEBOOK_APP_ID: string;
  ADOBE_APP_ID: string;
  USERCENTRICS_SETTINGS_ID: string;
  /** The marketing service that sends push messages to members; without a host nobody calls it. */
  DYNAMICS_HOST: string;
  DYNAMICS_ORGANIZATION_ID: string;
  DYNAMICS_APPLICATION_ID: string;
  DYNAMICS_ACCESS_TOKEN: string;
};

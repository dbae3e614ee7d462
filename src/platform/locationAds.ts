/** The ad network that shows offers near the member. */
export const locationAds = {
  /**
   * Whether the build includes the network. Only the network needs the location in the background, and
   * Google Play lets apps declare that permission only for a feature that uses it.
   */
  isIncluded: false,
};

/** Apps that are no longer advertised. Members who have used the app for years have all of them. */

const first =
  'Amber Brave Candy Cosmic Dizzy Fearless Frosty Golden Happy Hidden Iron Jolly Lucky Mighty Misty Neon Royal Silent Tiny Wild';
const second =
  'Acres Arena Bakers Castle Dragons Garden Islands Legends Match Miners Racers Riddles Safari Tycoon Village';

export const formerApps = second.split(' ').flatMap((thing) =>
  first.split(' ').map((kind) => ({
    title: `${kind} ${thing}`,
    packageName: `com.example.${kind}${thing}`.toLowerCase(),
  })),
);

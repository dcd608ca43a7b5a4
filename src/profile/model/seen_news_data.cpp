/*
 * Forgets which news was seen and which rewards were given.
 */
#include "profile/model/seen_news_data.h"

void SeenNewsData::Clear() {
  LastSeenNewsID = 0;
  LinkIncentiveGivenStates.Clear();
  NewsIncentiveGivenStates.Clear();
}

#pragma once
#include "backend/api_call.h"

// What the server has for players beside their games: mail, coupons, news, the counters that all
// players share; and what it keeps of them: hard-currency records, error reports, newsletter readers.
namespace PlayerApi {

std::string Mailbox(ApiCall& call);
std::string MarkAsRead(ApiCall& call);
std::string RedeemCoupon(ApiCall& call);

std::string News(ApiCall& call);
std::string GlobalNews(ApiCall& call);

std::string CheckCounters(ApiCall& call);
std::string IncrementCounter(ApiCall& call);

std::string SpendHC(ApiCall& call);
std::string AddHC(ApiCall& call);
std::string InitialiseHC(ApiCall& call);

std::string LogError(ApiCall& call);
std::string Subscribe(ApiCall& call);

}  // namespace PlayerApi

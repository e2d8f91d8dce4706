namespace Game.Weekly;

/// <summary>Reports the player's wins, and asks for the community's total at the start and then once an hour. A win without a
/// network is not reported later.</summary>
public sealed class KDRCommunityEventServerManager(KDRCommunityEventServerConfiguration configuration, Func<KDRCommunityEventData?> getActiveEvent)
{
    private const int RequestVersion = 0;
    private const float SecondsBetweenAttempts = 1;

    private bool didMakeAtLeastOneUpdateValuesRequest, didLastUpdateValuesTimeout, isUpdateValuesRequestActive;
    private float secondsToNextAttempt;

    private bool IsReachable => KDRNetworkingManager.IsReachable(configuration.baseURL.platformValue);

    public void DoUpdate(KDRTimeVals timeVals)
    {
        secondsToNextAttempt -= timeVals.deltaRealTime;
        if (secondsToNextAttempt > 0 || isUpdateValuesRequestActive || getActiveEvent() is not { } data || !IsRefreshDue(data)) return;
        if (!IsReachable)
        {
            secondsToNextAttempt = SecondsBetweenAttempts;
            return;
        }
        didMakeAtLeastOneUpdateValuesRequest = isUpdateValuesRequestActive = true;
        SendRequestToServer(data, statIncrease: 0, (response, _) =>
        {
            isUpdateValuesRequestActive = false;
            didLastUpdateValuesTimeout |= response.hasTimedOut;
        });
    }

    /// <param name="callback">With whether the server's total was taken over.</param>
    public void PostStatsToCommunity(KDRCommunityEventData data, int statIncrease, Action<bool>? callback = null)
    {
        if (data != getActiveEvent() || data.currentEventStatus != KDRTimedEventStatus.Playable || !IsReachable) callback?.Invoke(false);
        else SendRequestToServer(data, statIncrease, (_, isTaken) => callback?.Invoke(isTaken));
    }

    private bool IsRefreshDue(KDRCommunityEventData data)
    {
        int wait = didLastUpdateValuesTimeout ? configuration.requestFailureRetrySeconds : configuration.minimumRequestCycleSeconds;
        return data.currentEventStatus >= KDRTimedEventStatus.Playable
            && (!didMakeAtLeastOneUpdateValuesRequest || data.serverData.GetSecondsSinceLastRequest() >= wait);
    }

    private void SendRequestToServer(KDRCommunityEventData data, int statIncrease, Action<KDRRESTResponse, bool> onAnswered)
    {
        data.serverData.DidMakeServerRequest();
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, configuration.baseURL.platformValue, configuration.requestUrl.platformValue,
            response =>
            {
                if (response.responseStatus == KDRResponseStatus.Completed) didLastUpdateValuesTimeout = false;
                onAnswered(response, UpdateCachedServerValues(CommunityReply.Read(response, (int)data.eventDefinition.goalType), data));
            },
            GetRequestParams(data.eventDefinition, statIncrease), configuration.timeOutSeconds);
    }

    /// <summary>A total never falls.</summary>
    private bool UpdateCachedServerValues(CommunityReply reply, KDRCommunityEventData data)
    {
        if (reply.Error is not null || data != getActiveEvent() || reply.Total < data.serverData.cachedCommunityProgress) return false;
        data.serverData.cachedCommunityProgress = reply.Total;
        return true;
    }

    private Dictionary<string, object?> GetRequestParams(KDRCommunityEventDefinition definition, int statIncrease)
    {
        var query = new Dictionary<string, object?>
        {
            ["v"] = RequestVersion,
            ["g"] = configuration.gameId,
            ["e"] = definition.serverEventId,
            ["p"] = definition.usesSharedPlatform ? "both" : "android",
            ["sd"] = FormatDate(definition.startDate),
            ["ed"] = FormatDate(definition.endDate),
            ["s[0]"] = (int)definition.goalType,
            ["sv[0]"] = statIncrease,
        };
        query["signature"] = KDRUtil.CalcServerSignatureFromDictionary(query, includeEncodedValues: false, configuration.salt.platformValue);
        return query;
    }

    private static string FormatDate(DateTime date) => $"{date.Year:D4}-{date.Month:D2}-{date.Day:D2}";
}

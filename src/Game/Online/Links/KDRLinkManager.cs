/*
 * Turns the query of a launch address into pending links and offers them to the features that
 * registered for them. OnLinkReceived matches each name=value pair against linkHandlers, queues
 * what is new and has OnLinkReady try it: at once before DoFirstUpdate, through a frame timer
 * afterwards. AttemptHandleLink lets handlers whose contexts fit accept or refuse; what is refused
 * stays in pendingLinks for a later call, such as the one after a dismissed view. A handler must
 * be in linkHandlers before the address arrives, as addresses are matched only then.
 */
namespace Game.Online;

public interface KDRILinkHandler
{
    /// <summary>False keeps the link for a later moment.</summary>
    bool AttemptHandleLink(string link, string linkParams, KDRLinkManager.HandlingContext context);
}

/// <summary>Keeps the links that name a place in the game, and offers them to their handlers whenever the moment may be right.</summary>
public class KDRLinkManager : KDRSingletonBehaviour<KDRLinkManager>
{
    private const string LINK_SOURCE_KEY = "source";

    private readonly List<PendingLink> pendingLinks = [];
    private bool initialized, handlingLink;

    [Flags]
    public enum HandlingContext { BeforeDoFirstUpdate = 1, InterruptStartupPrompts = 2, AfterStartupPrompts = 4, ViewDismissed = 8, LinkReceived = 16 }

    /// <summary>A feature adds its own when it is created.</summary>
    public List<LinkConfig> linkHandlers { get; } = [];

    /// <summary>
    /// Takes what follows the first question mark and cuts it at each ampersand:
    /// "x?source=mail&amp;daily=3" gives "source=mail" and "daily=3". Without a query the array is
    /// empty.
    /// </summary>
    public static string[] GetLinkParamPairs(string launchUrl) => launchUrl.Split('?', 2) is [_, { Length: > 0 } query] ? query.Split('&') : [];

    /// <summary>
    /// Only the first equals sign divides, so "a=b=c" gives "a" and "b=c". If either side is empty,
    /// as in "daily=", the whole pair becomes the destination.
    /// </summary>
    public static (string Destination, string Content) GetSplitLink(string pair) =>
        pair.Split('=', 2) is [{ Length: > 0 } destination, { Length: > 0 } content] ? (destination, content) : (pair, "");

    /// <summary>
    /// Without a source pair, FirstOrDefault answers a tuple of nulls, hence the fallback.
    /// </summary>
    public static string GetLinkSource(string[] pairs) =>
        pairs.Select(GetSplitLink).FirstOrDefault(pair => pair.Destination == LINK_SOURCE_KEY).Content ?? "";

    public bool IsLinkPending(string link, string linkParams) => pendingLinks.Exists(pending => pending.link == link && pending.param == linkParams);

    /// <summary>True when the address had something for a handler.</summary>
    public bool OnLinkReceived(string launchUrl)
    {
        string[] pairs = GetLinkParamPairs(launchUrl);
        int pendingBefore = pendingLinks.Count;
        foreach (LinkConfig config in linkHandlers)
        {
            foreach ((string destination, string content) in pairs.Select(GetSplitLink))
            {
                // The check ignores the handler, so of two configs for the same name the first in
                // the list gets the link.
                if (destination != config.handledLink || IsLinkPending(destination, content)) continue;
                pendingLinks.Add(new(config.linkHandler, config.handledContexts, destination, content));
                KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, KDRAnalyticsKeys.LINK_RECEIVED_EVENT,
                    (KDRAnalyticsKeys.LINK_DESTINATION_KEY, destination), (KDRAnalyticsKeys.LINK_PARAMS_KEY, content),
                    (KDRAnalyticsKeys.LINK_SOURCE_KEY, GetLinkSource(pairs)));
            }
        }
        if (pendingLinks.Count == pendingBefore) return false;
        OnLinkReady();
        return true;
    }

    /// <summary>True when a link was taken; never more than one.</summary>
    public virtual bool AttemptHandleLink(HandlingContext context)
    {
        if (handlingLink || pendingLinks.Count == 0) return false;
        handlingLink = true; // a handler may dismiss a view
        try
        {
            // Find stops at the first handler that accepts, so the search itself does the
            // handling. Contexts 1 | 16 = 17 match LinkReceived (17 & 16 = 16) but not
            // ViewDismissed (17 & 8 = 0).
            PendingLink? taken = pendingLinks.Find(link => (link.contexts & context) != 0 && link.handler.AttemptHandleLink(link.link, link.param, context));
            return taken is not null && pendingLinks.Remove(taken);
        }
        finally
        {
            // Must also happen when a handler throws, or no link would be offered again; the link
            // it failed on stays pending.
            handlingLink = false;
        }
    }

    /// <summary>When the game's first update has ended.</summary>
    public void DoFirstUpdate()
    {
        KDRUIManager.instance?.OnViewDismissed.Subscribe(OnViewDismissed);
        initialized = true;
    }

    protected virtual void OnLinkReady()
    {
        if (initialized) new KDRFrameTimer(1, _ => AttemptHandleLink(HandlingContext.LinkReceived)).Start();
        else AttemptHandleLink(HandlingContext.BeforeDoFirstUpdate);
    }

    protected virtual void OnViewDismissed() => AttemptHandleLink(HandlingContext.ViewDismissed);

    public readonly record struct LinkConfig(KDRILinkHandler linkHandler, string handledLink, HandlingContext handledContexts);

    private sealed record PendingLink(KDRILinkHandler handler, HandlingContext contexts, string link, string param);
}

/*
 * Answers the game's help desk calls from shipped articles, and hands conversations to e-mail. The
 * three FAQ calls end either in one list menu, built by ShowList from section entries and contact
 * entries, or in a text block for a single article. An id that is not found widens the view
 * instead of failing: an unknown section or article leads to the full list. Listener hears of a
 * list being opened and of unread counts.
 */
namespace Game.Services;

/// <summary>Needs no network and no account: the answers are shipped, and the conversation is an e-mail, so no reply ever waits here.</summary>
public sealed class LocalHelpDeskClient : IHelpDeskClient
{
    public Action<string, IReadOnlyDictionary<string, object?>?>? Listener { private get; set; }

    /// <summary>
    /// Looked up anew at each use and not checked, so the FAQ calls need a living UI manager.
    /// </summary>
    private static KDRUIManager UI => KDRUIManager.instance!;

    public void Install(string appId, string domainName, Dictionary<string, object?> configuration) { }

    /// <summary>
    /// Reports zero whether or not the server was asked for. Listener is read when the posted
    /// action runs, so one set in the meantime is the one called.
    /// </summary>
    public void RequestUnreadMessageCount(bool fetchFromServer) =>
        Stage.Current.Post(() => Listener?.Invoke(IHelpDeskClient.UnreadCountEvent, new Dictionary<string, object?> { ["count"] = 0 }));

    public void ShowFaqs(Dictionary<string, object?> metadata) => ShowList(Faq.Sections);

    public void ShowFaqSection(string section, Dictionary<string, object?> metadata) =>
        ShowList(Array.Find(Faq.Sections, known => known.Id == section) is { } found ? [found] : Faq.Sections);

    public void ShowFaqPage(string publishId, Dictionary<string, object?> metadata)
    {
        if (Faq.Sections.SelectMany(section => section.Articles).FirstOrDefault(article => article.Id == publishId) is { } found) ShowAnswer(found);
        else ShowFaqs(metadata);
    }

    public void ShowConversation(Dictionary<string, object?> metadata) => KDRGameManagerBase.instance!.emailCustomerServiceManager?.ContactUs();

    private void ShowList(Faq.Section[] sections)
    {
        // With a help list already on screen the call ends here: its entries stay as they are and
        // no opened event follows.
        if (UI.IsShowingUI<HelpMenu>()) return;
        HelpMenu menu = UI.InstantiateMultiLayoutUI(() => new HelpMenu { destroyOnDismiss = true });
        menu.SetLabelStrings(KDRLocalization.Get(LocKey.KDR.SUPPORT), KDRLocalization.Get(LocKey.KDR.DONE));
        menu.AddEntries([.. sections.SelectMany(EntriesOf), .. ContactEntries()]);
        menu.delOnDoneButtonPressed = menu.Dismiss;
        UI.ShowView(menu);
        Listener?.Invoke(IHelpDeskClient.OpenedEvent, null);
    }

    private static IEnumerable<KDRListViewEntryModelBase> EntriesOf(Faq.Section section) =>
    [
        new KDRListViewEntryModelHeader { ID = section.Id, header = KDRLocalization.Get(section.Title), isCollapsible = false },
        .. section.Articles.Select(article => new KDRListViewEntryModelLink
        {
            ID = article.Id, name = KDRLocalization.Get(article.Question), icon = $"icons/{article.Icon}", onSelected = () => ShowAnswer(article),
        }),
    ];

    /// <summary>
    /// Without an address the header goes too, so no empty contact section is left at the end.
    /// </summary>
    private static KDRListViewEntryModelBase[] ContactEntries() => !KDREmailCustomerServiceProvider.HasAddress ? [] :
    [
        new KDRListViewEntryModelHeader { header = KDRLocalization.Get(LocKey.KDR.CONTACT_US), isCollapsible = false },
        new KDRListViewEntryModelLink
        {
            ID = "ContactUs", name = KDRLocalization.Get(LocKey.KDR.EMAIL_CUSTOMER_SUPPORT), icon = "icons/mail",
            onSelected = () => KDRGameManagerBase.instance!.helpDeskProvider?.ContactUs(),
        },
    ];

    private static void ShowAnswer(Faq.Article article) => UI.ShowTextBlockMenu(KDRLocalization.Get(article.Question), KDRLocalization.Get(article.Answer));

    /// <summary>
    /// A type of its own lets IsShowingUI tell this list from other list views.
    /// </summary>
    private sealed class HelpMenu : KDRListViewController;
}

namespace Game.UI;

public sealed class KDRLogViewElements : KDRScrollViewElements
{
    public KDRLogViewElements()
    {
        titleLabel.Text = "Log";
        ContentColumn.Spacing = Metrics.GroupGap;
        ContentColumn.Insert(0, new Row
        {
            Spacing = Metrics.ButtonGap,
            Children =
            [
                searchInputField = new TextField { FlexibleWidth = 1 },
                searchButton = new KDRTMPButton { Text = "Search", Look = ButtonLook.Quiet },
                emailButton = new KDRTMPButton { Text = "E-mail", Look = ButtonLook.Quiet },
                clearButton = new KDRTMPButton { Text = "Clear", Look = ButtonLook.Quiet },
            ],
        });
    }

    public TextField searchInputField { get; }
    public KDRTMPButton searchButton { get; }
    public KDRTMPButton emailButton { get; }
    public KDRTMPButton clearButton { get; }
}

/// <summary>For developers: lines of a log, the newest first, to search and to send.</summary>
/// <param name="readLog">Answers the oldest line first, when the view is shown.</param>
public sealed class KDRLogViewController(Func<IEnumerable<string>> readLog) : ScreenController<KDRLogViewElements>(() => new())
{
    /// <summary>Begins the lines of the analytics warehouse's client, which are long and much alike.</summary>
    public const string WarehousePrefix = "[Warehouse]";

    private const int LongestMail = 32760, LongestWarehouseLine = 100, RoomAroundEventName = 95;

    private string[] logStatements = [];

    /// <summary>Has to dismiss the view. Without it the view does that itself.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.searchButton.Clicked = Search;
            elements.emailButton.Clicked = SendMail;
            elements.clearButton.Clicked = () => Load([]);
        });
    }

    public override void ViewWillBeShown() => Load([.. readLog().Reverse()]);

    public override void OnDoneButtonPressed() => (delOnDoneButtonPressed ?? Dismiss)();

    private void Load(string[] newestFirst)
    {
        logStatements = newestFirst;
        Search();
    }

    private void Search()
    {
        string wanted = currentlyDisplayedElement.searchInputField.field.Text;
        string[] found = Array.FindAll(logStatements, line => line.Contains(wanted, StringComparison.OrdinalIgnoreCase));
        ForEachLayout(elements => elements.LoadEntries(found));
    }

    /// <summary>Keeps the beginning of a warehouse line, and the part that names its event.</summary>
    private static string ShortenForMail(string line)
    {
        if (!line.StartsWith(WarehousePrefix, StringComparison.Ordinal) || line.Length <= LongestWarehouseLine) return line;
        string cut = line[..LongestWarehouseLine] + "...";
        if (NamesEvent(cut) || Array.Find(line.Split('('), NamesEvent) is not { } part) return cut;
        return $"{cut[..Math.Max(0, RoomAroundEventName - part.Length)]}... ({part}...";

        static bool NamesEvent(string text) => text.Contains(KDRAnalyticsManager.EventNameColumn, StringComparison.Ordinal);
    }

    private void SendMail()
    {
        string body = "(Sorted by newest first):\n\n" + string.Concat(logStatements.Select(line => ShortenForMail(line) + "\n\n"));
        KDRUtil.OpenEmail(address: "", subject: "", body[..Math.Min(body.Length, LongestMail)]);
    }
}

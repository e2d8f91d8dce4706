/*
 * Shows the earned titles and the next locked one, with tabs for their gendered form.
 * GenerateListData turns the manager's titles into listData, and the scroll view fills its rows
 * from that list by index. A click on a row or a tab first reports through titleSelected or
 * genderSelected and then rebuilds everything from the manager, so a handler must have stored the
 * choice there before it returns. The constructor loads no rows; GenerateListData has to run
 * first.
 */
using static Game.Goals.KDRTitleScrollListCell;

namespace Game.Goals;

/// <summary>The titles that the player has earned and the next one to come; he chooses the one he wears, and their form.</summary>
public sealed class KDRTitleScrollList : Panel
{
    private const int NUM_LOCKED_TITLES_TO_DISPLAY = 1, maxItemsBeforeScrolling = 7;
    private const float nextItemTeasePercentage = 0.5f;

    /// <summary>
    /// The order must match the labels given to Populate, since a tab's index is turned into a
    /// gender and back through this array.
    /// </summary>
    private static readonly KDRGender[] Tabs = [KDRGender.Female, KDRGender.Male];

    private readonly KDRToggleGroup toggleGender;
    private readonly ThemedList<KDRTitleScrollListCell> titlesScrollView;
    private List<CellViewData> listData = [];

    public KDRTitleScrollList()
    {
        (FitsWidth, FitsHeight, BestWidth, Padding) = (true, true, Metrics.QuestionWidth, new(Metrics.RowPadding));
        Clicked = () => { }; // or a click on the paper would reach the backdrop
        toggleGender = Add(new KDRToggleGroup { onSelectionChanged = HandleGenderToggleChanged });
        toggleGender.Populate(
            [KDRLocalization.Get(LocKey.KDR.PROGRESSION_FEMALE), KDRLocalization.Get(LocKey.KDR.PROGRESSION_MALE)], Array.IndexOf(Tabs, ShownGender));
        titlesScrollView = Add(new ThemedList<KDRTitleScrollListCell>
        {
            MakeRow = () => new() { viewClicked = HandleCellClicked },
            FillRow = (cell, index) => cell.data = listData[index],
            HeightOf = _ => Metrics.RowHeight,
        });
    }

    public Action<KDRTitleData>? titleSelected { get; init; }

    public Action<KDRGender>? genderSelected { get; init; }

    private static KDRProgressionManager Progression => KDRProgressionManager.instance!;

    /// <summary>
    /// Until a gender has been chosen, the manager's fallback decides the form and the active tab.
    /// </summary>
    private static KDRGender ShownGender =>
        Progression.GetTitleGenderSelected() is var chosen and not KDRGender.Unknown ? chosen : Progression.fallbackGender;

    /// <summary>
    /// Gaps between words survive: "Card Shark" with the mask '?' becomes "???? ?????".
    /// </summary>
    public static string ObfuscateLockedTitleName(string name, char mask) => string.Concat(name.Select(letter => char.IsWhiteSpace(letter) ? letter : mask));

    /// <summary>For the level that the bar shows.</summary>
    public void GenerateListData()
    {
        uint level = Progression.GetDeltaCurrentLevel();
        int locked = 0;
        listData = [];
        foreach (KDRTitleData title in Progression.titles.GetAllTitles())
        {
            // The worn title is tested first, so it counts as selected even if its level lies
            // above the one shown.
            TitleState state = title.titleID == Progression.GetSelectedTitleID() ? TitleState.Selected
                : title.levelEarned <= level ? TitleState.Unlocked : TitleState.Locked;
            listData.Add(new(state, title, NameOf(title, state), Progression.IsTitleNew(title.titleID)));
            // Stopping at the first locked title relies on the titles coming in ascending order of
            // level; an earned one behind it would be left out.
            if (state == TitleState.Locked && ++locked == NUM_LOCKED_TITLES_TO_DISPLAY) break;
        }
        toggleGender.SetToggleActive(Array.IndexOf(Tabs, ShownGender));
        // Three titles give three rows, while eight or more give 7.5, so that a row cut in half
        // hints at more to scroll.
        titlesScrollView.PreferredHeight = Metrics.RowHeight * Math.Min(listData.Count, maxItemsBeforeScrolling + nextItemTeasePercentage);
        titlesScrollView.Load(listData.Count);
    }

    /// <summary>
    /// Leaves three rows above the worn title (7 / 2 in whole numbers): index 10 scrolls to 7.
    /// Indexes below 3 give a negative target, and with no selected title it is -4.
    /// </summary>
    public void ScrollToSelectedItem() =>
        titlesScrollView.ScrollTo(listData.FindIndex(cell => cell.cellStatus == TitleState.Selected) - maxItemsBeforeScrolling / 2);

    public void StopScrolling() => titlesScrollView.Stop();

    public void SetTabAreaVisible(bool visible) => toggleGender.Active = visible;

    private static string NameOf(KDRTitleData title, TitleState state)
    {
        string name = Progression.GetPlayerTitleForData(title);
        // Only the first character of the localized text serves as the mask, so that text must not
        // be empty.
        return state == TitleState.Locked ? ObfuscateLockedTitleName(name, KDRLocalization.Get(LocKey.KDR.PROGRESSION_LOCKED_TITLE_CHAR)[0]) : name;
    }

    private void HandleCellClicked(KDRTitleData title)
    {
        // Has to come before the rebuild, which asks IsTitleNew again and so drops the badge.
        Progression.MarkTitleAsSeen(title.titleID);
        titleSelected?.Invoke(title);
        GenerateListData();
    }

    private void HandleGenderToggleChanged(int tab)
    {
        // Stops a tab that already matches from reporting or rebuilding, so GenerateListData can
        // set the active toggle without starting another round.
        if (Tabs[tab] == ShownGender) return;
        genderSelected?.Invoke(Tabs[tab]);
        GenerateListData();
    }
}

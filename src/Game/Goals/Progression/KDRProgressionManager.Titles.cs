/*
 * Chooses, names and tracks the player's titles. The chosen title and its form live in the
 * profile, while the titles not yet seen are kept here and saved as text. When experience crosses
 * a level, NoteNewTitle marks what was earned, and AutoLevelTitleIfNeeded moves the chosen title
 * along, at once or when the queued change is dequeued. Names are built from the form the player
 * has picked plus a tier that follows from the player's current level.
 */
namespace Game.Goals;

public partial class KDRProgressionManager
{
    private const string NEW_TITLE_SAVE_KEY = "PROGRESSION_NEW_TITLES";
    private const char NEW_TITLE_VALUE_SEPARATOR = ',';

    private readonly HashSet<int> newTitleIDs = []; // earned, and not yet seen in the list
    private bool? areTitlesGenderNeutral;

    public KDRProgressionTitleData titles
    {
        // A list that can't be read is replaced by a single title with ID 0 at level 1, since
        // KDRProgressionTitleData needs at least one entry.
        get => field ??= new(GoalFiles.Read("goals/titles.json", GoalFiles.Json.Default.ListKDRTitleData)
            ?? [new(0, 1, new(LocKey.KDR.ANONYMOUS), new(LocKey.KDR.ANONYMOUS))]);
        set;
    }

    /// <summary>Until the player has chosen.</summary>
    public KDRGender fallbackGender { get; init; } = KDRGender.Male;

    /// <summary>
    /// A title with only one valid name counts as neutral, as does one whose two names read the
    /// same in the current language.
    /// </summary>
    public static bool TitlesForLevelAreGenderNeutral(KDRTitleData title) =>
        !title.femaleTitleID.IsValid() || !title.maleTitleID.IsValid() || title.femaleTitleID.Get() == title.maleTitleID.Get();

    /// <summary>Null when the level brings no title.</summary>
    public bool? TitlesForLevelAreGenderNeutral(uint level) =>
        titles.GetTitleForLevel(level, includeLooping: false) is { } title ? TitlesForLevelAreGenderNeutral(title) : null;

    /// <summary>
    /// Worked out on the first call and then kept.
    /// </summary>
    public bool AreAllTitlesGenderNeutral() => areTitlesGenderNeutral ??= titles.GetAllTitles().All(TitlesForLevelAreGenderNeutral);

    public virtual KDRGender GetTitleGenderSelected() => Profile.progressionTitleGender;

    public void SetTitleGenderSelected(KDRGender gender) => Profile.progressionTitleGender = gender;

    public int GetSelectedTitleID() => Profile.progressionTitleID;

    /// <summary>The player's own choice.</summary>
    public void SetSelectedTitleID(int id)
    {
        Profile.progressionTitleID = id;
        GoalAnalytics.TitleSet(this);
    }

    /// <summary>
    /// A stored ID that isn't in the list gives the name of the first title.
    /// </summary>
    public LocString GetPlayerTitle() => GetName(titles.GetTitleForIDOrDefault(GetSelectedTitleID()), GetTitleGenderSelected());

    /// <summary>From the second tier on with its Roman number.</summary>
    public string GetPlayerTitleWithLevel(bool getEnglish = false) =>
        AddTier(getEnglish ? GetPlayerTitle().GetEnglish() : GetPlayerTitle().Get(), GetSelectedTitleID());

    public string GetPlayerTitleForData(KDRTitleData title) => GetPlayerTitleForData(title, GetTitleGenderSelected());

    public string GetPlayerTitleForData(KDRTitleData title, KDRGender gender) => AddTier(GetName(title, gender).Get(), title.titleID);

    /// <summary>The title's tier at the player's level.</summary>
    public uint GetTitleLevel(int titleId) => titles.GetLevelForTitle(titleId, GetPlayerLevel());

    /// <summary>Null for a level without a title.</summary>
    public virtual string? GetRewardTextForPlayerLevel(uint level)
    {
        // Looping finds titles past the last listed level: if that is 10, level 11 is looked up as
        // 1 and level 20 as 10.
        if (titles.GetTitleForLevel(level, includeLooping: true) is not { } title) return null;
        // While no form is chosen and the two names differ, the text gives both, the female one
        // first.
        return GetTitleGenderSelected() != KDRGender.Unknown || TitlesForLevelAreGenderNeutral(title)
            ? KDRLocalization.Get(LocKey.KDR.YOUVE_EARNED_TITLE_X, GetPlayerTitleForData(title))
            : KDRLocalization.Get(LocKey.KDR.YOUVE_EARNED_TITLES_X_Y,
                GetPlayerTitleForData(title, KDRGender.Female), GetPlayerTitleForData(title, KDRGender.Male));
    }

    public bool IsTitleNew(int titleId) => newTitleIDs.Contains(titleId);

    public int GetNumNewTitles() => newTitleIDs.Count;

    public void MarkTitleAsSeen(int titleId) => newTitleIDs.Remove(titleId);

    public void MarkAllTitlesAsSeen() => newTitleIDs.Clear();

    /// <summary>
    /// Writes to the profile directly rather than through SetSelectedTitleID, so an automatic
    /// change isn't reported as the player's choice.
    /// </summary>
    public void AutoLevelTitleIfNeeded(uint oldLevel, uint newLevel) => Profile.progressionTitleID = GetTitleIDAfter(oldLevel, newLevel);

    /// <summary>What the title will be once all waiting changes have been shown. The queue doesn't outlive the program.</summary>
    public int GetTitleIDToSave(KDRIProgressionProfile profile) => profile == progressionProfile
        ? GetTitleIDAfter(GetDeltaCurrentLevel(), GetPlayerLevel())
        : profile.progressionTitleID;

    /// <summary>Who wears the newest title goes on doing so; who chose an older one keeps it.</summary>
    private int GetTitleIDAfter(uint oldLevel, uint newLevel) =>
        oldLevel != newLevel && titles.GetNewestTitleForLevel(oldLevel)?.titleID == GetSelectedTitleID()
            ? titles.GetNewestTitleForLevel(newLevel)?.titleID ?? GetSelectedTitleID()
            : GetSelectedTitleID();

    private void NoteNewTitle(uint level)
    {
        // A level counts only if its newest title differs from that of the level below. With
        // titles at 1 and 5, level 5 brings one and level 6 doesn't.
        if (titles.GetNewestTitleForLevel(level) is not { } title || title == titles.GetNewestTitleForLevel(level - 1)) return;
        // Nothing is marked while the player still has to choose a form that would change some
        // title's name.
        if (GetTitleGenderSelected() != KDRGender.Unknown || AreAllTitlesGenderNeutral()) newTitleIDs.Add(title.titleID);
    }

    private LocString GetName(KDRTitleData title, KDRGender gender) =>
        (gender == KDRGender.Unknown ? fallbackGender : gender) == KDRGender.Male ? title.maleTitleID : title.femaleTitleID;

    /// <summary>
    /// The tier comes from the player's level. With titles up to level 10, a title of level 5 stays
    /// plain at level 14 and gets a II at level 15.
    /// </summary>
    private string AddTier(string name, int titleId) => GetTitleLevel(titleId) is >= 2 and var tier
        ? KDRLocalization.Get(LocKey.KDR.PROGRESSION_TITLE_LEVEL_FORMAT, name, ((int)tier).ToRomanNumeral())
        : name;

    /// <summary>
    /// Each ID is followed by a separator, as in "3,7,"; the empty last piece fails to parse on
    /// loading and is skipped.
    /// </summary>
    private void SaveNewTitles(KDRIStorageWriter writer) =>
        writer.SetString(NEW_TITLE_SAVE_KEY, string.Concat(newTitleIDs.Select(id => $"{id}{NEW_TITLE_VALUE_SEPARATOR}")));

    private void LoadNewTitles(KDRIStorageReader reader)
    {
        if (reader.GetString(NEW_TITLE_SAVE_KEY, "") is not { Length: > 0 } text) return;
        newTitleIDs.Clear();
        foreach (string piece in text.Split(NEW_TITLE_VALUE_SEPARATOR))
            if (int.TryParse(piece, out int id)) newTitleIDs.Add(id);
    }
}

/*
 * Turns the name of a message box picture into an element. Most names are looked up in a table,
 * whose entry makes Build choose between an icon on a disc, the app icon alone and a fan of cards;
 * the card back of a season needs no entry, as its name is already the path of its art. Has tells
 * whether Build can take a name, so ask it first for names that may come from elsewhere.
 */
namespace Game.UI;

/// <summary>The pictures that message boxes can name: an icon on a golden disc, or some cards of the set. A feature that
/// shows another one of the list gives it a short name here.</summary>
public static class MessageBoxPictures
{
    /// <summary>
    /// After the folder, each value must match a key of Art exactly, or Build throws. Several names
    /// may share a picture: Failed, Sorry and Stuck lead to the same three cards.
    /// </summary>
    public const string
        App = Folder + "Img_Popup_Icon_MessageBox_AppIcon_",
        AutoComplete = Folder + "Img_Popup_Icon_AutoComplete_",
        CatchUpExperience = Folder + "Img_Popup_Icon_MessageBox_DCC_2x_xp_Catch_Up",
        CatchUpCampaign = Folder + "Img_Popup_Icon_MessageBox_DCC_Catch_Up",
        Challenges = Folder + "img_messagebox_icon_daily_challenges_",
        DarkMode = Folder + "img_messagebox_dark_mode",
        Failed = Folder + "Img_Popup_Icon_MessageBox_Cry_",
        EventsHub = Folder + "Img_Popup_Icon_MessageBox_Events_Hub",
        Jacks = Folder + "Img_Popup_Icon_MessageBox_Weird_Jack_",
        Kings = Folder + "img_messagebox_happy_king",
        NewFeatures = Folder + "img_messagebox_new_features",
        NoNetwork = Folder + "Img_Popup_Icon_MessageBox_Wifi_",
        PerfectCrowns = Folder + "img_messagebox_icon_purple_crowns",
        Opponent = Folder + "img_messagebox_multiplayer",
        Privacy = Folder + "Img_Popup_Icon_MessageBox_Privacy_",
        Progression = Folder + "Img_Popup_Icon_MessageBox_Feature_Progression",
        Replay = Folder + "Img_Popup_Icon_MessageBox_ReplayWinningDeal_",
        RoyalExperience = Folder + "Img_Popup_Icon_MessageBox_DCC_2x_xp_Royal",
        RoyalCampaign = Folder + "Img_Popup_Icon_MessageBox_DCC_Royal",
        Settings = Folder + "KDR_ui_v5_img_messagebox_settings",
        Sorry = Folder + "Img_Popup_Icon_MessageBox_Cry_",
        Skip = Folder + "img_messagebox_skip",
        Stuck = Folder + "Img_Popup_Icon_MessageBox_Cry_",
        Survey = Folder + "img_messagebox_icon_survey_",
        Table = Folder + "Img_Popup_Icon_MessageBox_ChangeBackground_",
        ThumbsUp = Folder + "Img_Popup_Icon_ThumbsUp_",
        TwoSuits = Folder + "img_messagebox_try_2_suits",
        WinCollection = Folder + "img_messagebox_icon_win_collection",
        WinterCampaign = Folder + "Img_Popup_Icon_MessageBox_DCC_Winter",
        Warning = Folder + "Img_Popup_Icon_MessageBox_Warning_";

    /// <summary>
    /// Folder is cut off before the lookup, while a name under SeasonFolder goes to the icon whole.
    /// </summary>
    private const string Folder = "Message Box Images/", AppIcon = "cards/app_icon", SeasonFolder = "cards/backs/";
    /// <summary>
    /// FanAngle and FanStep hold for a card one whole step from the middle; a card half a step away
    /// gets half of each, 5.5 and 70.
    /// </summary>
    private const float Disc = 208, DiscIcon = 116, FanAngle = 11, FanStep = 140, CardWidth = 200;

    private static readonly Tone Ink = new("#2B2008");

    /// <summary>
    /// The first string of an entry decides how it is drawn: a path under icons/ goes on a disc,
    /// AppIcon stands alone, and anything else makes the whole entry a fan of cards. Keys are
    /// case-sensitive, and some begin with Img, others with img.
    /// </summary>
    private static readonly Dictionary<string, string[]> Art = new()
    {
        ["Img_Popup_Icon_AutoComplete_"] = ["icons/auto-complete"],
        ["Img_Popup_Icon_MessageBox_AppIcon_"] = [AppIcon],
        ["Img_Popup_Icon_MessageBox_ChangeBackground_"] = ["icons/picture"],
        ["Img_Popup_Icon_MessageBox_Cry_"] = ["h12", "s11", CardPicture.Back],
        ["Img_Popup_Icon_MessageBox_DCC_2x_xp_Catch_Up"] = ["icons/calendar"],
        ["Img_Popup_Icon_MessageBox_DCC_2x_xp_Royal"] = ["icons/crown"],
        ["Img_Popup_Icon_MessageBox_DCC_Catch_Up"] = ["icons/calendar"],
        ["Img_Popup_Icon_MessageBox_DCC_Royal"] = ["icons/crown"],
        ["Img_Popup_Icon_MessageBox_DCC_Winter"] = ["icons/calendar"],
        ["Img_Popup_Icon_MessageBox_Events_Hub"] = ["icons/event"],
        ["Img_Popup_Icon_MessageBox_Feature_Progression"] = ["icons/star"],
        ["Img_Popup_Icon_MessageBox_Privacy_"] = ["icons/privacy"],
        ["Img_Popup_Icon_MessageBox_ReplayWinningDeal_"] = ["icons/replay"],
        ["Img_Popup_Icon_MessageBox_Spider_Blocker"] = ["icons/lock"],
        ["Img_Popup_Icon_MessageBox_Warning_"] = ["icons/warning"],
        ["Img_Popup_Icon_MessageBox_Weird_Jack_"] = ["d11", "c11", "h11"],
        ["Img_Popup_Icon_MessageBox_Wifi_"] = ["icons/no-network"],
        ["Img_Popup_Icon_MessageBox_city_constructionblocker"] = ["icons/lock"],
        ["Img_Popup_Icon_MessageBox_level"] = ["icons/star"],
        ["Img_Popup_Icon_ThumbsUp_"] = ["icons/thumbs-up"],
        ["KDR_ui_v5_img_messagebox_settings"] = ["icons/settings"],
        ["img_KDR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif"] = ["h12", "s13", "d11"],
        ["img_KDR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif_4-color"] = ["c13", "s13", "d13"],
        ["img_KDR_ui_v5_img_messagebox_puzzle_piece"] = ["icons/puzzle"],
        ["img_messagebox_dark_mode"] = ["icons/dark-mode"],
        ["img_messagebox_happy_king"] = ["h13", "s13", "d13"],
        ["img_messagebox_icon_daily_challenges_"] = ["icons/calendar"],
        ["img_messagebox_icon_purple_crowns"] = ["icons/crown"],
        ["img_messagebox_icon_survey_"] = ["icons/help"],
        ["img_messagebox_icon_win_collection"] = ["icons/trophy"],
        ["img_messagebox_multiplayer"] = ["icons/person"],
        ["img_messagebox_new_features"] = ["icons/gift"],
        ["img_messagebox_skip"] = ["icons/shuffle"],
        ["img_messagebox_try_2_suits"] = ["h13", "s13"],
    };

    /// <summary>
    /// Season backs are left out, since they have no entries to list.
    /// </summary>
    public static IEnumerable<string> Names => Art.Keys.Select(name => Folder + name);

    /// <summary>The card back of a season, such as "winter".</summary>
    public static string Season(string name) => SeasonFolder + name;

    /// <summary>False for a name that must be a file.</summary>
    public static bool Has(string name) => name.StartsWith(SeasonFolder, StringComparison.Ordinal)
        || name.StartsWith(Folder, StringComparison.Ordinal) && Art.ContainsKey(name[Folder.Length..]);

    /// <summary>
    /// Needs a name that Has accepts; another one fails at the lookup or, if shorter than Folder,
    /// when it is cut.
    /// </summary>
    public static Element Build(string name)
    {
        // Must come before the lookup, which would cut a season name in the wrong place.
        if (name.StartsWith(SeasonFolder, StringComparison.Ordinal))
            return new Icon { Art = name, Size = new(CardWidth, CardWidth * CardPicture.HeightOfWidth) };
        string[] art = Art[name[Folder.Length..]];
        // This path doesn't begin with icons/, so without this check it would be taken for a card
        // and end up in a fan.
        if (art[0] == AppIcon) return new Icon { Art = AppIcon, Size = new(Disc) };
        return art[0].StartsWith("icons/", StringComparison.Ordinal) ? OnDisc(art[0]) : Fan(art);
    }

    private static Box OnDisc(string icon) => new()
    {
        Size = new(Disc), Radius = Disc, Tone = ButtonLook.Gold.Normal,
        Children = [new Icon { Art = icon, Size = new(DiscIcon), Tone = Ink }],
    };

    /// <summary>The second card lies in front.</summary>
    private static Element Fan(string[] cards)
    {
        // Wide enough for three upright cards: 2 * 140 between the outer centres plus 200 for a
        // card makes 480. Two cards get the same width, though they span only 340.
        var fan = new Element { Size = new(2 * FanStep + CardWidth, CardWidth * CardPicture.HeightOfWidth) };
        for (int i = 0; i < cards.Length; i++)
        {
            // Steps from the middle: -1, 0 and 1 for three cards, -0.5 and 0.5 for two. Another
            // number of cards would need a rule of its own to be centred.
            float side = cards.Length == 2 ? i - 0.5f : i - 1;
            // Outer cards sit lower and lean outwards, like a hand of cards. For three, the
            // offsets are (-140, -28), (0, 0) and (140, -28), with turns of 11, 0 and -11; for two
            // they are (-70, -14) and (70, -14), with 5.5 and -5.5.
            fan.Add(new CardPicture(cards[i], CardWidth)
            {
                AnchoredPosition = new(side * FanStep, -Math.Abs(side) * FanStep / 5), LocalEuler = new(0, 0, -side * FanAngle),
            });
        }
        // Of three cards the middle one is added before the last and would be partly covered by
        // it; of two, the second is the last already.
        if (cards.Length == 3) fan.Children[1].MoveToFront();
        return fan;
    }
}

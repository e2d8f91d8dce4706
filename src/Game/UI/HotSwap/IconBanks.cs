/*
 * Ties drawings to enum values by position alone. The base constructor throws when the counts
 * differ but can't notice a wrong order, so a new value needs its drawing at the same place.
 */
namespace Game.UI;

public enum SelectedImages { Selected, NotSelected }

public sealed class KDRSelectedImageBank(string selected, string notSelected) : KDRTypedHotSwapImageBank<SelectedImages>(selected, notSelected);

public enum SettingsIconType
{
    None, CardFace, Background, CardBack, GameCenter, PuzzleGallery, WinningAnimationCollection, DarkMode, BadgeCollection,
}

public sealed class KDRSettingsIconBank() : KDRTypedHotSwapImageBank<SettingsIconType>(
    "", "icons/cards", "icons/picture", "icons/customise", "icons/leaderboard", "icons/gift", "icons/star", "icons/dark-mode", "icons/trophy");

/*
 * Carries the texts that a game returns from ZRKGameManager.GetLocStrings; since each is required
 * and init-only, code that creates the record must set them all, and a property added here breaks
 * such code until it does.
 */
namespace Game.Competition;

/// <summary>A game's words for the menus that <see cref="ZRKUIManager"/> fills.</summary>
public sealed record ZRKLocStringConfiguration
{
    public required LocString playMenuDuringFTUE { get; init; }
    public required LocString playMenuRelaxedGame { get; init; }
    public required LocString playMenuCompetitiveGame { get; init; }
    public required LocString playMenuNewGameWithoutCompetitive { get; init; }
    public required LocString toolbarButtonCompetitiveGame { get; init; }
    public required LocString forfeitDialogTitle { get; init; }
    public required LocString forfeitDialogMessage { get; init; }
    public required LocString forfeitDialogButtonYes { get; init; }
    public required LocString forfeitDialogButtonNo { get; init; }
}

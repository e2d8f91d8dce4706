namespace Game.Events;

/// <summary>What a kind of event is called, and the texts of its prompts and of its map.</summary>
/// <param name="Name">In lower case, as links, the log and the analytics have it.</param>
public sealed record LevelEventWords(string Name)
{
    public required LocKey.KDR BeginHeader { get; init; }
    public required LocKey.KDR BeginBody { get; init; }
    public required LocKey.KDR EndingSoonHeader { get; init; }
    public required LocKey.KDR EndingSoonBody { get; init; }
    public required LocKey.KDR EndedHeader { get; init; }
    public required LocKey.KDR EndedBody { get; init; }
    public LocKey.KDR EndedPlay { get; init; } = LocKey.KDR.PLAY_NOW;
    public required LocKey.KDR NotNow { get; init; }
    public required LocKey.KDR PlayLevel { get; init; }
    public required LocKey.KDR UnlockPath { get; init; }
    public required LocKey.KDR Completed { get; init; }
    public required LocKey.KDR BlockerBody { get; init; }
    public required LocKey.KDR UnlockNow { get; init; }
}

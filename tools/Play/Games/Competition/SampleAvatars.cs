using Game.Competition;

namespace Play;

/// <summary>The animals among the events' motifs.</summary>
public static class SampleAvatars
{
    private const string Animals = "fox owl panda penguin rabbit hedgehog robin puffin toucan whale tortoise llama "
        + "kiwi kangaroo giraffe elephant flamingo camel reindeer crab bee butterfly ladybird reef-fish";

    /// <summary>Each one's id is its place.</summary>
    public static KDRAvatarDefinition[] Create() =>
        [.. Animals.Split(' ').Select((animal, id) => new KDRAvatarDefinition { UniqueId = id, name = animal, assetBundleName = "events/motifs", resourceName = animal })];
}

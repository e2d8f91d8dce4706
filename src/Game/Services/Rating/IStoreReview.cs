namespace Game.Services;

/// <param name="Error">Null when the review can be launched.</param>
public record ReviewFlow(string? Error);

/// <summary>A store that lets players rate without leaving the game. Failures are answers; the tasks never throw.</summary>
public interface IStoreReview
{
    Task<ReviewFlow> RequestReviewFlow();

    /// <summary>Ends with null, or with the name of what went wrong.</summary>
    Task<string?> LaunchReviewFlow(ReviewFlow flow);
}

/// <summary>For a store that only has a page: its review is a question that leads there.</summary>
public sealed class StorePageReview(Action ask) : IStoreReview
{
    public Task<ReviewFlow> RequestReviewFlow() => Task.FromResult(new ReviewFlow(KDRGameManagerBase.HasAppStorePage ? null : "NoStorePage"));

    public Task<string?> LaunchReviewFlow(ReviewFlow flow)
    {
        ask();
        return Task.FromResult<string?>(null);
    }
}

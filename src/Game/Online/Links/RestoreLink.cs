using System.Security.Cryptography;
using System.Text;

namespace Game.Online;

/// <summary>One kind of link by which the support gives lost progress back: "name=value&amp;nameh=hash".</summary>
/// <param name="SuffixSetting">The setting with the secret that the hash is made with.</param>
public sealed record RestoreLink(string Name, string SuffixSetting)
{
    /// <summary>Never while the secret is empty: anybody could make such a link.</summary>
    public bool IsGenuine(string value, string hash) =>
        new KDRPlatformStrings(SuffixSetting).platformValue is { Length: > 0 } suffix
        && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(KDRUtil.CalcMD5(value + suffix)), Encoding.UTF8.GetBytes(hash));

    /// <summary>In the feature's first update. Links wait until that of the whole game has ended.</summary>
    /// <param name="attemptRestore">Gets the value and the hash, and asks <see cref="IsGenuine"/> first.</param>
    public void Register(Action<string, string> attemptRestore) => Stage.Current.Shared<Features>().Restorers[this] = attemptRestore;

    /// <summary>Hands each pair of the address to its feature.</summary>
    public static void ApplyAll(string launchUrl)
    {
        foreach ((RestoreLink kind, Action<string, string> attemptRestore) in Stage.Current.Shared<Features>().Restorers)
            if (FindPair(launchUrl, kind.Name, kind.Name + "h") is var (value, hash)) attemptRestore(value, hash);
    }

    /// <summary>Null unless the address has values for both names.</summary>
    public static (string, string)? FindPair(string launchUrl, string first, string second) =>
        (KDRUtil.GetUrlParamByName(first, launchUrl), KDRUtil.GetUrlParamByName(second, launchUrl)) is ({ Length: > 0 } one, { Length: > 0 } other)
            ? (one, other)
            : null;

    private sealed class Features
    {
        public readonly OrderedDictionary<RestoreLink, Action<string, string>> Restorers = []; // two kinds may share a name
    }
}

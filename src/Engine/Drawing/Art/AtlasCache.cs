namespace Engine.Drawing.Art;

/// <summary>Pictures in the atlas, each drawn when it is first asked for, and again after the atlas started anew.</summary>
internal sealed class AtlasCache<TKey, TPicture>(Atlas atlas, Func<TKey, TPicture> draw) where TKey : notnull
{
    private readonly Dictionary<TKey, TPicture> drawn = [];
    private int version;

    public TPicture Get(TKey key)
    {
        ForgetOldPage();
        if (drawn.TryGetValue(key, out TPicture? picture)) return picture;
        picture = draw(key);
        ForgetOldPage(); // there may have been no room for it
        return drawn[key] = picture;
    }

    private void ForgetOldPage()
    {
        if (version == atlas.Version) return;
        version = atlas.Version;
        drawn.Clear();
    }
}

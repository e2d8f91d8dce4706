/*
 * Checks how textures, texts and sounds are loaded, shared and let go. Loaders hand out handles,
 * several of which may share one asset, and a shared asset is destroyed shortly after its last
 * handle is unloaded. That delay runs on the timer manager, so tests call Play to let it pass
 * before they ask whether a texture is still live. The content lies in memory files filled by the
 * constructor, and xUnit builds a new instance of the class for each test.
 */
using System.Text;
using Content.Sounds;
using Engine.Files;
using Engine.Sound;

namespace Game.Tests.EngineServices;

public sealed class AssetTests : IDisposable
{
    /// <summary>
    /// The game reads from this same object, so files written in the middle of a test are seen by
    /// the next load.
    /// </summary>
    private readonly MemoryFiles files = new();
    private readonly HeadlessGame game;
    private readonly KDRTimerManager timers;

    public AssetTests()
    {
        game = new(files: files);
        timers = game.Add(new KDRTimerManager());
        files.AddContent("icons/star.png", Png(3, 2));
        files.AddContent("art/theme/badge.svg", Encoding.UTF8.GetBytes("""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10"></svg>"""));
        files.AddContent("art/theme/tune.wav", WaveFile.Write(new Tape(1)));
        files.AddContent("art/theme/note.txt", "hello"u8.ToArray());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_picture_is_shared_and_let_go_a_moment_after_its_last_user()
    {
        KDRAsset<Texture> first = KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star")!;
        // The longer path, with its leading folders, has to lead to the same shared texture as the
        // short one.
        KDRAsset<Texture> second = KDRResourcesAssetLoader.LoadAsset<Texture>("Art/Resources/icons/star")!;
        Texture texture = first.asset!;
        Assert.Equal((3, 2), (texture.Width, texture.Height));
        Assert.Same(texture, second.asset);

        first.Unload();
        // Unloading a handle twice gives back one reference only. Were it counted twice, the
        // reference of the second handle would be used up and the texture gone after the next
        // second.
        first.Unload();
        Play(1);
        Assert.True(texture.Live());

        second.Unload();
        // Shorter than the delay before destruction, so the third load finds the texture still
        // there. The full second afterwards shows that the earlier release no longer takes effect.
        Play(0.06f);
        KDRAsset<Texture> third = KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star")!;
        Assert.Same(texture, third.asset);
        Play(1);
        Assert.True(texture.Live());

        third.Unload();
        // Long enough for the delay to run out; the next load must then create a new texture.
        Play(0.2f);
        Assert.False(texture.Live());
        Assert.NotSame(texture, KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star")!.asset);
    }

    /// <summary>
    /// Every round gets the same 0.2 seconds. If delays piled up from one round to the next, a
    /// later texture would still be live when checked.
    /// </summary>
    [Fact]
    public void Letting_go_takes_no_longer_after_many_rounds()
    {
        for (int round = 0; round < 50; round++)
        {
            KDRAsset<Texture> handle = KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star")!;
            Texture texture = handle.asset!;
            handle.Unload();
            Play(0.2f);
            Assert.False(texture.Live());
        }
    }

    [Fact]
    public void Files_load_as_what_they_hold()
    {
        Assert.Equal("hello", ContentFiles.Load<string>("art/theme/note"));
        Assert.Equal(5, ContentFiles.Load<byte[]>("art/theme/note.txt")!.Length);
        // The name says png but the folder holds an svg, which is found all the same. The width of
        // 20 comes from its viewBox.
        Assert.Equal(20, ContentFiles.Load<Sprite>("art/theme/badge.png")!.Texture.Width);
        Assert.Equal(1, ContentFiles.Load<SoundClip>("art/theme/tune")!.Seconds);
        // Asking for a texture from a text file gives null without a log line; the single error
        // below belongs to the missing moon.
        Assert.Null(ContentFiles.Load<Texture>("art/theme/note.txt"));
        Assert.Null(KDRResourcesAssetLoader.LoadAsset<Texture>("icons/moon"));
        Assert.Equal(["KDRResourcesAssetLoader - Unable to load asset from Resources path: icons/moon"], game.Log.Errors);
    }

    [Fact]
    public void A_resource_of_a_bundle_is_loaded_once_and_again_after_it_was_let_go()
    {
        var badge = new KDRAssetBundleTextureResourceDefinition("theme", "badge");
        var resource = new KDRAssetBundleResource<Texture>();
        Assert.True(badge.IsSet());
        // The word "None" as a bundle name counts as no bundle at all.
        Assert.False((badge with { assetBundleName = "None" }).IsSet());

        Texture texture = resource.GetAsset(badge)!;
        Assert.Same(texture, resource.GetAsset(badge));
        resource.UnloadIfNeeded();
        Play(0.2f);
        Assert.False(texture.Live());
        Assert.True(resource.GetAsset(badge).Live());

        // A missing resource and a missing bundle both give null, but each has its own message.
        Assert.Null(new KDRAssetBundleResource<Texture>().GetAsset(badge with { resourceName = "moon" }));
        Assert.Null(KDRAssetBundleAssetLoader.LoadAsset<Texture>("missing", "badge"));
        Assert.Equal(
            ["Unable to load asset (moon) from AssetBundle (theme)", "AssetBundleLoader.Load() - Unable to load asset bundle from path: missing"],
            game.Log.Errors);
        // Of the three files in the theme folder only the badge is a texture.
        Assert.Single(KDRAssetBundleAssetLoader.LoadAllAssetsFromBundle<Texture>("theme")!.allAssets!);
    }

    [Fact]
    public void A_players_picture_is_loaded_anew_when_its_file_has_changed()
    {
        // For a missing file the handle itself is still returned, only its asset is null.
        Assert.Null(KDRFileAssetLoader.LoadTexture("back.png").asset);
        files.Write("back.png", Png(4, 4));
        Texture old = KDRFileAssetLoader.LoadTexture("back.png").asset!;
        Assert.Same(old, KDRFileAssetLoader.LoadTexture("back.png").asset);

        files.Write("back.png", Png(5, 5));
        Assert.Equal(5, KDRFileAssetLoader.LoadTexture("back.png").asset!.Width);
        // Three bytes are no picture. The result must be null and not the texture loaded before.
        files.Write("back.png", [1, 2, 3]);
        Assert.Null(KDRFileAssetLoader.LoadTexture("back.png").asset);
    }

    [Fact]
    public void What_is_released_too_often_is_destroyed_once()
    {
        var destroyed = new List<string>();
        var counter = new KDRAssetReferenceCounter<string>(destroyed.Add);
        counter.AddReferenceForKey("key", "first");
        // A second value under the same key only raises the count. The first one is kept and is
        // the one handed to the destroy callback, after two releases and the delay.
        counter.AddReferenceForKey("key", "second");
        counter.DecrementReferenceForKey("key");
        counter.DecrementReferenceForKey("key");
        Play(0.5f);
        Assert.Equal(["first"], destroyed);
    }

    [Fact]
    public void Handles_and_loaders_tell_what_they_hold()
    {
        files.Write("back.png", Png(4, 4));
        // The handle is dropped without being unloaded, so its reference still counts in the
        // listing below.
        KDRFileAssetLoader.LoadTexture("back.png");
        KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star");
        KDRAsset<Texture> star = KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star")!;
        KDRAsset<string> note = new KDRAssetBundleConfigResourceDefinition("theme", "note").LoadAsset()!;
        Assert.Equal("hello", note.asset);
        note.Unload();
        Assert.Equal("[KDRResourcesAsset-ResourcePath:icons/star-Type:Texture-Loaded:True", star.ToString());
        Assert.Equal("[KDRAssetBundleAsset-BundlePath:theme-AssetPath:note-Type:String-Loaded:False", note.ToString());

        game.Log.Clear();
        // No time has passed since the note was unloaded, so it is still listed with a count of 0;
        // after a Play its delay could have run out. The star shows 2 because both its handles are
        // still held.
        KDRResourcesAssetLoader.DebugOutputLoadedAssets();
        KDRAssetBundleAssetLoader.DebugOutputLoadedAssets();
        KDRFileAssetLoader.DebugOutputLoadedAssets();
        Assert.Collection(game.Log.Lines,
            resources => Assert.Matches(@"Assets: 1\s+Asset: icons/star .* RefCount: 2$", resources.Text),
            bundles => Assert.Matches(@"Assets: 1\s+Asset: art/theme/note .* RefCount: 0$", bundles.Text),
            own => Assert.Matches(@"Assets: 1\s+Asset: back.png .* RefCount: 1$", own.Text));
    }

    [Fact]
    public void What_is_not_shared_ends_with_its_handle()
    {
        Texture own = new KDRStringBackedTextureAsset("Art/Resources/icons/star.png").LoadFromResources<Texture>()!;
        Texture shared = KDRResourcesAssetLoader.LoadAsset<Texture>("icons/star.png")!.asset!;
        KDRAssetBundleAllAssets<Texture> all = KDRAssetBundleAssetLoader.LoadAllAssetsFromBundle<Texture>("theme")!;
        Texture badge = all.asset!;

        // Unloading takes effect at once here, without a Play. The shared texture comes from the
        // same file as the own one and must stay live.
        new KDRRuntimeAsset<Texture>(own).Unload();
        all.Unload();
        Assert.Equal((false, true, false), (own.Live(), shared.Live(), badge.Live()));
        Assert.Null(all.allAssets);
    }

    /// <summary>
    /// A real encoded picture whose size tells the tests which file they got.
    /// </summary>
    private static byte[] Png(int width, int height) => new Texture(width, height).EncodePng();

    private void Play(float seconds)
    {
        // Time is rounded up to whole steps of 0.02 seconds, so 0.05 takes three. The timers are
        // moved by hand after each frame; without that no delayed release would come due.
        for (float played = 0; played < seconds; played += 0.02f)
        {
            game.RunFrame(0.02f);
            timers.DoUpdate(new(0.02f, 0.02f));
        }
    }
}
